// What the next render is asked for: a prompt, and one style or one material. They never disagree. A material that the
// prompt mentions is the chosen one, and comes and goes with its mention. A style and a material take each other's place.
// With a marked area, the prompt is meant for that alone.
import type { PayloadAction } from "@reduxjs/toolkit";
import { findLibraryMaterial, toChosenMaterial } from "@/core/api/libraryMaterial";
import type { Material } from "@/core/api/projectTypes";
import { getFirstMaterialMention, valueWithMaxOneMention, withoutMentions } from "@/core/utils/mentions";
import type { MarkedArea, WorkspaceState } from "./workspaceState";

/** A mention in the prompt becomes the new material's, or plain words. */
function chooseMaterials(state: WorkspaceState, materials: Material[] | undefined) {
  const [material] = materials ?? [];
  const before = state.tellOlvoInputText;
  state.options.selectedMaterials = materials;
  state.tellOlvoInputText = material
    ? valueWithMaxOneMention(before, { id: material.material_id, name: material.material_name })
    : withoutMentions(before);
  // Changed words are new, unless undo has brought them: those are still their picture's.
  const isAwaited = Boolean(state.operation.asked[state.promptSentAs ?? ""]);
  if (isAwaited && state.tellOlvoInputText !== before) state.promptSentAs = undefined;
  if (material) chooseStyle(state, "");
}

export function chooseStyle(state: WorkspaceState, styleId: string) {
  const { options, project } = state;
  options.styleId = styleId;
  // The service knows a project's own style by this field alone.
  options.customStyleId = project?.customStyles?.find(({ id }) => id === styleId)?.id;
  options.customStyle = undefined;
  if (styleId) chooseMaterials(state, undefined);
}

/** Whoever waits for something to choose compares it: what the user has chosen meanwhile stays. */
export const choiceOf = ({ options }: WorkspaceState) =>
  `${options.styleId} ${options.selectedMaterials?.[0]?.material_id}`;

export function writePrompt(state: WorkspaceState, prompt: string, mentioned?: Material) {
  const before = getFirstMaterialMention(state.tellOlvoInputText);
  const id = getFirstMaterialMention(prompt)?.id;
  const known = [...(state.options.selectedMaterials ?? []), mentioned];
  const material = known.find((one) => one && one.material_id === id);
  state.tellOlvoInputText = prompt;
  state.promptSentAs = undefined;
  // Of a material that is no longer in the library the words remain.
  if (before || id !== undefined) chooseMaterials(state, material && [material]);
}

type PromptAction = PayloadAction<string, string, { mentioned?: Material }>;

/** The library is in the query cache, where a reducer must not look, and may not have come yet. */
function findMentioned(prompt: string, known?: Material) {
  const material = findLibraryMaterial(getFirstMaterialMention(prompt)?.id);
  return { payload: prompt, meta: { mentioned: material ? toChosenMaterial(material) : known } };
}

export const choiceReducers = {
  setStyleId(state: WorkspaceState, { payload }: PayloadAction<string>) {
    chooseStyle(state, payload);
  },
  /** One that is chosen here stays when the prompt changes, unless the prompt mentions it. */
  setSelectedMaterials(state: WorkspaceState, { payload }: PayloadAction<Material[] | undefined>) {
    chooseMaterials(state, payload);
  },
  setTellOlvoInputText: {
    prepare: findMentioned,
    reducer: (state: WorkspaceState, { payload, meta }: PromptAction) =>
      writePrompt(state, payload, meta.mentioned),
  },
  changeMarkedArea(state: WorkspaceState, { payload }: PayloadAction<MarkedArea>) {
    state.markedArea = { ...state.markedArea, ...payload };
  },
  clearMarkedArea(state: WorkspaceState) {
    state.markedArea = undefined;
  },
};
