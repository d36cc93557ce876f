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

type Step = (dispatch: AppDispatch, getState: () => RootState) => void;

const guidanceOf = ({ workspace }: RootState, imageId: string | undefined) =>
  workspace.project?.outputs.find(({ asset }) => asset.asset_id === imageId)?.user_guidance ?? "";

/** An area that came back with its words leaves with them. */
const replaceWords =
  (prompt: string, imageId: string | undefined): Step =>
  (dispatch, getState) => {
    const { tellOlvoInputText, markedArea, sent } = getState().workspace;
    const area = prompt && sent?.imageId === imageId ? sent?.area : undefined;
    dispatch(addPromptToHistory(tellOlvoInputText));
    dispatch(setTellOlvoInputText(prompt));
    if (area) dispatch(changeMarkedArea(area));
    else if (markedArea?.currentMaskUri === sent?.area?.currentMaskUri) dispatch(clearMarkedArea());
  };

export const undoResult = (): Step => (dispatch, getState) => {
  const imageId = getState().workspace.stack.undo.at(-1);
  const guidance = guidanceOf(getState(), imageId);
  // Without its area, the words of the last edit would go out for the whole room.
  if (guidance) dispatch(replaceWords(guidance, imageId));
  dispatch(onWorkspaceUndo());
};

export const redoResult = (): Step => (dispatch, getState) => {
  const { stack, tellOlvoInputText } = getState().workspace;
  const imageId = stack.redo.at(-1);
  const guidance = guidanceOf(getState(), imageId);
  dispatch(replaceWords(readsAlike(guidance, tellOlvoInputText) ? "" : guidance, imageId));
  dispatch(onWorkspaceRedo());
};

/** Before the last edit has its picture, only its words and its area come back. */
export const undoLastEdit = (): Step => (dispatch, getState) => {
  const { sent } = getState().workspace;
  if (!sent) return;
  dispatch(replaceWords(sent.prompt, sent.imageId));
  if (sent.imageId) dispatch(onWorkspaceUndo());
};

export const pickResult =
  (imageId: string): Step =>
  (dispatch) => {
    dispatch(pushWorkspaceUndoStack(imageId));
    dispatch(setRenovationGridCurrentOutput(imageId));
  };
