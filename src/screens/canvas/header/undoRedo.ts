// Steps through the results that were shown. The prompt goes along: it holds the instruction of the result that is
// stepped over, ready to be changed and sent again.
import type { AppDispatch, RootState } from "@/store/rootState";
import {
  selectWorkspaceProjectOutputs,
  selectWorkspaceRedoStack,
  selectWorkspaceUndoStack,
} from "@/store/workspace/projectSelectors";
import { typedPartOf } from "@/store/workspace/renovationRequest";
import { onWorkspaceRedo, onWorkspaceUndo, setTellOlvoInputText } from "@/store/workspace/workspaceActions";
import { selectHasImageStyle, selectPrompt } from "@/store/workspace/workspaceOptionSelectors";

const promptOf = (state: RootState, imageId: string | undefined) =>
  typedPartOf(
    selectWorkspaceProjectOutputs(state).find(({ asset }) => asset.asset_id === imageId)?.user_guidance ?? "",
  );

type Step = (dispatch: AppDispatch, getState: () => RootState) => void;

/** Beside an inspiration image stands no prompt, and what was typed before it waits. */
const recall =
  (prompt: string): Step =>
  (dispatch, getState) => {
    if (!selectHasImageStyle(getState())) dispatch(setTellOlvoInputText(prompt));
  };

export const undoWithPrompt = (): Step => (dispatch, getState) => {
  const state = getState();
  const prompt = promptOf(state, selectWorkspaceUndoStack(state).at(-1));
  if (prompt) dispatch(recall(prompt));
  dispatch(onWorkspaceUndo());
};

export const redoWithPrompt = (): Step => (dispatch, getState) => {
  const state = getState();
  const prompt = promptOf(state, selectWorkspaceRedoStack(state).at(-1));
  dispatch(recall(prompt === selectPrompt(state) ? "" : prompt));
  dispatch(onWorkspaceRedo());
};
