// The tool panel: the active tool, its styles, and the pictures it shows.
import { createSelector } from "@reduxjs/toolkit";
import type { PanelToolId, Style, StyleSubOption, StyleToolId, ToolId } from "@/core/api/projectTypes";
import { mobileAppStrings } from "@/core/strings";
import { getFullBase64 } from "@/core/utils/dataUrl";
import { imageUrl, imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { selectBubbleRenovationType } from "../bubble/bubbleSelectors";
import { selectEditorToolId } from "../editor/editorSelectors";
import type { RootState } from "../rootState";
import {
  selectLatestAvailableImageUrlFromTransformHistory,
  selectPanelTransformSelectedResultUrl,
} from "./transformSelectors";
import type { WorkspaceStyles, WorkspaceStyleSubOptions } from "./workspaceState";
import { selectWorkspaceRenovationType } from "./workspaceOptionSelectors";

// The tool

export const selectPanelType = ({ workspace }: RootState) => workspace.panel.panelType;
export const isPanelWorkspaceConnected = (state: RootState) =>
  selectPanelType(state) === "workspace-connected";
export const selectLegacyPanelToolId = ({ workspace }: RootState) => workspace.panel.selectedToolId;
/** The panel's own tool, else the editor's. */
export const selectPanelSelectedToolId = (state: RootState) =>
  selectLegacyPanelToolId(state) || selectEditorToolId(state);

/**
 * These are disabled on both sides, whatever the project shows. `transform` appears here and is
 * therefore left out of the type of `sidesOf`.
 */
const neverInProjects = [
  "patioDeck",
  "paintFurniture",
  "transform",
  "floorPlan",
  "creative",
  "instantPaint",
  "photoEdit",
];

type Side = "inside" | "outside";
const both: Side[] = ["inside", "outside"];

/** The projects in which a tool has something to change. */
const sidesOf: Record<Exclude<PanelToolId, "transform">, Side[]> = {
  flooring: ["inside"],
  paintInterior: ["inside"],
  replaceSky: ["outside"],
  landscaping: ["outside"],
  roof: ["outside"],
  paintWalls: [],
  paintExterior: ["outside"],
  paintCabinets: both,
  removeObject: both,
  findColors: both,
  clarityUpscaler: both,
  highResolution: both,
};

/**
 * Adds to the fixed list each tool whose sides lack the given one; an empty array makes `flatMap`
 * skip a tool that fits. For "inside" it adds replaceSky, landscaping, roof, paintWalls and
 * paintExterior. For "outside" it adds flooring, paintInterior and paintWalls, which has no side
 * at all and so is disabled on both.
 */
const disabledOn = (side: Side) => [
  ...neverInProjects,
  ...Object.entries(sidesOf).flatMap(([id, sides]) => (sides.includes(side) ? [] : id)),
];
/**
 * Both lists are built once when the module loads, so the selector below returns the same array
 * each time and its readers see no false change.
 */
const notInside = disabledOn("inside");
const notOutside = disabledOn("outside");
/**
 * Keyed by renovation type. A type without an entry disables nothing, so a new type must be added
 * here before its unsuitable tools are held back.
 */
const disabledByMode: Partial<Record<string, string[]>> = {
  renovate: notInside,
  virtualStaging: notInside,
  renovateExterior: notOutside,
  renovateExteriorWithMask: notOutside,
};
/**
 * A shared empty list. A new one on each call would differ by reference and make subscribed
 * components render again for nothing.
 */
const noTools: string[] = [];

/**
 * The bubble's renovation type goes before the workspace's. With neither, the lookup uses a key
 * that the table does not have and ends at `noTools`.
 */
export const selectPanelDisabledToolsByMode = (state: RootState): readonly string[] =>
  disabledByMode[selectBubbleRenovationType(state) ?? selectWorkspaceRenovationType(state) ?? ""] ?? noTools;

/**
 * `styles` and `subOptions` hold the names of fields in the workspace state, not the lists
 * themselves, so the table stays constant while the lists load or change.
 */
type PanelTool = {
  title?: string;
  styles?: keyof WorkspaceStyles;
  subOptions?: keyof WorkspaceStyleSubOptions;
};

const texts = mobileAppStrings.panel;

/**
 * The record type demands an entry for each style tool, and `isStyleTool` tests against these same
 * keys. An entry added here therefore also makes its tool count as a style tool.
 */
const styleTools: Record<StyleToolId, PanelTool & { styles: keyof WorkspaceStyles }> = {
  replaceSky: { title: texts.replaceSkyTitle, styles: "skyStyles", subOptions: "skySubOptions" },
  landscaping: {
    title: texts.landscapingTitle,
    styles: "landscapeStyles",
    subOptions: "landscapingSubOptions",
  },
  paintWalls: { title: texts.paintWallsTitle, styles: "wallStyles", subOptions: "wallSubOptions" },
  flooring: { title: texts.flooringTitle, styles: "flooringStyles", subOptions: "flooringSubOptions" },
  roof: { styles: "roofStyles", subOptions: "roofingSubOptions" },
};

/**
 * Tools may be absent here. They then get the default title, no styles and no sub-options.
 */
const panelTools: Partial<Record<ToolId, PanelTool>> = {
  ...styleTools,
  paintExterior: { title: "House Color" },
  paintCabinets: { title: "Kitchen Cabinets" },
};

/** Its control is a list of styles. */
export const isStyleTool = (toolId?: ToolId): toolId is StyleToolId =>
  toolId !== undefined && toolId in styleTools;

/**
 * Gives undefined both when no tool is selected and when the selected one has no entry in the
 * table, so callers need only one check.
 */
function activeTool(state: RootState) {
  const toolId = selectPanelSelectedToolId(state);
  return toolId && panelTools[toolId];
}

/**
 * Roof has an entry but no title, so it gets the same fallback as a tool without an entry.
 */
export const selectPanelTitle = (state: RootState) => activeTool(state)?.title ?? "Plinthora";

// Styles and their sub-options

export const selectSkyStyles = ({ workspace }: RootState) => workspace.styles.skyStyles;
export const selectLandscapeStyles = ({ workspace }: RootState) => workspace.styles.landscapeStyles;
export const selectWallStyles = ({ workspace }: RootState) => workspace.styles.wallStyles;
export const selectFlooringStyles = ({ workspace }: RootState) => workspace.styles.flooringStyles;
export const selectRoofStyles = ({ workspace }: RootState) => workspace.styles.roofStyles;
export const selectWallStyleSubOptions = ({ workspace }: RootState) =>
  workspace.styleSubOptions.wallSubOptions;
export const selectLandscapingSubOptions = ({ workspace }: RootState) =>
  workspace.styleSubOptions.landscapingSubOptions;
export const selectFlooringSubOptions = ({ workspace }: RootState) =>
  workspace.styleSubOptions.flooringSubOptions;
export const selectRoofingSubOptions = ({ workspace }: RootState) =>
  workspace.styleSubOptions.roofingSubOptions;
export const selectSkySubOptions = ({ workspace }: RootState) => workspace.styleSubOptions.skySubOptions;

const noStyles: Style[] = [];

/**
 * Two kinds of "nothing" are kept apart: a tool that takes no styles gives the shared empty list,
 * while a style tool whose list is not in the state gives undefined. Flooring, for example, reads
 * `workspace.styles.flooringStyles`.
 */
export const selectPanelStyles = (state: RootState): Style[] | undefined => {
  const list = activeTool(state)?.styles;
  return list ? (state.workspace.styles[list] as Style[] | undefined) : noStyles;
};

/**
 * Unlike the styles above, a tool without sub-options and a list that is absent both give
 * undefined.
 */
export const selectCurrentPanelSubOptions = (state: RootState): StyleSubOption[] | undefined => {
  const list = activeTool(state)?.subOptions;
  return list && state.workspace.styleSubOptions[list];
};

export const selectPanelSelectedStyleId = ({ workspace }: RootState) => workspace.panel.selectedStyleId;
export const selectPanelSelectedSubOptionId = ({ workspace }: RootState) =>
  workspace.panel.selectedSubOptionId;
export const selectPanelGenerationsHistory = ({ workspace }: RootState) => workspace.panel.generationsHistory;
export const selectPanelCustomInputVisible = ({ workspace }: RootState) =>
  workspace.panel.customInput.visible;
export const selectPanelCustomMask = ({ workspace }: RootState) => workspace.panel.customMask;
export const selectPanelImageProcessing = ({ workspace }: RootState) => workspace.panel.imageProcessing;

// Pictures

export const selectPanelBeforeImageId = ({ workspace }: RootState) => workspace.panel.beforeImageId;
export const selectPanelAfterImageId = ({ workspace }: RootState) => workspace.panel.afterImageId;
export const selectPanelTempAsset = ({ workspace }: RootState) => workspace.panel.tempAsset;
export const selectPanelImageWidth = ({ workspace }: RootState) => workspace.panel.imageWidth;
export const selectPanelImageHeight = ({ workspace }: RootState) => workspace.panel.imageHeight;
export const selectPanelHighRes = ({ workspace }: RootState) => workspace.panel.highRes;
export const selectPanelHighResResultImage = ({ workspace }: RootState) => workspace.panel.highRes.afterImage;

/**
 * Looks up the before image among the user's own assets. The result is undefined without an image
 * id, while the session has no asset list, or when the id belongs to none of them.
 */
export const selectPanelAssetByUserAssetId = (state: RootState) => {
  const imageId = selectPanelBeforeImageId(state);
  return imageId ? state.session.userAssets.assets?.find((asset) => asset.asset_id === imageId) : undefined;
};

/**
 * Width divided by height, from the first source that knows both: the panel's own dimensions, the
 * temporary picture, then the stored asset. A panel of 1200 by 800 gives 1.5.
 */
export const selectPanelImageRatio = (state: RootState) => {
  const { imageWidth, imageHeight, tempAsset } = state.workspace.panel;
  // The dimensions start at 0, which means not known yet, so both must be set before they are
  // used.
  if (imageWidth && imageHeight) return Number(imageWidth) / Number(imageHeight);
  if (tempAsset) return tempAsset.width / tempAsset.height;
  const stored = selectPanelAssetByUserAssetId(state);
  // A missing or zero dimension falls back to a square, which also avoids dividing by zero.
  return stored?.width && stored.height ? stored.width / stored.height : 1;
};

/** The picture as it was before any tool worked on it. */
export const selectOriginalBeforeImage = createSelector(
  [selectPanelBeforeImageId, selectPanelTempAsset],
  (imageId, tempAsset) => {
    // A stored image goes before a temporary one. For a temporary picture the inline data is
    // preferred to its uri, the reverse of the order in `selectUntouchedPicture`.
    if (imageId) return imageUrl(imageId, "public");
    return tempAsset?.base64 ? getFullBase64(tempAsset.base64) : tempAsset?.uri;
  },
);

/**
 * Only the last stroke is read, since its picture is the current one; after an undo that is the
 * stroke before. Memoizing avoids building the long data string again on each read. An empty
 * history gives undefined.
 */
const selectPaintedPicture = createSelector(
  ({ workspace }: RootState) => workspace.panel.paintColor.paintHistory.at(-1)?.base64,
  (base64) => base64 && getFullBase64(base64),
);

export const selectUntouchedPicture = createSelector(
  [selectPanelBeforeImageId, selectPanelTempAsset],
  (imageId, tempAsset) => {
    if (imageId) return imageUrlFromUnknown(imageId);
    // Here the uri is preferred and the inline data is the fallback. The last step turns an empty
    // string into undefined, so callers meet a single form of "no picture".
    return tempAsset?.uri || (tempAsset?.base64 && getFullBase64(tempAsset.base64)) || undefined;
  },
);

/** What the panel shows as its before image: the latest that the active tool made, else the untouched picture. */
export const selectPanelBeforeImageUrl = (
  state: RootState,
  skipSelectedResult = false,
): string | undefined => {
  // The sources below are tried in order, and an empty one passes on to the next. Cabinets without
  // a stroke yet therefore fall through to the later sources. With `skipSelectedResult`, the
  // transform tool passes over the chosen result and looks in its history first, then takes the
  // untouched picture.
  const toolId = selectPanelSelectedToolId(state);
  const paints = toolId === "paintExterior" || toolId === "paintCabinets";
  return (
    (paints && selectPaintedPicture(state)) ||
    (!skipSelectedResult && selectPanelTransformSelectedResultUrl(state)) ||
    (toolId === "transform" && selectLatestAvailableImageUrlFromTransformHistory(state)) ||
    selectUntouchedPicture(state)
  );
};

// Object removal

export const selectActiveObjectRemovalList = ({ workspace }: RootState) =>
  workspace.panel.removeObjects.activeRemovalList;
export const selectCurrentObjectRemovalIndex = ({ workspace }: RootState) =>
  workspace.panel.removeObjects.currentIndex;
export const selectObjectRemovalLoading = ({ workspace }: RootState) => workspace.panel.removeObjects.loading;
export const selectCurrentObjectRemovalAsset = ({ workspace }: RootState) => {
  const { activeRemovalList, currentIndex } = workspace.panel.removeObjects;
  // Compares with undefined because 0 is a real cursor, the first removal. A cursor beyond the
  // list also gives undefined, so callers then treat it like the original picture.
  return currentIndex === undefined ? undefined : activeRemovalList[currentIndex];
};
