import { trackEvent } from "@/core/services/analytics/trackEvent";
import { getFirstMaterialMention } from "@/core/utils/mentions";
import type { AppDispatch, RootState } from "@/store/rootState";
import { setSelectedMaterials, setTellOlvoInputText } from "@/store/workspace/workspaceActions";

const mentionedMaterial = ({ workspace }: RootState) =>
  getFirstMaterialMention(workspace.tellOlvoInputText)?.name;

/** An edit of the prompt by its field. Whoever deletes a mention gives up its material. */
export const typeInPrompt = (prompt: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  const before = mentionedMaterial(getState());
  dispatch(setTellOlvoInputText(prompt));
  const now = mentionedMaterial(getState());
  if (before === undefined || before === now) return;
  trackEvent("workspace_material_suggestion_removed", { material_name: before });
  if (now === undefined) dispatch(setSelectedMaterials(undefined));
};
