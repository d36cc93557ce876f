/*
 * Saves the shown result, then clears the waiting results, opens the saved picture and may offer a
 * rating. The output and the project are read from the store at the press, and the project is
 * compared again after the save, since the user can move on meanwhile.
 */
import { useState } from "react";
import { RATING_DIALOG_DELAY } from "@/theme/constants";
import { setSkipRenovationFeedback, shouldShowAfterRenovationFeedback } from "@/core/device/flags";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { showSavedPicture } from "@/flows/workspace/savedImages/showSavedPicture";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { saveProjectOutput } from "@/store/workspace/outputThunks";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { setShowRatingDialog, setWorkspaceTempOutputsToConfirm } from "@/store/workspace/workspaceActions";
import { selectShownOutput } from "./renovationSelectors";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";

/** Saves the shown result to the project. What follows a save follows only one that succeeded. */
export function useSaveOutput() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { scheduleTimeout } = useManagedTimeouts();
  const [isSaving, setIsSaving] = useState(false);

  const offerRating = async () => {
    if (!(await shouldShowAfterRenovationFeedback())) return;
    // Scheduled before the flag is written, so a failed write does not hold back the dialog.
    scheduleTimeout(() => dispatch(setShowRatingDialog(true)), RATING_DIALOG_DELAY);
    await setSkipRenovationFeedback();
  };

  const handleSaveProject = async () => {
    const output = selectShownOutput(getState());
    if (!output) return;
    const projectId = selectWorkspaceCollectionId(getState());
    setIsSaving(true);
    trackEvent("save_to_project");
    const outcome = await dispatch(saveProjectOutput({ output_id: output.output_id }));
    // A Redux Toolkit thunk resolves with a rejected action and does not throw, so this line is
    // reached after a failure too.
    setIsSaving(false);
    if (!saveProjectOutput.fulfilled.match(outcome)) {
      showToast({ title: "Image Not Saved", message: "Please try again.", preset: "error" });
      return;
    }
    // With another project open by now, the steps below would clear that project's waiting results
    // and open a picture that is not its own.
    if (selectWorkspaceCollectionId(getState()) !== projectId) return;
    dispatch(setWorkspaceTempOutputsToConfirm([]));
    dispatch(showSavedPicture(output.asset.asset_id));
    // The rating is an extra: it is not awaited, and its failure leaves the finished save as it
    // is.
    offerRating().catch(() => undefined);
  };

  return { isSaving, handleSaveProject };
}
