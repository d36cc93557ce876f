// What the workspace screens show: views, drawers, viewers, the product search, the saving of a picture.
import type { PayloadAction } from "@reduxjs/toolkit";
import { store, storeIn } from "./storePayload";
import { initialWorkspaceState, type WorkspaceState } from "./workspaceState";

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
  setWorkspaceControl: storeIn("controls", "selectedControlId"),
  // Suggestions are dropped on showing as well as on hiding, so new ones have to be stored after
  // this action, not before it.
  setWorkspaceCopilotVisible({ copilot }: WorkspaceState, { payload }: PayloadAction<boolean>) {
    copilot.visible = payload;
    copilot.styleSuggestions = undefined;
  },

  setImageViewer: store("imageViewer"),
  setImageViewerModalVisibility: storeIn("imageViewer", "isModalVisible"),
  setWorkspaceImageSavingLoading(state: WorkspaceState, { payload }: PayloadAction<boolean>) {
    // The whole object is replaced, so progress starts from 0 again both when saving begins and
    // when it ends. A progress value stored before this action is lost.
    state.imageSaving = { loading: payload, progressValue: 0 };
  },
  setWorkspaceImageSavingProgress: storeIn("imageSaving", "progressValue"),

  setWorkspaceProductSearchModalVisibility: storeIn("productSearch", "isModalVisible"),
  setWorkspaceProductSearchCropArea: storeIn("productSearch", "cropArea"),
  setProductSearchImageId: storeIn("productSearch", "imageId"),
  resetWorkspaceProductSearchState(state: WorkspaceState) {
    // This takes the modal's visibility, the crop area and the image id back to their initial
    // values together. It therefore has to come before the modal is opened, as in
    // activateProductSearch; the other way round, the opening would be undone.
    state.productSearch = initialWorkspaceState.productSearch;
  },
};
