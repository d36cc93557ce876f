// The open project: its picture, its outputs and which of them is shown.
import { createSelector } from "@reduxjs/toolkit";
import type { ProjectOutput } from "@/core/api/projectTypes";
import { imageUrl } from "@/core/utils/imageUrl";
import { selectFormattedImageWidth, selectProjectOutputs } from "../bubble/bubbleSelectors";
import type { RootState } from "../rootState";

// One object for every empty list, so that a screen without data is not drawn again.
const none: never[] = [];

// The project and its input

export const selectProject = ({ workspace }: RootState) => workspace.project;
export const selectWorkspaceProjectCollectionId = (state: RootState) => selectProject(state)?.project_id;
export const selectWorkspaceCollectionId = selectWorkspaceProjectCollectionId;
export const selectWorkspaceCollectionName = (state: RootState) => selectProject(state)?.name;
export const selectCollectionLabeledObjects = (state: RootState) => selectProject(state)?.labeled_objects;

export const selectWorkspaceProjectInput = (state: RootState) => selectProject(state)?.input;
export const selectWorkspaceInputAsset = (state: RootState) => selectWorkspaceProjectInput(state)?.user_asset;
export const selectInputImageId = (state: RootState) => selectWorkspaceInputAsset(state)?.asset_id;
export const selectUserMaskId = (state: RootState) =>
  selectWorkspaceProjectInput(state)?.mask_asset?.asset_id;
export const selectCollectionMaskSource = (state: RootState) =>
  selectWorkspaceProjectInput(state)?.mask_source;
export const selectCollectionCurrentMaskObjects = (state: RootState) =>
  selectWorkspaceProjectInput(state)?.current_mask_object_ids;
export const selectWorkspaceImageAnalyzerDescription = (state: RootState) =>
  selectWorkspaceProjectInput(state)?.image_description;

export const selectInputImageUrl = (state: RootState) => {
  const imageId = selectInputImageId(state);
  return imageId ? imageUrl(imageId, "public") : undefined;
};

/**
 * The room type wins. An empty text counts as missing, so the exterior type is then used.
 */
export const selectWorkspaceProjectSpaceType = (state: RootState) => {
  const input = selectWorkspaceProjectInput(state);
  return input?.room_type || input?.exterior_type;
};

/**
 * A missing or zero side becomes 1, which keeps the ratios below from dividing by nothing. With
 * neither side known, the ratio is 1 / 1 = 1.
 */
export const selectWorkspaceFormattedImageWidth = (state: RootState) =>
  selectWorkspaceProjectInput(state)?.formatted_width || 1;
export const selectWorkspaceFormattedImageHeight = (state: RootState) =>
  selectWorkspaceProjectInput(state)?.formatted_height || 1;

/**
 * The result is a new object, so it is memoised: the same one is returned until a side changes.
 * Number also accepts a side that is given as text.
 */
export const selectWorkspaceOutputImageSize = createSelector(
  [selectWorkspaceFormattedImageWidth, selectWorkspaceFormattedImageHeight],
  (width, height) => ({ width: Number(width), height: Number(height) }),
);

/**
 * A picture of 1600 by 900 gives about 1.78, one of 900 by 1600 gives 0.56.
 */
export const selectWorkspaceOutputImageRatio = (state: RootState) =>
  Number(selectWorkspaceFormattedImageWidth(state)) / Number(selectWorkspaceFormattedImageHeight(state));

/** A square picture counts as vertical. */
export const selectWorkspaceIsImageVertical = (state: RootState) =>
  selectWorkspaceOutputImageRatio(state) <= 1;

/** 0 while the width cannot be read. */
export const selectWorkspaceImageRatio = (state: RootState) =>
  (selectFormattedImageWidth(state) || 0) / Number(selectWorkspaceFormattedImageHeight(state));

// Outputs as the service gives them

export const selectWorkspaceAllProjectOutputs = (state: RootState) => selectProject(state)?.outputs;
/**
 * A missing list and an empty one both become the shared empty list, so the selectors built on
 * this need no check and keep their memoised results.
 */
export const selectWorkspaceProjectOutputs = (state: RootState): ProjectOutput[] => {
  const outputs = selectWorkspaceAllProjectOutputs(state);
  return outputs?.length ? outputs : none;
};
/**
 * filter makes a new array on each run, hence createSelector: the array stays the same until the
 * outputs change.
 */
export const selectWorkspaceSavedOutputs = createSelector(selectWorkspaceProjectOutputs, (outputs) =>
  outputs.filter((output) => output.is_saved),
);
export const selectWorkspaceNotSavedOutputs = createSelector(selectWorkspaceProjectOutputs, (outputs) =>
  outputs.filter((output) => !output.is_saved),
);
export const selectTempOutputsToConfirm = ({ workspace }: RootState) => workspace.tempOutputsToConfirm;
export const selectWorkspaceSavedImageId = ({ workspace }: RootState) => workspace.savedImageId;
/**
 * Gives undefined both when nothing was saved and when the saved picture is not among the
 * project's outputs.
 */
