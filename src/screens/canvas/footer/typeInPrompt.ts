import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { AppDispatch, RootState } from "@/store/rootState";
import { typePrompt } from "@/store/workspace/workspaceActions";

const mentionedMaterial = ({ workspace: { options } }: RootState) =>
  options.isMaterialMentioned ? options.selectedMaterials?.[0]?.material_name : undefined;

/** An edit of the prompt by its field. */
export const typeInPrompt = (prompt: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  const before = mentionedMaterial(getState());
  dispatch(typePrompt(prompt));
  if (before !== undefined && before !== mentionedMaterial(getState()))
    trackEvent("workspace_material_suggestion_removed", { material_name: before });
};
