// The tool panel's pictures, choices and object removals. Its paint and transform tools are in `paintReducers.ts`.
import type { PayloadAction } from "@reduxjs/toolkit";
import type { RemovedObject } from "@/core/api/panelToolsApi";
import type { ToolId } from "@/core/api/projectTypes";
import { initialPanel, type PanelTempAsset, type WorkspacePanel } from "./panelState";
import { storeIn } from "./storePayload";
import type { WorkspaceState } from "./workspaceState";

/** A change that stores its payload in one field of the panel. */
const store = <Field extends keyof WorkspacePanel>(field: Field) => storeIn("panel", field);

const isUpscaler = (toolId?: ToolId) => toolId === "clarityUpscaler" || toolId === "highResolution";

export const panelReducers = {
  setPanelType: store("panelType"),
  setPanelTempBeforeImageId: store("tempBeforeImageId"),
  setPanelAfterImageId: store("afterImageId"),
  /** False also cancels the running style request. */
  setPanelImageProcessing: store("imageProcessing"),
  setPanelSelectedStyleId: store("selectedStyleId"),
  setSelectedPanelSubOptionId: store("selectedSubOptionId"),
  clearPanelState(state: WorkspaceState) {
    // The same initial object serves each reset. That works because Redux Toolkit hands reducers a
    // draft and copies on write, so later changes never reach `initialPanel` itself.
    state.panel = initialPanel;
  },
  setPanelImageDimensions(
    { panel }: WorkspaceState,
    { payload }: PayloadAction<{ width: number; height: number }>,
  ) {
    panel.imageWidth = payload.width;
    panel.imageHeight = payload.height;
  },
  setPanelTempAsset({ panel }: WorkspaceState, { payload }: PayloadAction<PanelTempAsset | undefined>) {
    panel.tempAsset = payload;
    // A high resolution result belongs to the picture it was made from, so a new picture discards
    // it, as does a new before image below.
    panel.highRes = initialPanel.highRes;
  },
  setPanelBeforeImageId({ panel }: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    panel.beforeImageId = payload;
    panel.highRes = initialPanel.highRes;
  },
  setPanelCustomInputVisibility({ panel }: WorkspaceState, { payload }: PayloadAction<boolean>) {
    panel.customInput.visible = payload;
  },
  setPanelCustomBase64Mask({ panel }: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    // Replaces the whole mask, including `maskId`. Otherwise a new drawing would stand beside the
    // id of the one before.
    panel.customMask = { base64: payload };
  },

  /** In a connected panel, the last result becomes the next tool's before image. */
  setPanelSelectedToolId({ panel }: WorkspaceState, { payload: toolId }: PayloadAction<ToolId | undefined>) {
    panel.selectedToolId = toolId;
    if (isUpscaler(toolId)) panel.highRes = initialPanel.highRes;
    // Choosing no tool discards strokes and removals but leaves the images as they are;
    // `cancelPanelTool` is what restores the pair.
    if (!toolId) {
      panel.paintColor = initialPanel.paintColor;
      panel.removeObjects = initialPanel.removeObjects;
    } else if (panel.panelType === "workspace-connected" && panel.afterImageId) {
      // The order matters, as each line overwrites what the one before it read. The pair A, B
      // becomes before B with A kept aside and no after image. If that tool then yields C, the
      // next choice keeps B aside and starts from C. Without an after image nothing moves.
      panel.tempBeforeImageId = panel.beforeImageId;
      panel.beforeImageId = panel.afterImageId;
      panel.afterImageId = undefined;
    }
  },
  /** Gives back the pair of images from before the tool was chosen. Cancelling again changes nothing. */
  cancelPanelTool({ panel }: WorkspaceState) {
    panel.selectedToolId = undefined;
    panel.removeObjects = initialPanel.removeObjects;
    panel.generationsHistory = {};
    panel.highRes = initialPanel.highRes;
    // Nothing was kept aside, so the before image is still the right one and only the result goes.
    if (!panel.tempBeforeImageId) {
      panel.afterImageId = undefined;
    } else if (panel.beforeImageId !== panel.tempBeforeImageId) {
      // The current before image was the earlier result, so it returns to the after side before
      // its place is overwritten. The image kept aside is not cleared, and the comparison above
      // relies on that when cancel is pressed again.
      panel.afterImageId = panel.beforeImageId;
      panel.beforeImageId = panel.tempBeforeImageId;
    }
  },

  // Object removals are a list with a cursor; without a cursor the original picture shows.
  addActiveObjectRemovalList({ panel }: WorkspaceState, { payload }: PayloadAction<RemovedObject>) {
    const { removeObjects } = panel;
    // Without a cursor this gives 0, so the new removal replaces the whole list. With the cursor
    // on 0 of two removals it gives 1, and the second is cut off.
    const next = (removeObjects.currentIndex ?? -1) + 1;
    removeObjects.activeRemovalList.splice(next, Infinity, payload);
    removeObjects.currentIndex = next;
  },
  removeAssetFromObjectRemovalList({ panel }: WorkspaceState, { payload: removed }: PayloadAction<number>) {
    const { removeObjects } = panel;
    removeObjects.activeRemovalList.splice(removed, 1);
    const { currentIndex } = removeObjects;
    // A cursor in front of the deleted entry still points to the same removal. Otherwise it moves
    // down one: with three removals and the cursor on 2, deleting entry 0 gives 1, the same
    // picture. From 0 it falls back to the original.
    if (currentIndex === undefined || currentIndex < removed) return;
    removeObjects.currentIndex = currentIndex > 0 ? currentIndex - 1 : undefined;
  },
  setActiveObjectRemovalIndex({ panel }: WorkspaceState, { payload }: PayloadAction<number | undefined>) {
    panel.removeObjects.currentIndex = payload;
  },
  adjustActiveObjectRemovalIndex(
    { panel: { removeObjects } }: WorkspaceState,
    { payload }: PayloadAction<"increment" | "decrement">,
  ) {
    const { activeRemovalList, currentIndex } = removeObjects;
    if (payload === "decrement") {
      // Both 0 and undefined count as false here, so stepping back from the first removal, or from
      // the original, ends at the original.
      removeObjects.currentIndex = currentIndex ? currentIndex - 1 : undefined;
    } else if (currentIndex === undefined) {
      removeObjects.currentIndex = 0;
    } else if (currentIndex < activeRemovalList.length - 1) {
      removeObjects.currentIndex = currentIndex + 1;
    }
  },
  setRemoveObjectsLoading({ panel }: WorkspaceState, { payload }: PayloadAction<boolean>) {
    panel.removeObjects.loading = payload;
  },
};
