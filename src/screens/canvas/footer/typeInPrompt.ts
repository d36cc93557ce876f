import { trackEvent } from "@/core/services/analytics/trackEvent";
import { getFirstMaterialMention } from "@/core/utils/mentions";
import type { AppDispatch, RootState } from "@/store/rootState";
import { setTellOlvoInputText } from "@/store/workspace/workspaceActions";

const mentionedMaterial = ({ workspace }: RootState) =>
  getFirstMaterialMention(workspace.tellOlvoInputText)?.name;

/** An edit of the prompt by its field, which reports the mention that it takes away. */
export const typeInPrompt = (prompt: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  const before = mentionedMaterial(getState());
  dispatch(setTellOlvoInputText(prompt));
  const now = mentionedMaterial(getState());
  if (before !== undefined && before !== now)
    trackEvent("workspace_material_suggestion_removed", { material_name: before });
};
