import { showDialog } from "@/core/overlays";
import type { AppDispatch, RootState } from "@/store/rootState";
import { addOutputToProject } from "@/store/workspace/outputThunks";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { showSavedPicture } from "./showSavedPicture";

/** Asks before a tool is left whose picture the project lacks. */
export const askToSaveIntoProject = (save: () => void, leave: () => void) =>
  showDialog({
    title: "Save Image",
    message: "You can save image to the project or go back without saving",
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Save to Project", onPress: save },
      { text: "Go back without saving", style: "destructive", onPress: leave },
    ],
  });

/** Adds the picture to the open project, which shows it once it is back on screen. True when it was added. */
export const saveIntoProject =
  (imageUri: string, source: "tools" | "spot_design") =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const projectId = selectWorkspaceProjectCollectionId(getState());
    const outcome = await dispatch(addOutputToProject({ imageUri, source }));
    if (!addOutputToProject.fulfilled.match(outcome)) return false;
    if (selectWorkspaceProjectCollectionId(getState()) === projectId)
      dispatch(showSavedPicture(outcome.payload.image_id));
    return true;
  };
