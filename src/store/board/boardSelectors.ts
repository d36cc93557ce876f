import type { RootState } from "../rootState";

export const selectBoards = (state: RootState) => state.board.boards;
export const selectBoardLoading = (state: RootState) => state.board.loading;
export const selectBoardsLoadFailed = (state: RootState) => Boolean(state.board.loadFailed);
export const selectInviteBoardId = (state: RootState) => state.board.invite?.boardId ?? "";
export const selectSuggestedNames = (state: RootState) => state.board.suggestedNames;
export const selectSelectedAssetId = (state: RootState) => state.board.selectedAssetId ?? "";
