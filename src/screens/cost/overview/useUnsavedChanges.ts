import { useNavigation, usePreventRemove } from "@react-navigation/native";
import { shownScreen } from "@/core/navigation";
import { useOwnDialog } from "@/core/useOwnDialog";
import { showUnsavedChangesAlert } from "@/flows/cost/costAlerts";
import { useDraft } from "../estimate/DraftContext";
import { trackChangesDiscarded } from "../estimate/renovationCostAnalytics";

/** Every way off the screen asks first while something is not stored. A dismissed question is "stay". */
export function useUnsavedChanges(save: () => Promise<boolean>, canSave: boolean) {
  const draft = useDraft();
  const navigation = useNavigation();
  const own = useOwnDialog();

  // Always on: only the moment itself knows of text in an open editor. A held action is not held again.
  usePreventRemove(true, ({ data: { action } }) => {
    // By the time of the answer, a link may have opened another screen, which the action would close.
    const { isInFront } = shownScreen();
    const leave = () => {
      if (isInFront()) navigation.dispatch(action);
    };
    const saveAndLeave = async () => {
      if (!(await save())) return;
      // A save that was already under way lacks what has been changed since.
      if (canSave && draft.hasUnsavedChanges()) ask();
      else leave();
    };
    const discardAllChanges = () => {
      trackChangesDiscarded({ materialCount: draft.getState().originalCostData?.materials.length ?? 0 });
      leave();
    };
    function ask() {
      if (isInFront()) own(showUnsavedChangesAlert(() => void saveAndLeave(), discardAllChanges));
    }
    if (draft.hasUnsavedChanges()) ask();
    else leave();
  });
}
