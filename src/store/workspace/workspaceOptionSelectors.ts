// What is chosen for the next render, and the catalogues it is chosen from.
import { createSelector } from "@reduxjs/toolkit";
import type { Style } from "@/core/api/projectTypes";
import { isExterior } from "@/core/utils/isExterior";
import type { RootState } from "../rootState";
import { catalogueByMode, offeredStyles, populateSections } from "./catalogueByMode";

/**
 * Reads the workspace slice for screens: the ids and inputs chosen for the next render, the
 * catalogues they come from, and the entries those ids stand for. Plain selectors return stored
 * values, while those that build new arrays or search several lists go through `createSelector`,
 * so unchanged inputs give back the same result. The renovation type decides between interior and
 * exterior lists through `catalogueByMode`. Lookups end in `findById`, which gives undefined for
 * an empty id, a list that has not loaded or an id that is not in it; the name selectors turn that
 * into "".
 */
const findById = <Item extends { id: string }>(items: Item[] | undefined, id: string | undefined) =>
  id ? items?.find((item) => item.id === id) : undefined;

// Current choices

export const selectWorkspaceStyleId = ({ workspace }: RootState) => workspace.options.styleId;
export const selectWorkspaceColorToneId = ({ workspace }: RootState) => workspace.options.colorToneId;
export const selectWorkspaceExteriorColorToneId = ({ workspace }: RootState) =>
  workspace.options.exteriorColorToneId;
/**
 * Interior and exterior tones are kept under separate ids, so a switch of mode changes which one
 * is read and leaves the other choice as it was.
 */
export const selectWorkspaceColorToneIdByRenovationType = ({
  workspace: { options, renovationType },
}: RootState) =>
  catalogueByMode(renovationType, { interior: options.colorToneId, exterior: options.exteriorColorToneId });
export const selectWorkspaceCustomStyleId = ({ workspace }: RootState) => workspace.options.customStyleId;
export const selectWorkspaceCustomStyle = ({ workspace }: RootState) => workspace.options.customStyle;
export const selectWorkspaceCustomGuidance = ({ workspace }: RootState) => workspace.options.customGuidance;
export const selectRenLevelId = ({ workspace }: RootState) => workspace.options.renLevelId;
export const selectWorkspaceOptionNumOfOutputs = ({ workspace }: RootState) => workspace.options.numOfOutputs;
export const selectWorkspaceSelectedMaterials = ({ workspace }: RootState) =>
  workspace.options.selectedMaterials;
export const selectWorkspaceSelectedMaskLabelIds = ({ workspace }: RootState) =>
  workspace.options.maskLabelIds;
export const selectWorkspaceCustomInputVisible = ({ workspace }: RootState) =>
  workspace.options.customInput.visible;
export const selectWorkspaceCustomInputValue = ({ workspace }: RootState) =>
  workspace.options.customInput.value;

// Mode

export const selectWorkspaceRenovationType = ({ workspace }: RootState) => workspace.renovationType;
export const selectIsExteriorRenovation = ({ workspace }: RootState) => isExterior(workspace.renovationType);
export const selectIsSketch = ({ workspace }: RootState) => workspace.renovationType === "renovateSketch";

// Catalogues

export const selectInteriorStyles = ({ workspace }: RootState) => workspace.styles.allStyles;
export const selectExteriorStyles = ({ workspace }: RootState) => workspace.styles.exteriorStyles;
export const selectWorkspaceStyleGroups = ({ workspace }: RootState) => workspace.styles.styleGroups;
export const selectExteriorStyleGroups = ({ workspace }: RootState) => workspace.styles.exteriorStyleGroups;
export const selectInteriorColorTones = ({ workspace }: RootState) => workspace.colorTones;
export const selectExteriorColorTones = ({ workspace }: RootState) => workspace.exteriorColorTones;
export const selectRooms = ({ workspace }: RootState) => workspace.rooms;
export const selectExteriorTypes = ({ workspace }: RootState) => workspace.exteriorTypes;
export const selectWorkspaceStylesCatalogLoading = ({ workspace }: RootState) => workspace.styles.loading;
export const selectCreateStyles = ({ workspace }: RootState) => workspace.styles.createStyles;
export const selectDynamicStyleSections = ({ workspace }: RootState) => workspace.styles.dynamicStyleSections;
export const selectHomeSwimlaneStyles = ({ workspace }: RootState) => workspace.styles.homeSwimlaneStyles;
/**
 * Undefined while no project is open; `selectCollectionCustomStyles` turns that into an empty
 * list.
 */
export const selectCollectionOriginalCustomStyles = ({ workspace }: RootState) =>
  workspace.project?.customStyles;

