import { useLeaveQuestion } from "@/core/useLeaveQuestion";
import { showDiscardComponentAlert, showUnsavedChangesAlert } from "@/flows/cost/costAlerts";
import { holdsData } from "../addComponent/componentForm";
import { useEstimateDraft, useDraftState } from "../estimate/DraftContext";
import { trackChangesDiscarded } from "../estimate/renovationCostAnalytics";

/** Every way off the screen asks first while something is not stored. A dismissed question is "stay". */
export function useUnsavedChanges(save: () => Promise<boolean>, canSave: boolean) {
  const draft = useEstimateDraft();
  useLeaveQuestion(useDraftState(draft.hasUnsavedChanges), (leave, again) => {
    const discardComponent = () => {
      draft.discardComponent();
      if (draft.hasUnsavedChanges()) again();
      else leave();
    };
    if (holdsData(draft.getState().component)) return showDiscardComponentAlert(discardComponent);

    const saveAndLeave = async () => {
      if (!(await save())) return;
      // A save that was already under way lacks what has been changed since.
      if (canSave && draft.hasUnsavedChanges()) again();
      else leave();
    };
    const discardAllChanges = () => {
      trackChangesDiscarded({ materialCount: draft.getState().originalCostData?.materials.length ?? 0 });
      draft.discard();
      leave();
    };
    return showUnsavedChangesAlert(() => void saveAndLeave(), discardAllChanges);
  });
}
