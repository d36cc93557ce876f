import type { AppDispatch, RootState } from "@/store/rootState";
import { addOutputToProject } from "@/store/workspace/outputThunks";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { setShowSavedImages, setWorkspaceSavedImageId } from "@/store/workspace/workspaceActions";
import { SHOW_SAVED_IMAGES_DELAY } from "@/theme/constants";

/** Adds the picture to the open project, whose saved images open once it is back on screen. True when it was added. */
export const saveIntoProject =
  (imageUri: string, source: "tools" | "spot_design") =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const projectId = selectWorkspaceProjectCollectionId(getState());
    const isStillOpen = () => selectWorkspaceProjectCollectionId(getState()) === projectId;
    const outcome = await dispatch(addOutputToProject({ imageUri, source }));
    if (!addOutputToProject.fulfilled.match(outcome)) return false;
    setTimeout(() => isStillOpen() && dispatch(setShowSavedImages(true)), SHOW_SAVED_IMAGES_DELAY);
    if (isStillOpen()) dispatch(setWorkspaceSavedImageId(outcome.payload.image_id));
    return true;
  };