/**
 * The defaults cover catalogues that are still undefined. Exterior styles stand first, and
 * `findById` stops at the first match, so an id present in both lists resolves to the exterior
 * style. The merged array is new, hence the memoising: without it, each call would hand
 * subscribers a different reference and make them render again.
 */
export const selectWorkspaceAllStyles = createSelector(
  [selectExteriorStyles, selectInteriorStyles],
  (exterior = [], interior = []) => [...exterior, ...interior],
);

export const selectAllSpaceTypes = createSelector(
  [selectExteriorTypes, selectRooms],
  (exterior = [], rooms = []) => [...exterior, ...rooms],
);

/**
 * Marks copies, because objects in the store must not be changed. The copies are not identical to
 * the project's own style objects, so compare them by id.
 */
export const selectCollectionCustomStyles = createSelector(
  selectCollectionOriginalCustomStyles,
  (styles): Style[] => (styles ?? []).map((style) => ({ ...style, isCustom: true })),
);

/**
 * `populateSections` receives the results in the order of the input list: sections first, then
 * swimlane styles. Keep the two in step.
 */
export const selectPopulatedDynamicStyleSections = createSelector(
  [selectDynamicStyleSections, selectHomeSwimlaneStyles],
  populateSections,
);

/**
 * Section order is kept and nothing is deduplicated: sections holding styles [a, b] and [b, c]
 * give [a, b, b, c].
 */
export const selectAllDynamicStylesFlat = createSelector(selectPopulatedDynamicStyleSections, (sections) =>
  sections.flatMap((section) => section.styles),
);

// Picks by mode

export const selectStylesForWorkspace = createSelector(
  ({ workspace: { renovationType, styles } }: RootState) =>
    catalogueByMode(renovationType, { interior: styles.allStyles, exterior: styles.exteriorStyles }),
  offeredStyles,
);

export const selectStyleGroupsForWorkspace = ({ workspace: { renovationType, styles } }: RootState) =>
  catalogueByMode(renovationType, { interior: styles.styleGroups, exterior: styles.exteriorStyleGroups });

export const selectWorkspaceColorTones = ({ workspace }: RootState) =>
  catalogueByMode(workspace.renovationType, {
    interior: workspace.colorTones,
    exterior: workspace.exteriorColorTones,
  });

/** Outside, the catalogue's style wins over the project's own of the same id; inside, the project's own wins. */
export const selectWorkspaceSelectedStyle = createSelector(
  [
    selectWorkspaceStyleId,
    selectCollectionCustomStyles,
    selectInteriorStyles,
    selectExteriorStyles,
    selectIsExteriorRenovation,
  ],
  (id, custom, interior, exterior, isOutside) =>
    (isOutside ? findById(exterior, id) : undefined) ?? findById(custom, id) ?? findById(interior, id),
);

export const selectMarkedArea = ({ workspace }: RootState) => workspace.markedArea;

/**
 * With no style found the comparison is undefined against "image", thus false, and `selectPrompt`
 * passes the typed text through.
 */
export const selectHasImageStyle = (state: RootState) =>
  selectWorkspaceSelectedStyle(state)?.type === "image";

/** An inspiration image takes no words beside it: what was typed waits until the image is given up. */
export const selectPrompt = (state: RootState) =>
  selectHasImageStyle(state) ? "" : state.workspace.tellOlvoInputText;

/**
 * Looks up `customStyleId`, not `styleId`, and searches in the same order in either mode: the
 * project's own styles, then interior, then exterior. An id shared by an interior and an exterior
 * style therefore gives the interior one, even outside.
 */
export const selectWorkspaceSelectedCustomStyle = createSelector(
  [selectWorkspaceCustomStyleId, selectCollectionCustomStyles, selectInteriorStyles, selectExteriorStyles],
  (id, custom, interior, exterior) =>
    findById(custom, id) ?? findById(interior, id) ?? findById(exterior, id),
);

/**
 * List and id are both picked by the renovation type, so an exterior id is looked up among
 * exterior tones. Change one pick without the other and the lookup would miss or find a tone of
 * the wrong mode.
 */
export const selectWorkspaceSelectedColorTone = (state: RootState) =>
  findById(selectWorkspaceColorTones(state), selectWorkspaceColorToneIdByRenovationType(state));

// Names

export const selectRoomNameById = (state: RootState, id?: string) =>
  findById(selectAllSpaceTypes(state), id)?.name ?? "";
/**
 * Searches both catalogues whatever the mode, so a style still gets its name after the renovation
 * type has changed.
 */
export const selectStyleNameById = (state: RootState, id?: string) =>
  findById(selectWorkspaceAllStyles(state), id)?.name ?? "";
/**
 * Unlike style names, tone names come from the current mode's list alone: an id that only the
 * other list holds gives "".
 */
export const selectColorToneNameById = (state: RootState, id?: string) =>
  findById(selectWorkspaceColorTones(state), id)?.name ?? "";
