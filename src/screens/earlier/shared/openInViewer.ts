import { navigate } from "@/core/navigation";
import type { AppDispatch, RootState } from "@/store/rootState";
import { selectInputImageId, selectWorkspaceOutputImageSize } from "@/store/workspace/projectSelectors";
import {
  setImageViewer,
  setPanelAfterImageId,
  setPanelBeforeImageId,
  setPanelImageDimensions,
  setPanelType,
} from "@/store/workspace/workspaceActions";

type Pictures = {
  /** Compared with the project's photo. */
  resultId: string | undefined;
  /** What the viewer's state holds as its picture. */
  viewerImageId: string | undefined;
};

/** Opens the tool panel on a result of the open project. */
export const openInViewer =
  ({ resultId, viewerImageId }: Pictures) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    dispatch(setImageViewer({ isModalVisible: true, imageId: viewerImageId }));
    dispatch(setPanelType("workspace-connected"));
    dispatch(setPanelBeforeImageId(selectInputImageId(getState())));
    dispatch(setPanelAfterImageId(resultId));
    dispatch(setPanelImageDimensions(selectWorkspaceOutputImageSize(getState())));
    navigate("ImageViewerScreen");
  };
