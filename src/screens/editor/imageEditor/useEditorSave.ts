// The ways out of the editor. Its picture reaches the project as one more result, or among bubbles in the place of one;
// whoever leaves without that is asked first. One save runs at a time; a failed one keeps the editor open with all its
// steps.
import { runHaptic } from "@/core/device/haptics";
import { useOwnScreen } from "@/core/navigation";
import { showDialog, showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useLeaveQuestion } from "@/core/useLeaveQuestion";
import { useOneAtATime } from "@/core/useOneAtATime";
import { askToSaveIntoProject, saveIntoProject } from "@/flows/workspace/savedImages/saveIntoProject";
import { editOutputAsyncThunk } from "@/store/bubble/bubbleThunks";
import { selectEditorActiveImage, selectUndoStack } from "@/store/editor/editorSelectors";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";

export const selectHasEdits = (state: RootState) => selectUndoStack(state).length > 0;

const askToClose = (close: () => void) =>
  showDialog({
    title: "Are you sure?",
    message: "Your changes will be discarded. Do you want to close the editor?",
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Close", onPress: close },
    ],
    cancelable: false,
  });

export function useEditorSave(isBubbleMode: boolean) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const screen = useOwnScreen();
  const { isRunning: isSaving, run } = useOneAtATime();

  const leaveFreely = useLeaveQuestion(useAppSelector(selectHasEdits), (leave) => {
    if (isBubbleMode) return askToClose(leave);
    return askToSaveIntoProject(() => {
      runHaptic();
      saveToProject(leave);
    }, leave);
  });

  const saveAndLeave = (save: () => Promise<unknown>, leave = () => leaveFreely(screen.close)) =>
    run(() =>
      save().then(
        leave,
        () => void showToast({ title: "An error occurred", preset: "error", duration: 1500 }),
      ),
    );

  async function addToProject(imageUri: string) {
    trackEvent("save_to_project");
    if (!(await dispatch(saveIntoProject(imageUri, "tools")))) throw new Error("The picture was not added");
  }

  function saveToProject(leave?: () => void) {
    const imageUri = selectEditorActiveImage(getState());
    if (imageUri) void saveAndLeave(() => addToProject(imageUri), leave);
  }

  return {
    isSaving,
    saveToProject: () => saveToProject(),
    /** With `revert`, the result gets back the picture that it had at first. */
    replaceOutput(outputId: string, revert: boolean) {
      void saveAndLeave(() => dispatch(editOutputAsyncThunk({ outputId, revert })).unwrap());
    },
  };
}

export type EditorSave = ReturnType<typeof useEditorSave>;
