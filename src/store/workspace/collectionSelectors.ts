// The project in its older form, which a few screens still read: renders in groups, the message feed, favourites.
import { createSelector } from "@reduxjs/toolkit";
import type { Bubble, Collection, CollectionImage, ProjectMessage } from "@/core/api/projectTypes";
import type { RootState } from "../rootState";
import { selectWorkspaceOperationLoading } from "./progressSelectors";
import { newestFirst } from "./projectSelectors";
import { renderingMessage } from "./renovationRequest";
import {
  selectAllSpaceTypes,
  selectWorkspaceAllStyles,
  selectWorkspaceColorTones,
  selectWorkspaceOptionNumOfOutputs,
  selectWorkspaceSelectedColorTone,
  selectWorkspaceSelectedStyle,
} from "./workspaceOptionSelectors";

/**
 * One shared array for all empty results. A selector that returned a new [] on each call would
 * look changed to its subscribers every time.
 */
const none: never[] = [];

/**
 * The base of the selectors below. Without an open collection it gives undefined, and they pass
 * that on instead of failing.
 */
export const selectWorkspaceCollection = ({ workspace }: RootState) => workspace.collection;
export const selectWorkspaceOutput = (state: RootState) => selectWorkspaceCollection(state)?.output;
export const selectCollectionInput = (state: RootState) => selectWorkspaceCollection(state)?.input;
export const selectWorkspaceCollectionGuidance = (state: RootState) => selectCollectionInput(state)?.guidance;
export const selectCollectionSelectedControlSource = (state: RootState) =>
  selectCollectionInput(state)?.selected_control_source;
export const selectCollectionMlsdImageId = (state: RootState) => selectCollectionInput(state)?.mlsdImageId;
export const selectCollectionDepthImageId = (state: RootState) => selectCollectionInput(state)?.depthImageId;
export const selectCollectionHedImageId = (state: RootState) => selectCollectionInput(state)?.hedImageId;
/**
 * The result is a new object, so it is memoised: the same reference comes back until one of the
 * three ids changes.
 */
export const selectCollectionControlImages = createSelector(
  [selectCollectionMlsdImageId, selectCollectionDepthImageId, selectCollectionHedImageId],
  (mlsdImageId, depthImageId, hedImageId) => ({ mlsdImageId, depthImageId, hedImageId }),
);

// Renders in groups

export type CollectionOutputGroup = {
  images: CollectionImage[];
  /**
   * The ids of style and colour tone come from the variables of the render and are absent when it
   * has none.
   */
  styleId?: string;
  colorToneId?: string;
  customStyle?: unknown;
  createdAt: string;
  updatedAt: string;
  roomName: string;
  styleName: string;
  colorToneName: string;
  bubbles?: Bubble[];
  /**
   * The key of the render in the collection's output.
   */
  transformationId: string;
};

/**
 * An id that is missing or not in the catalogue gives an empty name, so a group can still be
 * shown.
 */
const nameOf = (items: { id: string; name: string }[], id: string | undefined) =>
  items.find((item) => item.id === id)?.name ?? "";

/**
 * Turns each render of the output into one group, with ids resolved to names from the catalogues.
 * It recomputes when the output, the input or a catalogue changes.
 */
export const selectWorkspaceOutputImagesGrouped = createSelector(
  [
    selectWorkspaceOutput,
    selectWorkspaceAllStyles,
    selectAllSpaceTypes,
    selectWorkspaceColorTones,
    selectCollectionInput,
  ],
  (output, styles, spaces, colorTones, input): CollectionOutputGroup[] => {
    // Without the colour tones the catalogue has not arrived, and the names could not be resolved.
    if (!output || !colorTones) return none;
    // The room comes from the project's input and is the same for all groups, while style and tone
    // come from each render's own variables.
    const groups = Object.entries(output).map(([transformationId, render]) => ({
      images: render.imageIds.map(({ imageId, upscaled, favorite, bubbles }) => ({
        imageId,
        upscaled,
        favorite,
        bubbles,
      })),
      ...render.variables,
      createdAt: render.createdAt,
      updatedAt: render.updatedAt,
      roomName: nameOf(spaces, input?.roomId),
      styleName: nameOf(styles, render.variables?.styleId),
      colorToneName: nameOf(colorTones, render.variables?.colorToneId),
      bubbles: render.bubbles,
      transformationId,
    }));
    return newestFirst(groups, (group) => group.createdAt);
  },
);

// The message feed

export const selectWorkspaceCollectionMessages = ({ workspace }: RootState): ProjectMessage[] =>
  workspace.messages ?? none;

/** The stored messages, followed by one of the app's own while a render runs. */
export const selectWorkspaceFeed = createSelector(
  [
    selectWorkspaceCollection,
    selectWorkspaceCollectionMessages,
    selectWorkspaceOperationLoading,
    selectWorkspaceOptionNumOfOutputs,
    selectWorkspaceSelectedStyle,
    selectWorkspaceSelectedColorTone,
  ],
  (collection, messages, isRendering, count, style, tone): ProjectMessage[] => {
    // A project without stored messages has an empty feed, even while a render runs.
    if (!collection || !messages.length) return none;
    // The stored array itself is returned, so its reference stays stable.
    if (!isRendering) return messages;
    const content = renderingMessage(count, style?.name, tone?.name);
    // The time is taken when the selector computes. Memoisation keeps it until an input changes,
    // so the message does not get a new time on every read.
    const timestamp = new Date().toISOString();
    // A new array is built and the stored messages stay untouched. The message disappears once
    // rendering ends, because it is never written to the state.
    return [...messages, { id: "temp", payload: { content, type: "operation" }, source: "bot", timestamp }];
  },
);

// Favourites of all the user's projects

export type FavoriteImageGroup = {
  images: CollectionImage[];
  updatedAt: string;
  collectionName: string;
  /**
   * Width divided by height, so 1200 by 800 gives 1.5.
   */
  ratio: number;
  collectionId: string;
  originalImageId?: string;
};

/**
 * Collects the marked images of all renders in one flat list. A collection without output gives an
 * empty one.
 */
const favoritesOf = (collection: Collection) =>
  Object.values(collection.output ?? {})
    .flatMap((render) => render.imageIds)
    .filter((image) => image.favorite)
    .map(({ imageId, upscaled, favorite }) => ({ imageId, upscaled, favorite }));

/** Only the project's older record knows the mark. */
export const selectIsCollectionFavorite = ({ workspace: { collection } }: RootState, imageId: string) =>
  Boolean(collection && favoritesOf(collection).some((image) => image.imageId === imageId));

/**
 * The catalogue enters only as a yes or no. The groups are therefore not rebuilt when the colour
 * tones change, only when they first arrive or the collections change.
 */
export const selectFavoriteImages = createSelector(
  [
    ({ session }: RootState) => session.collections,
    (state: RootState) => Boolean(selectWorkspaceColorTones(state)),
  ],
  (collections, hasCatalogue): FavoriteImageGroup[] => {
    if (!collections || !hasCatalogue) return none;
    const groups = collections.map((collection) => ({
      images: favoritesOf(collection),
      updatedAt: collection.updatedAt,
      collectionName: collection.name,
      ratio: Number(collection.input.formattedWidth) / Number(collection.input.formattedHeight),
      collectionId: collection.id,
      originalImageId: collection.input.initialImageId,
    }));
    // Projects without a favourite are left out. The rest are ordered by the last update of the
    // project, not by when an image was marked.
    return newestFirst(
      groups.filter((group) => group.images.length),
      (group) => group.updatedAt,
    );
  },
);
