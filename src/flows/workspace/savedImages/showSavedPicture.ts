import type { AppDispatch, RootState } from "@/store/rootState";
import { selectWorkspaceSavedImageId } from "@/store/workspace/projectSelectors";
import { setShowSavedImages, setWorkspaceSavedImageId } from "@/store/workspace/workspaceActions";
import { SHOW_SAVED_IMAGES_DELAY } from "@/theme/constants";

/** Enlarges a picture that the open project has just kept, and soon opens the list of saved images under it. */
export const showSavedPicture = (imageId: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  dispatch(setWorkspaceSavedImageId(imageId));
  setTimeout(() => {
    // Who has closed the picture by then, or its project, has gone on.
    if (selectWorkspaceSavedImageId(getState()) === imageId) dispatch(setShowSavedImages(true));
  }, SHOW_SAVED_IMAGES_DELAY);
};
