/*
 * Copies the picture's address and its formatted size from one snapshot of the bubble state into
 * the editor's state, then changes screen.
 */
import { navigate } from "@/core/navigation";
import { imageUrl } from "@/core/utils/imageUrl";
import {
  selectFormattedImageHeight,
  selectFormattedImageWidth,
  selectRenovationGridOutput,
} from "@/store/bubble/bubbleSelectors";
import { setEditorImage } from "@/store/editor/editorSlice";
import type { AppDispatch, RootState } from "@/store/rootState";

/** Opens the result in view in the image editor. */
export const editCurrentOutput = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const state = getState();
  const uri = imageUrl(selectRenovationGridOutput(state) ?? "", "public");
  dispatch(
    setEditorImage({
      uri,
      width: selectFormattedImageWidth(state),
      height: selectFormattedImageHeight(state),
    }),
  );
  // The image is set before navigating, so the editor's state already holds it when the screen
  // opens.
  navigate("ImageEditorScreen");
};
