// What screens and operations read of the bubble workspace. Several names also exist among the workspace's selectors,
// which mean the workspace's own project.
import { createSelector } from "@reduxjs/toolkit";
import type { Bubble, ColorTone, LabeledObject, ProjectOutput, Style } from "@/core/api/projectTypes";
import { imageUrl } from "@/core/utils/imageUrl";
import { isExterior } from "@/core/utils/isExterior";
import type { RootState } from "../rootState";
import { catalogueByMode, offeredStyles, populateSections } from "../workspace/catalogueByMode";
import type { ProjectOutputWithExtras } from "./bubbleState";

// One object for every empty list, so that a screen without data is not drawn again.
const none: never[] = [];

// The settings and the screen

export const selectBubbles = ({ bubble }: RootState): Bubble[] => bubble.bubbles ?? none;
export const selectFeedbackModalSettings = ({ bubble }: RootState) => bubble.config.feedback;
export const selectRenovationGridOutput = ({ bubble }: RootState) => bubble.renovationGridCurrentOutput;
export const selectRenLevelId = ({ bubble }: RootState) => bubble.renLevelId;
export const selectSelectedRenovationGroupId = ({ bubble }: RootState) => bubble.selectedRenovationGroupId;
/**
 * A missing list falls back to the shared empty one; a literal [] here would be a new reference on
 * every call and would count as a change for whoever compares results.
 */
export const selectSelectedMaskIds = ({ bubble }: RootState): string[] => bubble.labelMaskIds ?? none;
export const selectAnalyzeLoading = ({ bubble }: RootState) => bubble.analyzeLoading;
export const selectBubbleUpscale = ({ bubble }: RootState) => bubble.upscale;
export const selectSelectedPalette = ({ bubble }: RootState) => bubble.selectedPalette;
export const selectStyleTransferStyleId = ({ bubble }: RootState) => bubble.styleTransferStyleId;
export const selectTemplateStyles = ({ bubble }: RootState) => bubble.templateStyle;
export const selectBubbleSelectedControl = ({ bubble }: RootState) => bubble.selectedControlId;
export const selectInputFocused = ({ bubble }: RootState) => bubble.inputFocused;
export const selectHideBubbleView = ({ bubble }: RootState) => bubble.hideBubbleView;
export const selectExpandBubbleSettings = ({ bubble }: RootState) => bubble.expandSettings;
export const selectBubbleImageUploadLoading = ({ bubble }: RootState) => bubble.imageUploadLoading;
export const selectTapOnImage = ({ bubble }: RootState) => bubble.tapOnImage;
export const selectShowBeforeImage = ({ bubble }: RootState) => bubble.showBeforeImage;
export const selectEnableSmartSwimlane = ({ session }: RootState) => session.remoteConfig.enableSmartSwimlane;

// The project

export const selectProject = ({ bubble }: RootState) => bubble.project;
/**
 * The selectors from here on chain through one another with optional access, so without an open
 * project they give undefined instead of throwing.
 */
export const selectBubbleProjectId = (state: RootState) => selectProject(state)?.project_id;
export const selectBubbleRenovationType = (state: RootState) => selectProject(state)?.mode;
export const selectProjectInput = (state: RootState) => selectProject(state)?.input;
export const selectInputImageId = (state: RootState) => selectProjectInput(state)?.user_asset?.asset_id;
export const selectUserMaskId = (state: RootState) => selectProjectInput(state)?.mask_asset?.asset_id;
export const selectProjectMaskSource = (state: RootState) => selectProjectInput(state)?.mask_source;
/**
 * Lists, unlike the single values above, never come out undefined: the filters, length checks and
 * groupings below rely on getting an array.
 */
export const selectProjectOutputs = (state: RootState): ProjectOutput[] =>
  selectProject(state)?.outputs ?? none;
export const selectLabeledObjects = (state: RootState): LabeledObject[] =>
  selectProject(state)?.labeled_objects ?? none;
export const selectCustomStyles = (state: RootState): Style[] => selectProject(state)?.customStyles ?? none;
export const selectCustomTones = (state: RootState): ColorTone[] => selectProject(state)?.customTones ?? none;
export const selectEnableUpscaledRenovationForProject = (state: RootState) =>
  selectProject(state)?.configuration?.enable_upscaled_renovation;
/**
 * Also true while no project is open, because the list of outputs is empty then as well.
 */
export const selectIsFirstRenovation = (state: RootState) => selectProjectOutputs(state).length === 0;
export const selectResultsAvailable = (state: RootState) => selectProjectOutputs(state).length > 0;
export const selectIsExteriorRenovation = (state: RootState) => isExterior(selectBubbleRenovationType(state));

/**
 * Without an uploaded picture the missing id itself is returned and no address is built, so
 * callers must be ready for a result that is not an address.
 */
export function selectProjectInputImage(state: RootState) {
  const imageId = selectInputImageId(state);
  return imageId && imageUrl(imageId, "public");
}

export function selectBubbleImageAspectRatio(state: RootState) {
  const input = selectProjectInput(state);
  // The sizes are converted before dividing, for example 1024 by 768 gives about 1.33. A result of
  // 0 means that there is no project input yet, so check for it before dividing by the ratio.
  return input ? Number(input.formatted_width) / Number(input.formatted_height) : 0;
}

