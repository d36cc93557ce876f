import { trackEvent } from "@/core/services/analytics/trackEvent";
import { getFirstMaterialMention } from "@/core/utils/mentions";
import type { AppDispatch, RootState } from "@/store/rootState";
import { setTellOlvoInputText } from "@/store/workspace/workspaceActions";

const mentionedMaterial = ({ workspace }: RootState) =>
  getFirstMaterialMention(workspace.tellOlvoInputText)?.name;

/** An edit of the prompt by its field. */
export const typeInPrompt = (prompt: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  const before = mentionedMaterial(getState());
  dispatch(setTellOlvoInputText(prompt));
  if (before !== undefined && before !== mentionedMaterial(getState()))
    trackEvent("workspace_material_suggestion_removed", { material_name: before });
};
