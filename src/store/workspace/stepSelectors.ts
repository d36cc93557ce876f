// What the project-creation steps have picked so far.
import { createSelector } from "@reduxjs/toolkit";
import type { RenovationType } from "@/core/api/projectTypes";
import { mobileAppStrings } from "@/core/strings";
import { imageUrl } from "@/core/utils/imageUrl";
import type { RootState } from "../rootState";
import { catalogueByMode } from "./catalogueByMode";

/** The modes that carry a label. */
export const RENOVATION_TYPES: { id: RenovationType; name: string }[] = [
  { id: "renovate", name: "Renovate" },
  { id: "virtualStaging", name: "Stage" },
  { id: "renovateWithMask", name: "Renovate with Mask" },
];

/**
 * Undefined until a mode is picked, so the selectors below that build on it all have to do without
 * one.
 */
export const selectStepsRenovationType = ({ workspace }: RootState) => workspace.steps.renovationType;
export const selectUserAssetIdFromSteps = ({ workspace }: RootState) => workspace.steps.assetId;
export const selectDeviceAssetFromSteps = ({ workspace }: RootState) => workspace.steps.asset;
export const selectRoomFromSteps = ({ workspace }: RootState) => workspace.steps.roomId;

/** The picture to show and upload: one the user uploaded before, else the device's. */
export const selectAssetFromSteps = createSelector(
  [selectUserAssetIdFromSteps, selectDeviceAssetFromSteps, ({ session }: RootState) => session.userAssets],
  (id, deviceAsset, userAssets) => {
    const isPicked = (asset: { id: string }) => asset.id === id;
    // The user's uploads are searched first, then the pictures of recent renovations. Without an
    // id neither list is read, and a list that is not loaded counts as one without a match.
    const stored = id
      ? (userAssets.assets?.find(isPicked) ?? userAssets.recentRenovationAssets?.find(isPicked))
      : undefined;
    // An id that neither list holds also ends here, so the device's picture, or undefined, stands
    // in for it.
    if (!stored) return deviceAsset;
    // The match goes by id but the address is built from asset_id. This object is new on each run,
    // and the memoizing of createSelector keeps its reference the same until an input changes.
    return { uri: imageUrl(stored.asset_id, "public"), width: stored.width, height: stored.height };
  },
);

/**
 * False as well while no mode is picked.
 */
export const selectIsStepsRenovateWithMask = (state: RootState) => {
  const mode = selectStepsRenovationType(state);
  return mode === "renovateWithMask" || mode === "renovateExteriorWithMask";
};

export const selectSpaceTypesForSteps = ({ workspace: { steps, rooms, exteriorTypes } }: RootState) =>
  catalogueByMode(steps.renovationType, { interior: rooms, exterior: exteriorTypes });

/**
 * Undefined when the mode has no catalogue, when it is not loaded, or when the picked room belongs
 * to another mode's catalogue.
 */
export const selectSpaceTypeForSteps = (state: RootState) =>
  selectSpaceTypesForSteps(state)?.find((space) => space.id === selectRoomFromSteps(state));

/**
 * Modes outside RENOVATION_TYPES get an empty label: "virtualStaging" gives "Stage",
 * "renovateExterior" gives "".
 */
export const selectStepsLabel = (state: RootState) =>
  RENOVATION_TYPES.find((mode) => mode.id === selectStepsRenovationType(state))?.name ?? "";

const texts = mobileAppStrings.projectWizard;

/** Title and description of the step that asks for the kind of space. */
const spaceStepTexts: { [mode in RenovationType]?: [title: string, subtitle: string] } = {
  renovate: [texts.renovationTitle, texts.renovationLongDesctipion],
  renovateWithMask: [texts.renovateWithMaskTitle, texts.renovateWithMaskLongDesctipion],
  renovateExterior: [texts.exteriorTitle, texts.exteriorLongDesctipion],
  renovateExteriorWithMask: [texts.exteriorWithMaskTitle, texts.exteriorWithMaskLongDesctipion],
  virtualStaging: [texts.stagingTitle, texts.stagingLongDesctipion],
  renovateSketch: [
    texts.renovateSketchTitle,
    "Start drawing your sketch below or upload a picutre and we will convert it to a sketch for you.",
  ],
};

const spaceStepText = (state: RootState) => {
  const mode = selectStepsRenovationType(state);
  // A missing mode and a mode without an entry both give a pair of empty strings, so the two
  // selectors below can index the result without a check.
  return (mode && spaceStepTexts[mode]) ?? ["", ""];
};

export const selectSpaceSelectorTitle = (state: RootState) => spaceStepText(state)[0];
export const selectSpaceSelectorSubtitle = (state: RootState) => spaceStepText(state)[1];
