// How the renders of the open project are getting on, and what else is being waited for.
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "../rootState";
import {
  selectCollectionCustomStyles,
  selectWorkspaceCustomInputVisible,
  selectWorkspaceStyleId,
} from "./workspaceOptionSelectors";
import type { RenovationChip } from "./workspaceState";

const SHOWN_SLOTS = 3;
const noChips: RenovationChip[] = [];

export const selectWorkspaceRenovationChips = ({ workspace }: RootState) => workspace.operation.renovations;

/** The selected style's slots, filled up to three with empty ones. */
export const selectWorkspaceRenovationChipsFilled = createSelector(
  (state: RootState) => selectWorkspaceRenovationChips(state)[selectWorkspaceStyleId(state)] ?? noChips,
  (chips): RenovationChip[] =>
    chips.length >= SHOWN_SLOTS
      ? chips
      : Array.from(
          { length: SHOWN_SLOTS },
          (_, place) => chips[place] ?? { imageId: "", chipNumber: place + 1, loading: false },
        ),
);

export const selectWorkspaceAllRenovationChips = createSelector(selectWorkspaceRenovationChips, (chips) =>
  Object.values(chips)
    .flat()
    .sort((one, other) => other.chipNumber - one.chipNumber),
);

/** A render of any style is under way. */
export const selectWorkspaceOperationLoading = createSelector(selectWorkspaceRenovationChips, (chips) =>
  Object.values(chips).some((list) => list.some((chip) => chip.loading)),
);

export const selectWorkspaceRenovationLoading = ({ workspace }: RootState) => workspace.operation.loading;
export const selectLoadingFullCollection = ({ workspace }: RootState) =>
  workspace.operation.loadingFullCollection;
export const selectNumberOfLoadingImages = ({ workspace }: RootState) =>
  workspace.operation.numOfOutputsToGenerate;
export const selectWorkspaceLoadingCreatingCustomStyle = ({ workspace }: RootState) =>
  workspace.operation.loadingCreatingCustomStyle;
export const selectWorkspaceJobs = ({ workspace }: RootState) => workspace.jobs;

export const selectWorkspaceFullScreenLoading = ({ workspace }: RootState) => workspace.fullScreenLoading;
export const selectImageUploadLoading = ({ workspace }: RootState) => workspace.imageUploadLoading;
/** The analyser covers the screen for as long as the upload runs. */
export const selectWorkspaceImageAnalyzerLoading = selectImageUploadLoading;
export const selectWorkspaceImageAnalyzerStylesLoading = ({ workspace }: RootState) =>
  workspace.analyzer.stylesLoading;
export const selectObjectsLoading = ({ workspace }: RootState) => workspace.analyzer.objectsLoading;

/** True until the project has anything to show: no render, no result, no style of its own. */
export const selectShowAnalyzerContainer = (state: RootState) =>
  !selectWorkspaceOperationLoading(state) &&
  Object.keys(state.workspace.collection?.output ?? {}).length === 0 &&
  selectCollectionCustomStyles(state).length === 0;

export const selectDisableWorkspaceRenovateButton = (state: RootState) =>
  selectShowAnalyzerContainer(state) && selectWorkspaceCustomInputVisible(state);

export const selectWorkspaceImageSavingLoading = ({ workspace }: RootState) => workspace.imageSaving.loading;
export const selectWorkspaceImageSavingProgressValue = ({ workspace }: RootState) =>
  workspace.imageSaving.progressValue;
