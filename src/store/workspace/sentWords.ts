// The words and the area that a render has taken along. While it may give no picture they are there again, and with its
// picture they go for good. What the user has written since stays.
import { addStep } from "./canvasSteps";
import { writePrompt } from "./choiceReducers";
import { plain } from "./plain";
import type { CanvasWish, WorkspaceState } from "./workspaceState";

export function giveBack(state: WorkspaceState, requestId: string) {
  const wish = state.operation.asked[requestId];
  if (!wish || state.promptSentAs !== requestId || state.tellOlvoInputText) return;
  writePrompt(state, wish.prompt, wish.choice.selectedMaterials?.[0]);
  state.promptSentAs = requestId;
  state.markedArea ??= wish.area;
}

/** After a failure, the words are like any that were typed. */
export function endRender(state: WorkspaceState, requestId: string, hasPicture: boolean) {
  const wish = state.operation.asked[requestId];
  if (!hasPicture) giveBack(state, requestId);
  else if (wish && state.promptSentAs === requestId) {
    if (state.tellOlvoInputText.trim() === wish.prompt) writePrompt(state, "");
    if (plain(state.markedArea) === plain(wish.area)) state.markedArea = undefined;
  }
  if (state.promptSentAs === requestId) state.promptSentAs = undefined;
  delete state.operation.asked[requestId];
}

/** A new picture takes the canvas, but not from one on which an area is marked: that stays, and the new one is listed. */
export function showResult(state: WorkspaceState, imageId: string, made?: CanvasWish) {
  if (state.markedArea) return;
  addStep(state, imageId, made);
  state.options.renovationGridCurrentOutput = imageId;
}
