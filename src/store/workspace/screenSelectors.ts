// What the workspace screens show, with the assistant's suggestions and the product search.
import type { RootState } from "../rootState";

/**
 * The plain reads below hand back the stored value itself and build no new object. A component
 * that subscribes through useSelector thus renders again only when a reducer has put another value
 * there.
 */
export const selectWorkspaceSubView = ({ workspace }: RootState) => workspace.subView;
export const selectWorkspaceLayout = ({ workspace }: RootState) => workspace.workspaceLayout;
export const selectShowWorkspaceDrawer = ({ workspace }: RootState) => workspace.showWorkspaceDrawer;
export const selectShowAllPhotosModal = ({ workspace }: RootState) => workspace.showAllPhotosModal;
export const selectWorkspaceShowSavedImages = ({ workspace }: RootState) => workspace.showSavedImages;
export const selectWorkspaceShowSavedEstimates = ({ workspace }: RootState) => workspace.showSavedEstimates;
export const selectWorkspaceLastEstimateSavedTimestamp = ({ workspace }: RootState) =>
  workspace.lastEstimateSavedTimestamp;
export const selectWorkspaceShowRatingDialog = ({ workspace }: RootState) => workspace.showRatingDialog;
export const selectWorkspaceActiveSmartPopup = ({ workspace }: RootState) => workspace.activeSmartPopup;
export const selectWorkspaceActiveHelper = ({ workspace }: RootState) => workspace.activeHelper;
export const selectWorkspaceSelectedControl = ({ workspace }: RootState) =>
  workspace.controls.selectedControlId;
/**
 * Unlike its neighbours, this one reads the session, so actions that only reset workspace state
 * leave the toast alone.
 */
export const selectWorkspaceGlobalToast = ({ session }: RootState) => session.assets.workspaceToast;

/**
 * The newest prompt comes first. Undo and redo add the words that they replace on the canvas.
 */
export const selectWorkspacePromptHistory = ({ workspace }: RootState) => workspace.promptHistory;
export const selectWorkspaceTellOlvoSuggestions = ({ workspace }: RootState) => workspace.tellOlvoSuggestions;
/**
 * Not only typing changes this text: undo and redo write a result's instruction into it.
 */
export const selectWorkspaceTellOlvoInputText = ({ workspace }: RootState) => workspace.tellOlvoInputText;
export const selectWorkspaceCopilotVisible = ({ workspace }: RootState) => workspace.copilot.visible;
/**
 * Undefined again after each change of the copilot's visibility, so readers must cope with its
 * absence.
 */
export const selectWorkspaceCopilotStyleSuggestions = ({ workspace }: RootState) =>
  workspace.copilot.styleSuggestions;
export const selectWorksapceCopilotSuggestionsLoading = ({ workspace }: RootState) =>
  workspace.copilot.suggestionsLoading;
export const selectWorkspaceCopilotError = ({ workspace }: RootState) => workspace.copilot.error;

export const selectProductSearchLoading = ({ workspace }: RootState) => workspace.productSearch.loading;
export const selectProductSearchImageId = ({ workspace }: RootState) => workspace.productSearch.imageId;
export const selectVisualSearchImageWidth = ({ workspace }: RootState) => workspace.productSearch.imageWidth;
export const selectVisualSearchImageHeight = ({ workspace }: RootState) =>
  workspace.productSearch.imageHeight;
export const selectVisualSearchDetectingObjects = ({ workspace }: RootState) =>
  workspace.productSearch.detectingObjects;
export const selectWorkspaceProductSearchDetectedObjects = ({ workspace }: RootState) =>
  workspace.productSearch.detectedObjects;
/**
 * Stored by setWorkspaceProductSearchCropArea, and back at its initial value whenever the product
 * search is reset.
 */
export const selectWorkspaceProductSearchCroppedArea = ({ workspace }: RootState) =>
  workspace.productSearch.cropArea;
export const selectWorkspaceProductSearchResults = ({ workspace }: RootState) =>
  workspace.productSearch.searchResults;

/**
 * Width divided by height: 1200 by 800 gives 1.5. While either side is missing or zero the result
 * is 0, which stands for "not known", so a caller that divides by the ratio has to check for it
 * first. Being a plain number, the result needs no memoising.
 */
export const selectVisualSearchImageRatio = (state: RootState) => {
  const [width, height] = [selectVisualSearchImageWidth(state), selectVisualSearchImageHeight(state)];
  return width && height ? Number(width) / Number(height) : 0;
};
