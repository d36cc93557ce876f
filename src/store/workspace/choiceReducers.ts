// What the next render is asked for: a prompt, and one style or one material. They never disagree. A material that the
// prompt mentions is the chosen one, and a style and a material take each other's place.
import type { PayloadAction } from "@reduxjs/toolkit";
import { findLibraryMaterial, toChosenMaterial } from "@/core/api/libraryMaterial";
import type { Material } from "@/core/api/projectTypes";
import {
  countMentions,
  getFirstMaterialMention,
  valueWithMaxOneMention,
  withoutMentions,
} from "@/core/utils/mentions";
import type { WorkspaceState } from "./workspaceState";

/** A mention in the prompt becomes the new material's, or plain words. */
function chooseMaterials(state: WorkspaceState, materials: Material[] | undefined) {
  const [material] = materials ?? [];
  state.options.selectedMaterials = materials;
  state.tellOlvoInputText = material
    ? valueWithMaxOneMention(state.tellOlvoInputText, {
        id: material.material_id,
        name: material.material_name,
      })
    : withoutMentions(state.tellOlvoInputText);
  state.options.isMaterialMentioned = countMentions(state.tellOlvoInputText) > 0;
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

type PromptAction = PayloadAction<string, string, { mentioned?: Material }>;

/** The library is in the query cache, where a reducer must not look. */
function findMentioned(prompt: string) {
  const material = findLibraryMaterial(getFirstMaterialMention(prompt)?.id);
  return { payload: prompt, meta: { mentioned: material && toChosenMaterial(material) } };
}

function writePrompt(state: WorkspaceState, { payload: prompt, meta: { mentioned } }: PromptAction) {
  const id = getFirstMaterialMention(prompt)?.id;
  const known = [...(state.options.selectedMaterials ?? []), mentioned];
  const material = known.find((one) => one && one.material_id === id);
  state.tellOlvoInputText = prompt;
  // Of a material that is no longer in the library the words remain.
  if (id !== undefined) chooseMaterials(state, material && [material]);
}

/** A material that came with a mention goes with it. */
function dropUnmentioned(state: WorkspaceState) {
  if (state.options.isMaterialMentioned && !countMentions(state.tellOlvoInputText))
    chooseMaterials(state, undefined);
}

export const choiceReducers = {
  setStyleId(state: WorkspaceState, { payload }: PayloadAction<string>) {
    chooseStyle(state, payload);
  },
  /** One that is chosen here stays when the prompt changes, unless the prompt mentions it. */
  setSelectedMaterials(state: WorkspaceState, { payload }: PayloadAction<Material[] | undefined>) {
    chooseMaterials(state, payload);
  },
  /** Puts another prompt in the place of the old. Emptied, as after a render, it leaves the material chosen. */
  setTellOlvoInputText: {
    prepare: findMentioned,
    reducer(state: WorkspaceState, action: PromptAction) {
      writePrompt(state, action);
      if (action.payload) dropUnmentioned(state);
    },
  },
  /** An edit in the prompt's field. */
  typePrompt: {
    prepare: findMentioned,
    reducer(state: WorkspaceState, action: PromptAction) {
      writePrompt(state, action);
      dropUnmentioned(state);
    },
  },
  /** After a render that gave no picture; what was typed since then stays. */
  putPromptBack: {
    prepare: findMentioned,
    reducer(state: WorkspaceState, action: PromptAction) {
      if (!state.tellOlvoInputText) writePrompt(state, action);
    },
  },
};
