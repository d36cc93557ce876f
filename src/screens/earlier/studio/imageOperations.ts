// What can be done with a picture of the list.
import { saveImage } from "@/core/device/useSaveImage";
import { navigate, noteShownScreen } from "@/core/navigation";
import { showActionSheet, showFailure, showToast } from "@/core/overlays";
import { askForProjectName } from "@/flows/workspace/outputViewer/askForProjectName";
import { deleteOutput } from "@/screens/earlier/classic/shared/workspaceSteps";
import type { AppDispatch, RootState } from "@/store/rootState";
import { selectWorkspaceCollection } from "@/store/workspace/collectionSelectors";
import { favoriteOutputAsyncThunk } from "@/store/workspace/outputThunks";
import { updateCollectionAsyncThunk } from "@/store/workspace/projectThunks";
import { Colors } from "@/theme/tokenColors";

/**
 * A project needs a name before one of its pictures is marked. With a name the mark is sent at
 * once, otherwise the user is asked first and the rest happens in the callback.
 */
export const setFavorite =
  (imageId: string, favorite: boolean) => (dispatch: AppDispatch, getState: () => RootState) => {
    // A dispatched async thunk resolves even when it fails, so the failure has to be read from the
    // outcome; a catch would not see it.
    async function mark() {
      const outcome = await dispatch(favoriteOutputAsyncThunk({ favorite, imageId }));
      if (favoriteOutputAsyncThunk.rejected.match(outcome)) return showFailure("Favorites Not Changed");
      showToast({
        id: "favorite",
        title: favorite ? "Added to Favorites" : "Removed from Favorites",
        preset: "none",
        colors: { background: favorite ? Colors.success[700] : Colors.error[600] },
        placement: "top",
        duration: 1000,
      });
    }

    // Trimming makes a name of blanks count as no name. The thunk returns before the mark is done,
    // so callers get no result from it.
    if (selectWorkspaceCollection(getState())?.name?.trim()) return void mark();
    askForProjectName(async (name) => {
      const outcome = await dispatch(updateCollectionAsyncThunk({ name }));
      if (updateCollectionAsyncThunk.rejected.match(outcome)) showFailure("Project Not Renamed");
      await mark();
    });
  };

/**
 * The screen is noted before the wait, because saving can take a while. The next screen opens only
 * if the save succeeded and the user has not gone elsewhere meanwhile.
 */
async function saveToPhotos(savedImageId: string) {
  const isStillShown = noteShownScreen();
  if ((await saveImage(savedImageId)) && isStillShown()) navigate("AfterSaveScreen", { savedImageId });
}

/**
 * isFavorite is fixed when the menu opens, so the option's text and what it does agree even if the
 * store changes behind it.
 */
export const openImageMenu = (imageId: string, isFavorite: boolean) => (dispatch: AppDispatch) =>
  void showActionSheet({
    options: [
      { text: "Cancel", style: "cancel" },
      { text: "Save to Photos", onPress: () => void saveToPhotos(imageId) },
      {
        text: isFavorite ? "Remove from Favorites" : "Add to Favorites",
        onPress: () => dispatch(setFavorite(imageId, !isFavorite)),
      },
      { text: "Delete", style: "destructive", onPress: () => void dispatch(deleteOutput(imageId)) },
    ],
  });
