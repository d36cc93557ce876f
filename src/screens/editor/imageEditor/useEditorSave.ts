// The two ways in which the editor's picture reaches the project. One save runs at a time; a failed one keeps the editor
// open with all its steps.
import { useOwnScreen } from "@/core/navigation";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { saveIntoProject } from "@/flows/workspace/savedImages/saveIntoProject";
import { editOutputAsyncThunk } from "@/store/bubble/bubbleThunks";
import { selectEditorActiveImage } from "@/store/editor/editorSelectors";
import { useAppDispatch, useAppStore } from "@/store/hooks";

export function useEditorSave() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const screen = useOwnScreen();
  const { isRunning: isSaving, run } = useOneAtATime();

  const saveAndLeave = (save: () => Promise<unknown>) =>
    run(() =>
      save().then(
        () => void screen.close(),
        () => void showToast({ title: "An error occurred", preset: "error", duration: 1500 }),
      ),
    );

  async function addToProject(imageUri: string) {
    trackEvent("save_to_project");
    if (!(await dispatch(saveIntoProject(imageUri, "tools")))) throw new Error("The picture was not added");
  }

  return {
    isSaving,
    /** As one more result. */
    saveToProject() {
      const imageUri = selectEditorActiveImage(getState());
      if (imageUri) void saveAndLeave(() => addToProject(imageUri));
    },
    /** In the place of a result; `revert` brings back the picture that it had at first. */
    replaceOutput(outputId: string, revert: boolean) {
      void saveAndLeave(() => dispatch(editOutputAsyncThunk({ outputId, revert })).unwrap());
    },
  };
}

export type EditorSave = ReturnType<typeof useEditorSave>;
