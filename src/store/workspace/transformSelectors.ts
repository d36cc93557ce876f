// The panel's spot transform: its drawing steps, results and 3D props.
import type { RootState } from "../rootState";

export const selectPanelTransformHistory = ({ workspace }: RootState) =>
  workspace.panel.transform.drawingHistory;
export const selectPanelTransformHistoryIndex = ({ workspace }: RootState) =>
  workspace.panel.transform.activeHistoryIndex;
export const selectPanelTransformResults = ({ workspace }: RootState) => workspace.panel.transform.results;
export const selectPanelTransformSelectedResultIndex = ({ workspace }: RootState) =>
  workspace.panel.transform.selectedResultIndex;
export const selectPanelTransformSelectedOption = ({ workspace }: RootState) =>
  workspace.panel.transform.selectedOption;
export const selectPanelTransformLoading = ({ workspace }: RootState) => workspace.panel.transform.loading;
export const selectTransformSelectedPropsId = ({ workspace }: RootState) =>
  workspace.panel.transform.selectedPropsId;
export const selectTransformSelectedPropsCategoryId = ({ workspace }: RootState) =>
  workspace.panel.transform.selectedPropsCategoryId;
export const selectDidUseProps = ({ workspace }: RootState) => workspace.panel.transform.didUseProps;
export const selectTransformPropsCategories = ({ workspace }: RootState) => workspace.props.categories;
export const selectTransformPropModels = ({ workspace }: RootState) => workspace.props.models;

/**
 * The index is compared with undefined because 0 is a valid choice: a truth test would lose the
 * first result. An index beyond the list gives undefined as well.
 */
export const selectPanelTransformSelectedResultUrl = ({ workspace }: RootState) => {
  const { results, selectedResultIndex } = workspace.panel.transform;
  return selectedResultIndex === undefined ? undefined : results[selectedResultIndex]?.uri;
};

/**
 * The index points into the history, so an empty history or an index outside it gives undefined,
 * and callers have to expect that.
 */
export const selectTransformStep = (state: RootState) =>
  selectPanelTransformHistory(state)[selectPanelTransformHistoryIndex(state)];

/**
 * Being chosen means having an index, whatever it is. The two views below differ in how they join
 * it with loading: a chosen result during a new request counts as viewing results, but not as the
 * bare result view.
 */
const selectHasChosenResult = (state: RootState) =>
  selectPanelTransformSelectedResultIndex(state) !== undefined;
/** Results are there or on their way: what they are made from must hold still. */
export const selectIsViewingTransformResults = (state: RootState) =>
  selectHasChosenResult(state) || selectPanelTransformLoading(state);
/** A result shows bare, without the highlight or the prop. */
export const selectIsTransformResultView = (state: RootState) =>
  selectHasChosenResult(state) && !selectPanelTransformLoading(state);

/** The newest picture among the steps up to the one shown. */
export const selectLatestAvailableImageUrlFromTransformHistory = ({ workspace }: RootState) => {
  // Steps after the active index stay in the history but must not count, since they lie beyond the
  // step on screen.
  const { drawingHistory, activeHistoryIndex } = workspace.panel.transform;
  // The end of slice is exclusive, hence the + 1. With five steps and index 2, steps 2, 1 and 0
  // are tried in that order, and the first image step with a uri wins. Steps of another type or
  // without a uri are passed over, and undefined is left when none fits.
  return drawingHistory.slice(0, activeHistoryIndex + 1).findLast((step) => step.type === "image" && step.uri)
    ?.uri;
};
