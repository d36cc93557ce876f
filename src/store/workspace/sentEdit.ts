// The last edit that was sent. Its words and its area leave the canvas with it, and come back when it gives no picture.
import { readsAlike } from "@/core/utils/mentions";
import { writePrompt } from "./choiceReducers";
import type { WorkspaceState } from "./workspaceState";

/** The service has taken the edit, or its picture is there. What the user has changed since stays. */
export function letSentGo(state: WorkspaceState, requestId: string) {
  const { sent, tellOlvoInputText, markedArea } = state;
  if (
    sent?.requestId !== requestId ||
    markedArea?.selectionMode ||
    !readsAlike(tellOlvoInputText, sent.prompt) ||
    markedArea?.currentMaskUri !== sent.area?.currentMaskUri
  )
    return;
  writePrompt(state, "");
  state.markedArea = undefined;
}

/** Words and area belong together: where either stands by now, the others are under "Recently Used". */
export function giveSentBack(state: WorkspaceState, requestId: string) {
  const { sent, tellOlvoInputText, markedArea } = state;
  if (sent?.requestId !== requestId || tellOlvoInputText || markedArea) return;
  writePrompt(state, sent.prompt);
  state.markedArea = sent.area;
}

/** A new picture takes the canvas, but not from one on which an area is marked: that stays, and the new one is listed. */
export function showArrived(state: WorkspaceState, requestId: string, imageId: string) {
  if (state.sent?.requestId === requestId) state.sent.imageId = imageId;
  if (state.markedArea) return;
  if (state.stack.undo.at(-1) !== imageId) state.stack.undo.push(imageId);
  state.options.renovationGridCurrentOutput = imageId;
}
