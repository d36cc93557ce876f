/*
 * Reads the board state for the screens. The member selectors build on the current board, so they
 * follow the selected id and each reload of the list.
 */
import type { RootState } from "../rootState";

export const selectBoards = (state: RootState) => state.board.boards;
export const selectBoardLoading = (state: RootState) => state.board.loading;
export const selectBoardsLoadFailed = (state: RootState) => Boolean(state.board.loadFailed);
export const selectInviteBoardId = (state: RootState) => state.board.invite?.boardId ?? "";
export const selectSuggestedNames = (state: RootState) => state.board.suggestedNames;
export const selectSelectedAssetId = (state: RootState) => state.board.selectedAssetId ?? "";

/**
 * Undefined while nothing is selected, and also when the selected id is not in the list.
 */
export const selectCurrentBoard = ({ board }: RootState) =>
  board.boards.find(({ board_id }) => board_id === board.selectedBoardId);

/**
 * One shared array keeps the result identical between calls; a new one each time would make
 * subscribed components render again.
 */
const nobody: never[] = [];
export const selectBoardMembers = (state: RootState) => selectCurrentBoard(state)?.members ?? nobody;

export const selectCurrentUserBoardMember = (state: RootState) =>
  selectBoardMembers(state).find(({ user_id }) => user_id === state.session.user?.id);

/**
 * Also false without a current board or a membership in it.
 */
export const selectIsCurrentBoardOwner = (state: RootState) =>
  selectCurrentUserBoardMember(state)?.role === "owner";
