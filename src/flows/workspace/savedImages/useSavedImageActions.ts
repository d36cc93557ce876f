/*
 * Gives the enlarged image its actions and tells whether a save to the project is running. The
 * actions work mostly through the store: the view is open as long as the store holds an image id,
 * so closing means clearing it. Copying and saving to the device instead report their result
 * through one shared helper.
 */
import { useState } from "react";
import { copyPicture } from "@/core/device/clipboard";
import { runHaptic } from "@/core/device/haptics";
import { saveImage } from "@/core/device/useSaveImage";
import { showFailure, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { chooseBoardFor } from "@/flows/chooseBoardFor";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { saveProjectOutput } from "@/store/workspace/outputThunks";
import {
  selectWorkspaceSavedImageId,
  selectWorkspaceSavedImageOutput,
} from "@/store/workspace/projectSelectors";
import {
  setRenovationGridCurrentOutput,
  setShowSavedImages,
  setWorkspaceSavedImageId,
  setWorkspaceTempOutputsToConfirm,
} from "@/store/workspace/workspaceActions";

/** Says so once the task has succeeded. A task that tells of its failure itself needs no `failure`. */
async function confirm(task: Promise<boolean>, title: string, failure?: string) {
  // Without a failure text, a false result ends here in silence.
  if (!(await task)) return failure ? showFailure(failure) : undefined;
  runHaptic();
  showToast({ title, preset: "done", duration: 5000 });
}

/** What the enlarged image offers, apart from its price. */
export function useSavedImageActions(imageId: string) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [isSaving, setIsSaving] = useState(false);

  const close = () => void dispatch(setWorkspaceSavedImageId(undefined));

  // Makes this image the current one of the grid, then clears what lies over the grid: the
  // enlarged view, the saved images and the outputs awaiting confirmation.
  const edit = () => {
    dispatch(setRenovationGridCurrentOutput(imageId));
    close();
    dispatch(setShowSavedImages(false));
    dispatch(setWorkspaceTempOutputsToConfirm([]));
  };

  const saveToProject = async () => {
    trackEvent("save_to_project");
    setIsSaving(true);
    // The output is read from the store when the save starts, before the wait, during which the
    // user may move to another image.
    const output = selectWorkspaceSavedImageOutput(getState());
    const outcome = await dispatch(saveProjectOutput({ output_id: output?.output_id }));
    setIsSaving(false);
    // The saving state is already reset here, so after a failure the view stays open and the save
    // can be tried again.
    if (saveProjectOutput.rejected.match(outcome)) return showFailure("Image Not Saved");
    // A user who went on meanwhile is not pulled back to the gallery.
    if (selectWorkspaceSavedImageId(getState()) !== imageId) return;
    dispatch(setShowSavedImages(true));
    dispatch(setWorkspaceTempOutputsToConfirm([]));
    close();
  };

  const saveToBoard = () => {
    trackEvent("project_save_clicked");
    dispatch(chooseBoardFor(imageId, "project"));
  };

  return {
    isSaving,
    close,
    // Edit and the two saves below wait for the next frame, so the press is handled before their
    // store changes begin.
    edit: () => void requestAnimationFrame(edit),
    saveToProject: () => void requestAnimationFrame(saveToProject),
    saveToBoard: () => void requestAnimationFrame(saveToBoard),
    copy: () => void confirm(copyPicture(imageId), "Image copied to clipboard", "Failed to copy image"),
    saveToPhotos: () => void confirm(saveImage(imageId), "Image saved to Photos"),
  };
}
