// The panel's colour painting, wall painting, colour finding and spot transform.
import type { PayloadAction } from "@reduxjs/toolkit";
import type { PaintColor } from "@/core/api/projectTypes";
import { extractBase64FromDataUrl } from "@/core/utils/dataUrl";
import {
  initialPanel,
  type PanelPaintColor,
  type PanelTransform,
  type TransformStep,
  type WallPaintStep,
} from "./panelState";
import type { WorkspaceState } from "./workspaceState";

/**
 * Makes a reducer that stores its payload in one field. The field's name also fixes the payload's
 * type, so a setter cannot be given another field's kind of value.
 */
const storePaint =
  <Field extends keyof PanelPaintColor>(field: Field) =>
  ({ panel }: WorkspaceState, { payload }: PayloadAction<PanelPaintColor[Field]>) => {
    panel.paintColor[field] = payload;
  };

/**
 * The same for the spot transform's part of the panel.
 */
const storeTransform =
  <Field extends keyof PanelTransform>(field: Field) =>
  ({ panel }: WorkspaceState, { payload }: PayloadAction<PanelTransform[Field]>) => {
    panel.transform[field] = payload;
  };

export const paintReducers = {
  /** The latest strokes are then painted again in this colour. */
  setPanelPaintSelectedColorId: storePaint("selectedColorId"),
  setPanelPaintSelectedGroupId(
    { panel }: WorkspaceState,
    { payload }: PayloadAction<PanelPaintColor["selectedGroupId"]>,
  ) {
    panel.paintColor.selectedGroupId = payload;
    // The index counts within one group. Kept from the former group, an index of 3 would point
    // past the end of a new group with two subgroups.
    panel.paintColor.selectedSubGroupIndex = 0;
  },
  setPaintSubGroupIndex: storePaint("selectedSubGroupIndex"),
  setPaintEraseEnabled: storePaint("eraseEnabled"),
  setPaintAreaSize: storePaint("paintAreaSize"),
  setPaintSelectedAction: storePaint("selectedAction"),
  setPanelColorView: storePaint("selectedView"),
  setPanelHouseColorToneId: storePaint("selectedColorToneId"),

  undoPanelPaintHistory({ panel }: WorkspaceState) {
    const { selectedToolId, paintColor, paintWalls } = panel;
    // The house and cabinet tools have their strokes in one history, and every other tool undoes
    // in the wall history. Undoing an empty history changes nothing.
    if (selectedToolId !== "paintExterior" && selectedToolId !== "paintCabinets") {
      paintWalls.paintHistory.pop();
      return;
    }
    paintColor.paintHistory.pop();
    // The size goes back to that of the last stroke left. After strokes of sizes 10 and 20, one
    // undo gives 10, and a second gives the initial size.
    paintColor.paintAreaSize =
      paintColor.paintHistory.at(-1)?.area_size ?? initialPanel.paintColor.paintAreaSize;
  },
  /** The editor's entries carry whole addresses; the history keeps the bare picture data. */
  pushPanelPaintHistory({ panel }: WorkspaceState, { payload }: PayloadAction<WallPaintStep>) {
    panel.paintWalls.paintHistory.push({ ...payload, image: extractBase64FromDataUrl(payload.image) });
  },
  // Empties both histories whichever tool is selected; the chosen colour and area size stay.
  resetPanelPaintHistory({ panel }: WorkspaceState) {
    panel.paintColor.paintHistory = [];
    panel.paintWalls.paintHistory = [];
  },
  setSelectedDominantColorId({ panel }: WorkspaceState, { payload }: PayloadAction<PaintColor["id"]>) {
    panel.findColors.selectedColorId = payload;
  },

  /** Steps that were undone give way to the new one. */
  pushTransformDrawingHistory(
    { panel: { transform } }: WorkspaceState,
    { payload }: PayloadAction<TransformStep>,
  ) {
    transform.selectedResultIndex = undefined;
    // With three steps and two of them undone, the active index is 0: the splice drops the steps
    // at 1 and 2 and puts the new one at 1. At index -1 the new step replaces the whole list.
    transform.drawingHistory.splice(transform.activeHistoryIndex + 1, Infinity, payload);
    transform.activeHistoryIndex = transform.drawingHistory.length - 1;
  },
  undoTransformDrawingHistory({ panel }: WorkspaceState) {
    // The undone step stays in the list for redo. The index is not clamped, so this expects an
    // active step, that is, an index of at least 0.
    panel.transform.activeHistoryIndex -= 1;
  },
  redoTransformDrawingHistory({ panel }: WorkspaceState) {
    // Expects an undone step after the active one, as the list's length is not checked here.
    panel.transform.activeHistoryIndex += 1;
  },
  setSelectedTranformationOption: storeTransform("selectedOption"),
  setTransformResults: storeTransform("results"),
  setTranformResultSelectedIndex: storeTransform("selectedResultIndex"),
  setTransformPropsCategoryId: storeTransform("selectedPropsCategoryId"),
  setTransformPropsId: storeTransform("selectedPropsId"),
};
