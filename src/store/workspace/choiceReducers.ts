// What the next render is asked for: a prompt, and one style or one material. They never disagree. A material that the
// prompt mentions is the chosen one, and goes with its mention. A style and a material take each other's place.
import type { PayloadAction } from "@reduxjs/toolkit";
import { findLibraryMaterial, toChosenMaterial } from "@/core/api/libraryMaterial";
import type { Material } from "@/core/api/projectTypes";
import {
  countMentions,
  getFirstMaterialMention,
  valueWithMaxOneMention,
  withoutMentions,
} from "@/core/utils/mentions";
import type { MarkedArea, WorkspaceState } from "./workspaceState";

/** A mention in the prompt becomes the new material's, or plain words. */
function chooseMaterials(state: WorkspaceState, materials: Material[] | undefined) {
  const [material] = materials ?? [];
  const prompt = state.tellOlvoInputText;
  state.options.selectedMaterials = materials;
  state.tellOlvoInputText = material
    ? valueWithMaxOneMention(prompt, { id: material.material_id, name: material.material_name })
    : withoutMentions(prompt);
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

/** A mention chooses its material. Beside a chosen style, or when it has left the library, its name remains. */
export function writePrompt(state: WorkspaceState, prompt: string, mentioned?: Material) {
  const { selectedMaterials, styleId } = state.options;
  const id = getFirstMaterialMention(prompt)?.id;
  const known = [selectedMaterials?.[0], mentioned, state.sent?.material];
  const material = known.find((one) => one?.material_id === id);
  if (countMentions(state.tellOlvoInputText)) state.options.selectedMaterials = undefined;
  state.tellOlvoInputText = material && !styleId ? prompt : withoutMentions(prompt);
  if (material && !styleId) chooseMaterials(state, [material]);
}

type PromptAction = PayloadAction<string, string, { mentioned?: Material }>;

/** The library is in the query cache, where a reducer must not look. */
function findMentioned(prompt: string) {
  const material = findLibraryMaterial(getFirstMaterialMention(prompt)?.id);
  return { payload: prompt, meta: { mentioned: material && toChosenMaterial(material) } };
}

export const choiceReducers = {
  setStyleId(state: WorkspaceState, { payload }: PayloadAction<string>) {
    chooseStyle(state, payload);
  },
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
