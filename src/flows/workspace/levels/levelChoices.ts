// What choosing a renovation level does to the workspace. "tools" and "spot" lead to screens of their own.
import { runHaptic } from "@/core/device/haptics";
import { navigate } from "@/core/navigation";
import { imageUrl } from "@/core/utils/imageUrl";
import { selectShownImageId } from "@/flows/workspace/renovation/renovationSelectors";
import { setRenovationLevelId } from "@/store/bubble/bubbleActions";
import { setEditorImage } from "@/store/editor/editorSlice";
import type { AppDispatch, RootState } from "@/store/rootState";
import { fetchAndUpdateCollectionObjects } from "@/store/workspace/analysisThunks";
import { selectWorkspaceOutputImageSize } from "@/store/workspace/projectSelectors";
import { updateCollectionMaskAsyncThunk } from "@/store/workspace/projectThunks";
import {
  clearMaskLabelIds,
  setPanelBeforeImageId,
  setPanelImageDimensions,
  setPanelSelectedToolId,
  setWorkspaceSubView,
} from "@/store/workspace/workspaceActions";

/**
 * Has the shape of a thunk, so each choice below can read the store and dispatch several actions
 * in order.
 */
type Step = (dispatch: AppDispatch, getState: () => RootState) => void;

/**
 * A missing or zero side becomes 1, so that a ratio made from the result never divides by zero: 0
 * by 0 becomes 1 by 1.
 */
function pictureSize(state: RootState) {
  const { width, height } = selectWorkspaceOutputImageSize(state);
  return { width: width || 1, height: height || 1 };
}

/**
 * The image and the level are in the store before the navigation, so the editor's screen can read
 * both on its first draw.
 */
export const openEditor = (): Step => (dispatch, getState) => {
  const state = getState();
  runHaptic();
  dispatch(
    setEditorImage({ ...pictureSize(state), uri: imageUrl(selectShownImageId(state) ?? "", "public") }),
  );
  dispatch(setRenovationLevelId("tools"));
  navigate("ImageEditorScreen");
};

/**
 * Follows the same order as `openEditor`, but hands the panel the image's id instead of a URL.
 */
export const openSpotDesign = (): Step => (dispatch, getState) => {
  const state = getState();
  dispatch(setPanelBeforeImageId(selectShownImageId(state)));
  dispatch(setPanelImageDimensions(pictureSize(state)));
  dispatch(setRenovationLevelId("spot"));
  dispatch(setPanelSelectedToolId("transform"));
  navigate("ZedeVivavuScreen", { from: "renovation" });
};

/** A level that keeps parts of the picture: the user is to say which. */
export const preserveAreas =
  ({ avoidSubViewChange = false } = {}): Step =>
  (dispatch) => {
    // The level is set first and the objects are fetched without waiting, so the "preserve" view
    // can open while they are still on their way.
    dispatch(setRenovationLevelId("low"));
    void dispatch(fetchAndUpdateCollectionObjects());
    if (!avoidSubViewChange) dispatch(setWorkspaceSubView("preserve"));
  };

/** A level that changes the whole picture: nothing stays preserved. */
export const renovateWhole =
  (levelId: string): Step =>
  (dispatch) => {
    // Preserved areas are dropped in two places: the collection's mask by a request that is not
    // awaited, and the label ids in the store. The styles show at once.
    dispatch(setRenovationLevelId(levelId));
    void dispatch(updateCollectionMaskAsyncThunk({ mask: "", deleteMask: true }));
    dispatch(clearMaskLabelIds());
    dispatch(setWorkspaceSubView("styles"));
  };
