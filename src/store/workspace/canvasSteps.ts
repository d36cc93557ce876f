// Undo and redo on the canvas: steps through the pictures that it has shown. What was typed, chosen and marked goes along.
import type { PayloadAction } from "@reduxjs/toolkit";
import type { CanvasWish, WorkspaceState } from "./workspaceState";

const originalOf = ({ project }: WorkspaceState) => project?.input.user_asset?.asset_id;

export function wishOf({ tellOlvoInputText, markedArea, options }: WorkspaceState): CanvasWish {
  const { styleId, customStyleId, customStyle, selectedMaterials } = options;
  const choice = { styleId, customStyleId, customStyle, selectedMaterials };
  return { prompt: tellOlvoInputText, area: markedArea, choice };
}

function takeUp(state: WorkspaceState, { prompt, area, choice }: CanvasWish) {
  state.tellOlvoInputText = prompt;
  state.markedArea = area;
  Object.assign(state.options, choice);
}

function show(state: WorkspaceState, imageId: string | undefined) {
  state.options.renovationGridCurrentOutput = imageId === originalOf(state) ? undefined : imageId;
}

/** A picture comes to the canvas, made of this wish. The newest is there already. */
export function addStep({ stack }: WorkspaceState, imageId: string, wish: CanvasWish) {
  if (stack.undo.at(-1)?.imageId === imageId) return false;
  stack.undo.push({ imageId, wish });
  return true;
}

export const stepReducers = {
  pushWorkspaceUndoStack(state: WorkspaceState, { payload }: PayloadAction<string>) {
    if (addStep(state, payload, wishOf(state))) state.stack.redo = [];
  },
  /** The user picks what the canvas shows: a result, or with none the original. What was undone stays there to redo. */
  pickShownPicture(state: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    const original = originalOf(state);
    const imageId = payload ?? original;
    if (!imageId || imageId === (state.options.renovationGridCurrentOutput ?? original)) return;
    addStep(state, imageId, wishOf(state));
    show(state, imageId);
  },
  onWorkspaceUndo(state: WorkspaceState) {
    const { undo, redo } = state.stack;
    const step = undo.pop();
    show(state, undo.at(-1)?.imageId);
    if (!step) return;
    redo.push({ ...step, wish: wishOf(state) });
    takeUp(state, step.wish);
  },
  onWorkspaceRedo(state: WorkspaceState) {
    const { undo, redo } = state.stack;
    const step = redo.pop();
    if (!step) return;
    show(state, step.imageId);
    undo.push({ ...step, wish: wishOf(state) });
    takeUp(state, step.wish);
  },
};