export const selectWorkspaceSavedImageOutput = createSelector(
  [selectWorkspaceSavedImageId, selectWorkspaceProjectOutputs],
  (imageId, outputs) => (imageId ? outputs.find((output) => output.asset.asset_id === imageId) : undefined),
);

// Outputs as screens show them

export type WorkspaceOutputImage = {
  /**
   * The asset's id, by which screens look a picture up. outputId names the output that holds the
   * asset.
   */
  imageId: string;
  upscaled: boolean;
  createdAt: string;
  updatedAt: string;
  outputId: string;
  renovationLevelId?: string;
  bubbles: ProjectOutput["bubbles"];
  originalImageId?: string;
  transformationId: string;
  styleId: string;
};

/**
 * Flattens one output. The transformation may be missing, and styleId must be a text, so a missing
 * or empty one falls back to "style_modern".
 */
const outputImage = (output: ProjectOutput): WorkspaceOutputImage => ({
  imageId: output.asset.asset_id,
  upscaled: output.is_upscaled,
  createdAt: output.created_at,
  updatedAt: output.updated_at,
  outputId: output.output_id,
  renovationLevelId: output.transformation?.ren_level_id,
  bubbles: output.bubbles,
  originalImageId: output.original_asset?.asset_id,
  transformationId: output.transformation_id,
  styleId: output.transformation?.style_id || "style_modern",
});

/** Sorts by a date text. Each is read once: reading dates is most of the work. */
export function newestFirst<Item>(items: Item[], dateOf: (item: Item) => string): Item[] {
  // Date.parse gives NaN for a text it cannot read, which would spoil the comparison. Such items
  // count as 0 and end up behind those dated after 1970. The map also makes a new array, so
  // sorting leaves the caller's list as it was.
  const dated = items.map((item) => ({ item, time: Date.parse(dateOf(item)) || 0 }));
  // The sort is stable, so items with equal times keep their order. Dates "2024-05-01", "" and
  // "2024-05-02" come out as "2024-05-02", "2024-05-01" and "".
  return dated.sort((one, other) => other.time - one.time).map(({ item }) => item);
}

/**
 * The outputs come from the bubble selectors, not from selectWorkspaceProjectOutputs above. The
 * order matters beyond display, since focusedImageIndex counts places in this list.
 */
export const selectWorkspaceOutputImages = createSelector(selectProjectOutputs, (outputs) =>
  newestFirst(outputs.map(outputImage), (image) => image.createdAt),
);

/**
 * Searches the memoised list, so the same image object is returned until the outputs change. An
 * unknown id gives undefined.
 */
const imageWithId = (state: RootState, imageId: string | undefined) =>
  imageId ? selectWorkspaceOutputImages(state).find((image) => image.imageId === imageId) : undefined;

export const selectFocusedImageIndex = ({ workspace }: RootState) => workspace.focusedImageIndex;
/**
 * The test is for undefined because 0 is a valid place, that of the newest picture. An index past
 * the end gives undefined.
 */
export const selectFocusedImage = (state: RootState) => {
  const index = selectFocusedImageIndex(state);
  return index === undefined ? undefined : selectWorkspaceOutputImages(state)[index];
};

export const selectWorkspaceImageViewerModalVisible = ({ workspace }: RootState) =>
  workspace.imageViewer.isModalVisible;
export const selectImageViewerImageId = ({ workspace }: RootState) => workspace.imageViewer.imageId;
export const selectImageViewerImage = (state: RootState) =>
  imageWithId(state, selectImageViewerImageId(state));

/**
 * Holds an image id, not an output id. Undo, redo and a finished upscale set it.
 */
export const selectWorkspaceRenovationGridOutput = ({ workspace }: RootState) =>
  workspace.options.renovationGridCurrentOutput;
export const selectSelectedGridOutputWithProperties = (state: RootState) =>
  imageWithId(state, selectWorkspaceRenovationGridOutput(state));

/** Image ids; the latest stands last. */
export const selectWorkspaceUndoStack = ({ workspace }: RootState) => workspace.stack.undo;
export const selectWorkspaceRedoStack = ({ workspace }: RootState) => workspace.stack.redo;

/** The last words that were sent can be brought back: while there is no picture of them, or the latest one is theirs. */
export const selectCanUndoLastEdit = ({ workspace: { sent, stack } }: RootState) => {
  const latest = stack.undo.at(-1);
  // While sent.imageId is missing, latest is compared with itself, which is true. With the stack
  // "a", "b" and words that led to "b" the answer is true; after an undo the latest is "a" and it
  // turns false. An empty stack gives false whatever was sent.
  return Boolean(sent?.prompt && latest && (sent.imageId ?? latest) === latest);
};