/**
 * Builds one selector per side. The chain uses || and not ??, so an empty or zero size is passed
 * over too: first this workspace's project is asked, then the other workspace's, and at last 1 is
 * taken, which can still be divided by.
 */
const formattedSize = (side: "formatted_width" | "formatted_height") => (state: RootState) =>
  Number(selectProjectInput(state)?.[side] || state.workspace.project?.input?.[side] || 1);

export const selectFormattedImageWidth = formattedSize("formatted_width");
export const selectFormattedImageHeight = formattedSize("formatted_height");

// The outputs

export const selectProjectOutputsWithExtras = ({ bubble }: RootState): ProjectOutputWithExtras[] =>
  bubble.projectOutputsWithExtras ?? none;

/**
 * One entry is enough, whether it is a renovation without an output yet or an existing output that
 * is being upscaled.
 */
export const selectBubbleLoading = (state: RootState) =>
  selectProjectOutputsWithExtras(state).some((entry) => entry.loading);

/** Upscaled outputs first, then by age. */
const byRank = (one: ProjectOutput, other: ProjectOutput) =>
  Number(other.is_upscaled) - Number(one.is_upscaled) ||
  Date.parse(one.created_at) - Date.parse(other.created_at);

/** Renovations in flight keep their places; the outputs are put in order around them. */
export const selectProjectOutputsWithExtrasOrdered = createSelector(
  selectProjectOutputsWithExtras,
  (entries) => {
    // Only entries with a dated output can be ranked. The type guard also lets the sort below read
    // the output without further checks.
    const isDated = (
      entry: ProjectOutputWithExtras,
    ): entry is ProjectOutputWithExtras & { output: ProjectOutput } => Boolean(entry.output?.created_at);
    // The filter has already made a new array, so sorting in place does not touch the list held in
    // the store.
    const ordered = entries.filter(isDated).sort((one, other) => byRank(one.output, other.output));
    // Each dated place takes the next entry in rank, and the others stay where they are. With A
    // from 15:00, a render in flight and B from 13:00, none upscaled, the result is B, the render,
    // A. There are as many ranked entries as dated places, so the fallback only satisfies the
    // types.
    return entries.map((entry) => (isDated(entry) ? (ordered.shift() ?? entry) : entry));
  },
);

/**
 * Filtering copies the list before the sort, which keeps the project's own order intact. While no
 * group is selected, just outputs without a transformation_id would match.
 */
export const selectProjectOutputsByGroup = createSelector(
  [selectProjectOutputs, selectSelectedRenovationGroupId],
  (outputs, groupId) => outputs.filter((output) => output.transformation_id === groupId).sort(byRank),
);

/**
 * Memoized because it builds a new object on each run; it is recomputed only when the project's
 * outputs are another array.
 */
export const selectWorkspaceOutputImagesGrouped = createSelector(selectProjectOutputs, (outputs) => {
  const groups: Record<string, ProjectOutput[]> = {};
  // The first output of a group creates its list, and later ones are appended, so each list keeps
  // the order of the project's outputs.
  for (const output of outputs) (groups[output.transformation_id] ??= []).push(output);
  return groups;
});

// The styles

export const selectInteriorStyles = ({ bubble }: RootState) => bubble.styles.allStyles;
export const selectExteriorStyles = ({ bubble }: RootState) => bubble.styles.exteriorStyles;
export const selectBubbleStyleGroups = ({ bubble }: RootState) => bubble.styles.styleGroups;
export const selectExteriorStyleGroups = ({ bubble }: RootState) => bubble.styles.exteriorStyleGroups;
export const selectDynamicStyleSections = ({ bubble }: RootState) => bubble.styles.dynamicStyleSections;
export const selectHomeSwimlaneStyles = ({ bubble }: RootState) => bubble.styles.homeSwimlaneStyles;

/**
 * Both catalogues are handed over and the open project's mode decides between them. Either can be
 * undefined before the styles have been fetched.
 */
const selectStylesOfMode = (state: RootState) =>
  catalogueByMode(selectBubbleRenovationType(state), {
    interior: selectInteriorStyles(state),
    exterior: selectExteriorStyles(state),
  });

/**
 * The list is derived again only when the catalogue picked for the mode is a different reference,
 * so unrelated store changes do not produce a new list.
 */
export const selectStylesForWorkspace = createSelector(selectStylesOfMode, offeredStyles);

export const selectStyleGroupsForBubble = (state: RootState) =>
  catalogueByMode(selectBubbleRenovationType(state), {
    interior: selectBubbleStyleGroups(state),
    exterior: selectExteriorStyleGroups(state),
  });

/**
 * Joins the sections with the home styles, and is memoized so that the lookup below can call it on
 * every read without repeating that work.
 */
export const selectPopulatedDynamicStyleSections = createSelector(
  [selectDynamicStyleSections, selectHomeSwimlaneStyles],
  populateSections,
);

/** The section of styles that the project was started from. */
export const selectBubbleCollectionStyleSection = (state: RootState) => {
  // The project input stores just the section's id, so the section is looked up in the populated
  // list; the result is undefined when no section has that id.
  const sectionId = selectProjectInput(state)?.style_section;
  return selectPopulatedDynamicStyleSections(state).find((section) => section.id === sectionId);
};
