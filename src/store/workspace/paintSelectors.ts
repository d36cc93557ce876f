// The panel's paint tools: the colours to choose from, the one chosen, and what was painted.
import { createSelector } from "@reduxjs/toolkit";
import type { PaintColor, PaintColorGroup } from "@/core/api/projectTypes";
import { palettes } from "@/core/palettes";
import type { RootState } from "../rootState";
import { selectPanelSelectedToolId } from "./panelSelectors";

/**
 * The catalogue can be undefined, so whoever reads it directly has to allow for that, as the
 * lookup table below does.
 */
export const selectInteriorPaintColors = ({ workspace }: RootState) => workspace.interiorPaintColors.colors;
export const selectInteriorPaintColorGroups = ({ workspace }: RootState) =>
  workspace.interiorPaintColors.colorGroups;
export const selectExteriorPaintColors = ({ workspace }: RootState) => workspace.exteriorPaintColors.colors;
export const selectExteriorPaintColorGroups = ({ workspace }: RootState) =>
  workspace.exteriorPaintColors.colorGroups;

/**
 * One shared list, so that tools without groups get the same reference on each call. A new empty
 * array each time would look like a change to subscribed components and memoized selectors.
 */
const noGroups: PaintColorGroup[] = [];

/** Tools without a catalogue of their own take the interior's colours, but none of its groups. */
export const selectPaintColors = (state: RootState) =>
  selectPanelSelectedToolId(state) === "paintExterior"
    ? selectExteriorPaintColors(state)
    : selectInteriorPaintColors(state);

/**
 * Cabinets, for example, get the empty list here although their colours come from the interior's
 * catalogue.
 */
export const selectPaintColorGroups = (state: RootState) => {
  const toolId = selectPanelSelectedToolId(state);
  if (toolId === "paintInterior") return selectInteriorPaintColorGroups(state);
  return toolId === "paintExterior" ? selectExteriorPaintColorGroups(state) : noGroups;
};

/**
 * The map is built again only when the selector above returns another array, for instance after a
 * switch between the interior and the exterior tool. With no colours yet it is empty, and of two
 * colours with the same id the later one counts.
 */
export const selectColorLookupTable = createSelector(
  selectPaintColors,
  (colors) => new Map((colors ?? []).map((color) => [color.id, color])),
);
/**
 * Searches only the selected tool's catalogue, so an id from the other one gives undefined.
 */
export const selectColorById = (state: RootState, id: PaintColor["id"]) =>
  selectColorLookupTable(state).get(id);

export const selectSelectedPaintColorGroupId = ({ workspace }: RootState) =>
  workspace.panel.paintColor.selectedGroupId;
/**
 * The group is looked up among those of the selected tool. An id left over from another tool
 * matches nothing there, and the selectors built on this one then give undefined instead of a
 * foreign group.
 */
export const selectedPaintColorGroup = (state: RootState) => {
  const id = selectSelectedPaintColorGroupId(state);
  return selectPaintColorGroups(state)?.find((group) => group.id === id);
};
/**
 * Both names are the same function, so they return the same reference.
 */
export const selectPanelSelectedPaintColorGroup = selectedPaintColorGroup;

export const selectPaintSubgroupIndex = ({ workspace }: RootState) =>
  workspace.panel.paintColor.selectedSubGroupIndex;
/**
 * A missing index counts as the first subgroup. An index past the end, such as 2 in a group of
 * two, gives undefined.
 */
export const selectPanelSelectedSubGroupColors = (state: RootState) =>
  selectedPaintColorGroup(state)?.subgroups[selectPaintSubgroupIndex(state) || 0]?.colorIds;
/** Each subgroup shows itself by its first colour. */
export const selectPanelSubGroups = createSelector(selectedPaintColorGroup, (group) =>
  group?.subgroups.map((subgroup) => ({ ...subgroup, colorId: subgroup.colorIds[0] })),
);

export const selectPanelSelectedPaintColorId = ({ workspace }: RootState) =>
  workspace.panel.paintColor.selectedColorId;
/**
 * Resolves the stored id anew on each call, so the same id can stand for a colour under one tool
 * and for nothing under another.
 */
export const selectPanelSelectedPaintColor = (state: RootState) => {
  const id = selectPanelSelectedPaintColorId(state);
  // Compares with undefined rather than testing for a falsy value, so that any id that is set gets
  // looked up.
  return id === undefined ? undefined : selectColorById(state, id);
};

/**
 * Holds the strokes of the house and cabinet tools; those on walls are in a history of their own,
 * read further below.
 */
export const selectPaintHistory = ({ workspace }: RootState) => workspace.panel.paintColor.paintHistory;
export const selectIsPaintEraseEnabled = ({ workspace }: RootState) =>
  workspace.panel.paintColor.eraseEnabled;
export const selectPaintAreaSize = ({ workspace }: RootState) => workspace.panel.paintColor.paintAreaSize;
/**
 * Another name for the area size, not a second setting: a change to one is a change to both.
 */
export const selectPaintBrushSize = selectPaintAreaSize;
/**
 * Colour painting, wall painting and colour finding have separate loading flags, so one being busy
 * does not show in the others.
 */
export const selectPaintLoading = ({ workspace }: RootState) => workspace.panel.paintColor.loading;
export const selectPaintSelectedAction = ({ workspace }: RootState) =>
  workspace.panel.paintColor.selectedAction;
export const selectPanelSelectedHouseColorView = ({ workspace }: RootState) =>
  workspace.panel.paintColor.selectedView;
export const selectSelectedHouseColorToneId = ({ workspace }: RootState) =>
  workspace.panel.paintColor.selectedColorToneId;

/** One of the app's palettes, else one of the user's own. */
export const selectSelectedHouseColorTone = createSelector(
  [selectSelectedHouseColorToneId, ({ session }: RootState) => session.customColorTones],
  (id, customTones) => [...palettes, ...(customTones ?? [])].find((palette) => palette.id === id),
);

export const selectWallDetectionData = ({ workspace }: RootState) => workspace.panel.paintWalls.detectionData;
export const selectWallPaintLoading = ({ workspace }: RootState) => workspace.panel.paintWalls.loading;
/**
 * This is the history that undo shortens for tools other than the house and cabinet ones. Its
 * pictures are stored as bare data, without the address prefix.
 */
export const selectWallPaintHistory = ({ workspace }: RootState) => workspace.panel.paintWalls.paintHistory;
export const selectPanelDominantColors = ({ workspace }: RootState) =>
  workspace.panel.findColors.dominantColors;
export const selectFindColorsLoading = ({ workspace }: RootState) => workspace.panel.findColors.loading;
/**
 * Gives just the id; the colour itself has to be found among the dominant colours, not in a paint
 * catalogue.
 */
export const selectSelectedDominantColorId = ({ workspace }: RootState) =>
  workspace.panel.findColors.selectedColorId;

/** The house and its cabinets are painted by a generated picture, unless the user has switched to taps. */
export const selectIsPaintedByAi = (state: RootState) =>
  ["paintExterior", "paintCabinets"].includes(selectPanelSelectedToolId(state) ?? "") &&
  selectPanelSelectedHouseColorView(state) === "ai";
