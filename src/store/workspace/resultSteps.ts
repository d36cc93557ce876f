// Undo and redo on the canvas: a result's words go along. Those that they replace are found under "Recently Used".
import { readsAlike } from "@/core/utils/mentions";
import type { AppDispatch, RootState } from "../rootState";
import {
  addPromptToHistory,
  changeMarkedArea,
  clearMarkedArea,
  onWorkspaceRedo,
  onWorkspaceUndo,
  pushWorkspaceUndoStack,
  setRenovationGridCurrentOutput,
  setTellOlvoInputText,
} from "./workspaceActions";
import type { SentEdit } from "./workspaceState";

type Step = (dispatch: AppDispatch, getState: () => RootState) => void;
type Wish = Pick<SentEdit, "prompt" | "area">;

const nothing: Wish = { prompt: "" };

/** The words that a picture was made from. An area is known of the last edit alone. */
function wishFor({ workspace: { project, sent } }: RootState, imageId: string | undefined): Wish {
  const prompt = project?.outputs.find(({ asset }) => asset.asset_id === imageId)?.user_guidance;
  return prompt ? { prompt, area: sent?.imageId === imageId ? sent?.area : undefined } : nothing;
}

/** An area that came back with its words leaves with them. */
const replaceWish =
  ({ prompt, area }: Wish): Step =>
  (dispatch, getState) => {
    const { tellOlvoInputText, markedArea, sent } = getState().workspace;
    dispatch(addPromptToHistory(tellOlvoInputText));
    dispatch(setTellOlvoInputText(prompt));
    if (area) dispatch(changeMarkedArea(area));
    else if (sent?.area && sent.area.currentMaskUri === markedArea?.currentMaskUri)
      dispatch(clearMarkedArea());
  };

export const undoResult = (): Step => (dispatch, getState) => {
  const wish = wishFor(getState(), getState().workspace.stack.undo.at(-1));
  // Without its area, the words of the last edit would go out for the whole room.
  if (wish.prompt) dispatch(replaceWish(wish));
  dispatch(onWorkspaceUndo());
};

export const redoResult = (): Step => (dispatch, getState) => {
  const { stack, tellOlvoInputText } = getState().workspace;
  const wish = wishFor(getState(), stack.redo.at(-1));
  dispatch(replaceWish(readsAlike(wish.prompt, tellOlvoInputText) ? nothing : wish));
  dispatch(onWorkspaceRedo());
};

/** Before the last edit has its picture, only its words and its area come back. */
export const undoLastEdit = (): Step => (dispatch, getState) => {
  const { sent } = getState().workspace;
  if (!sent) return;
  const wish = wishFor(getState(), sent.imageId);
  // The words for an area may have taken a chosen material along.
  dispatch(replaceWish(wish.area ? wish : sent));
  if (sent.imageId) dispatch(onWorkspaceUndo());
};

export const pickResult =
  (imageId: string): Step =>
  (dispatch) => {
    dispatch(pushWorkspaceUndoStack(imageId));
    dispatch(setRenovationGridCurrentOutput(imageId));
  };
