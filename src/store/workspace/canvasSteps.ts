// Undo and redo on the canvas: steps through the pictures that it has shown. What was typed, chosen and marked goes along.
import type { PayloadAction } from "@reduxjs/toolkit";
import type { CanvasWish, WorkspaceState } from "./workspaceState";

const originalOf = ({ project }: WorkspaceState) => project?.input.user_asset?.asset_id;

export function wishOf({ tellOlvoInputText, promptSentAs, markedArea, options }: WorkspaceState): CanvasWish {
  const { styleId, customStyleId, customStyle, selectedMaterials } = options;
  const choice = { styleId, customStyleId, customStyle, selectedMaterials };
  return { prompt: tellOlvoInputText, sentAs: promptSentAs, area: markedArea, choice };
}

function takeUp(state: WorkspaceState, { prompt, sentAs, area, choice }: CanvasWish) {
  state.tellOlvoInputText = prompt;
  state.promptSentAs = sentAs;
  state.markedArea = area;
  Object.assign(state.options, choice);
}

function show(state: WorkspaceState, imageId: string | undefined) {
  state.options.renovationGridCurrentOutput = imageId === originalOf(state) ? undefined : imageId;
}

/** A picture comes to the canvas, made of this wish or only picked. The newest is there already. */
export function addStep({ stack }: WorkspaceState, imageId: string, made?: CanvasWish) {
  if (stack.undo.at(-1)?.imageId === imageId) return false;
  stack.undo.push({ imageId, made });
  return true;
}

/** The newest words that have no picture yet: those in the field, or those that a step has put aside. */
export function openWish(state: WorkspaceState): CanvasWish | undefined {
  const { stack, operation } = state;
  const aside = [...stack.undo, ...stack.redo].flatMap(({ left }) => left ?? []);
  return [...aside, wishOf(state)]
    .map((wish) => (wish.sentAs ? operation.asked[wish.sentAs] : wish))
    .findLast((wish) => wish?.prompt);
}

export const stepReducers = {
  pushWorkspaceUndoStack(state: WorkspaceState, { payload }: PayloadAction<string>) {
    if (addStep(state, payload)) state.stack.redo = [];
  },
  /** The user picks what the canvas shows: a result, or with none the original. What was undone stays there to redo. */
  pickShownPicture(state: WorkspaceState, { payload }: PayloadAction<string | undefined>) {
    const original = originalOf(state);
    const imageId = payload ?? original;
    if (!imageId || imageId === (state.options.renovationGridCurrentOutput ?? original)) return;
    addStep(state, imageId);
    show(state, imageId);
  },
  onWorkspaceUndo(state: WorkspaceState) {
    const { undo, redo } = state.stack;
    const step = undo.pop();
    show(state, undo.at(-1)?.imageId);
    if (!step) return;
    const { made, left = made } = step;
    redo.push(made ? { ...step, left: wishOf(state) } : step);
    if (left) takeUp(state, left);
  },
  onWorkspaceRedo(state: WorkspaceState) {
    const { undo, redo } = state.stack;
    const step = redo.pop();
    if (!step) return;
    show(state, step.imageId);
    const wish = wishOf(state);
    // Where nothing stands, undo brings what the picture was made of.
    undo.push({ ...step, left: step.made && (wish.prompt || wish.area) ? wish : undefined });
    if (step.left) takeUp(state, step.left);
  },
};
