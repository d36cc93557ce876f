import type { AppDispatch, RootState } from "@/store/rootState";
import { selectWorkspaceCollectionId, selectWorkspaceSavedImageId } from "@/store/workspace/projectSelectors";
import { setShowSavedImages, setWorkspaceSavedImageId } from "@/store/workspace/workspaceActions";
import { SHOW_SAVED_IMAGES_DELAY } from "@/theme/constants";

/** Enlarges a picture that the open project has just kept, and soon opens the list of saved images under it. */
export const showSavedPicture = (imageId: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  const shown = () =>
    [selectWorkspaceCollectionId(getState()), selectWorkspaceSavedImageId(getState())].join();
  dispatch(setWorkspaceSavedImageId(imageId));
  const saved = shown();
  // Who has closed the picture or the project by then has gone on.
  setTimeout(() => shown() === saved && dispatch(setShowSavedImages(true)), SHOW_SAVED_IMAGES_DELAY);
};
