// What the user chooses for the next render, and for the next project before its picture is uploaded.
import type { PayloadAction } from "@reduxjs/toolkit";
import { isExterior } from "@/core/utils/isExterior";
import { storeIn } from "./storePayload";
import type { DeviceImage, WorkspaceState } from "./workspaceState";

/**
 * The state here is Redux Toolkit's draft, so assigning to it and pushing into its lists is how a
 * change is made.
 */
export const optionReducers = {
  // Both ids move together. Taking the custom style back with undefined also empties the style id,
  // so no ordinary style comes back into force.
  setWorkspaceCustomStyleId({ options }: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    options.customStyleId = payload;
    options.styleId = payload ?? "";
  },
  // An exterior project stores the tone in both fields. For other types the exterior tone keeps
  // its last value. A custom style gives way to the chosen tone in either case.
  setWorkspaceColorToneId({ options, renovationType }: WorkspaceState, { payload }: PayloadAction<string>) {
    if (isExterior(renovationType)) options.exteriorColorToneId = payload;
    options.colorToneId = payload;
    options.customStyle = undefined;
  },
  setCustomGuidance: storeIn("options", "customGuidance"),
  setWorkspaceCustomInputVisibility({ options }: WorkspaceState, { payload }: PayloadAction<boolean>) {
    options.customInput.visible = payload;
  },
  setWorkspaceCustomInputValue({ options }: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    options.customInput.value = payload;
  },
  addMaskLabelId({ options }: WorkspaceState, { payload }: PayloadAction<string>) {
    options.maskLabelIds.push(payload);
  },
  // Takes out each entry with this id, so a label that was added twice is gone after one call.
  removeMaskLabelId({ options }: WorkspaceState, { payload }: PayloadAction<string>) {
    options.maskLabelIds = options.maskLabelIds.filter((id) => id !== payload);
  },
  /** With `clearAllMasks` the project's stored mask is deleted too. */
  clearMaskLabelIds(
    { options }: WorkspaceState,
    _action: PayloadAction<{ clearAllMasks?: boolean } | undefined>,
  ) {
    // Only the chosen ids are emptied here; the payload is not read by this reducer.
    options.maskLabelIds = [];
  },
  setRenovationGridCurrentOutput: storeIn("options", "renovationGridCurrentOutput"),

  setWorkspaceStepsType: storeIn("steps", "renovationType"),
  setWorkspaceStepsAsset: {
    // The upload reads the file: the photo's content and its EXIF record have no place in an action.
    prepare: (picked: DeviceImage | undefined) => ({
      payload: picked && {
        uri: picked.uri,
        width: picked.width,
        height: picked.height,
        mimeType: picked.mimeType,
        fileName: picked.fileName,
      },
    }),
    // A picked file and an asset id exclude each other: storing either one clears the other, even
    // when the new value is undefined.
    reducer({ steps }: WorkspaceState, { payload }: PayloadAction<DeviceImage | undefined>) {
      steps.asset = payload;
      steps.assetId = undefined;
    },
  },
  setWorkspaceUserAssetId({ steps }: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    steps.assetId = payload;
    steps.asset = undefined;
  },
  setWorkspaceStepsRoomId: storeIn("steps", "roomId"),
};
