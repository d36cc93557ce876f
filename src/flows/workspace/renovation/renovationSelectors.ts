import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "@/store/rootState";
import { selectWorkspaceAllRenovationChips } from "@/store/workspace/progressSelectors";
import {
  selectInputImageId,
  selectTempOutputsToConfirm,
  selectWorkspaceProjectOutputs,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";

export const selectLoadingChips = createSelector(selectWorkspaceAllRenovationChips, (chips) =>
  chips.filter((chip) => chip.loading),
);

/** Renders are under way, or their results wait to be kept or saved. */
export const selectIsSelectionViewActive = (state: RootState) =>
  selectLoadingChips(state).length > 0 || selectTempOutputsToConfirm(state).length > 0;

/** The shown result, or the project's own picture. */
export const selectShownImageId = (state: RootState) =>
  selectWorkspaceRenovationGridOutput(state) ?? selectInputImageId(state);

/** The project's record of the shown result; none while the input is shown. */
export const selectShownOutput = createSelector(
  [selectWorkspaceRenovationGridOutput, selectWorkspaceProjectOutputs],
  (imageId, outputs) => (imageId ? outputs.find((output) => output.asset.asset_id === imageId) : undefined),
);

export const selectIsViewingOriginalImage = (state: RootState) => {
  const imageId = selectWorkspaceRenovationGridOutput(state);
  return !imageId || imageId === selectInputImageId(state);
};
