// What the workspace screens show: views, drawers, viewers, the product search, the saving of a picture.
import type { PayloadAction } from "@reduxjs/toolkit";
import type { ProductSearchCropArea } from "@/core/api/productSearchApi";
import { initialWorkspaceState, type WorkspaceState } from "./workspaceState";

/** A change that stores its payload in one field of the state. */
const store =
  <Field extends keyof WorkspaceState>(field: Field) =>
  (state: WorkspaceState, { payload }: PayloadAction<WorkspaceState[Field]>) => {
    state[field] = payload;
  };

export const screenReducers = {
  setShowWorkspaceDrawer: store("showWorkspaceDrawer"),
  setShowAllPhotosModal: store("showAllPhotosModal"),
  setWorkspaceSubView: store("subView"),
  setWorkspaceLayout: store("workspaceLayout"),
  setWorkspaceActiveHelper: store("activeHelper"),
  setShowSavedImages: store("showSavedImages"),
  setShowSavedEstimates: store("showSavedEstimates"),
  setLastEstimateSavedTimestamp: store("lastEstimateSavedTimestamp"),
  setShowRatingDialog: store("showRatingDialog"),
  setWorkspaceFocusedImageIndex: store("focusedImageIndex"),
  setWorkspaceActiveSmartPopup: store("activeSmartPopup"),
  setWorkspaceControl({ controls }: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    controls.selectedControlId = payload;
  },
  setWorkspaceCopilotVisible({ copilot }: WorkspaceState, { payload }: PayloadAction<boolean>) {
    copilot.visible = payload;
    copilot.styleSuggestions = undefined;
  },

  setImageViewer: store("imageViewer"),
  setImageViewerModalVisibility({ imageViewer }: WorkspaceState, { payload }: PayloadAction<boolean>) {
    imageViewer.isModalVisible = payload;
  },
  setWorkspaceImageSavingLoading(state: WorkspaceState, { payload }: PayloadAction<boolean>) {
    state.imageSaving = { loading: payload, progressValue: 0 };
  },
  setWorkspaceImageSavingProgress({ imageSaving }: WorkspaceState, { payload }: PayloadAction<number>) {
    imageSaving.progressValue = payload;
  },

  setWorkspaceProductSearchModalVisibility(
    { productSearch }: WorkspaceState,
    { payload }: PayloadAction<boolean>,
  ) {
    productSearch.isModalVisible = payload;
  },
  setWorkspaceProductSearchCropArea(
    { productSearch }: WorkspaceState,
    { payload }: PayloadAction<ProductSearchCropArea>,
  ) {
    productSearch.cropArea = payload;
  },
  setProductSearchImageId({ productSearch }: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    productSearch.imageId = payload;
  },
  resetWorkspaceProductSearchState(state: WorkspaceState) {
    state.productSearch = initialWorkspaceState.productSearch;
  },
};
