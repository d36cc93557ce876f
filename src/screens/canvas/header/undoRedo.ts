// Steps through the results that were shown. The prompt goes along: it holds the instruction of the result that is
// stepped over, ready to be changed and sent again.
import type { AppDispatch, RootState } from "@/store/rootState";
import {
  selectWorkspaceProjectOutputs,
  selectWorkspaceRedoStack,
  selectWorkspaceUndoStack,
} from "@/store/workspace/projectSelectors";
import { onWorkspaceRedo, onWorkspaceUndo, setTellOlvoInputText } from "@/store/workspace/workspaceActions";
import { selectHasImageStyle, selectPrompt } from "@/store/workspace/workspaceOptionSelectors";

const guidanceOf = (state: RootState, imageId: string | undefined) =>
  selectWorkspaceProjectOutputs(state).find(({ asset }) => asset.asset_id === imageId)?.user_guidance;

type Step = (dispatch: AppDispatch, getState: () => RootState) => void;

/** Beside an inspiration image stands no prompt, and what was typed before it waits. */
const recall =
  (prompt: string): Step =>
  (dispatch, getState) => {
    if (!selectHasImageStyle(getState())) dispatch(setTellOlvoInputText(prompt));
  };

export const undoWithPrompt = (): Step => (dispatch, getState) => {
  const state = getState();
  const guidance = guidanceOf(state, selectWorkspaceUndoStack(state).at(-1));
  if (guidance) dispatch(recall(guidance));
  dispatch(onWorkspaceUndo());
};

export const redoWithPrompt = (): Step => (dispatch, getState) => {
  const state = getState();
  const guidance = guidanceOf(state, selectWorkspaceRedoStack(state).at(-1)) ?? "";
  dispatch(recall(guidance === selectPrompt(state) ? "" : guidance));
  dispatch(onWorkspaceRedo());
};
