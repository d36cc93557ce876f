/*
 * Keeps the list of boards, the selected board and asset, and the suggested names in step with the
 * board thunks. Deletions change the list while they are pending, and a refusal puts the item back
 * from the thunk's own argument. Answers that can arrive late are checked against the request or
 * asset that is current. Thunks that answer with a whole board share their handling in the
 * matchers.
 */
import {
  createSlice,
  isAnyOf,
  isFulfilled,
  isPending,
  isRejected,
  type PayloadAction,
} from "@reduxjs/toolkit";
import type { Board } from "@/core/api/boardTypes";
import { accountChanged } from "../session/sessionActions";
import { initialBoardState, type BoardSource, type BoardState } from "./boardState";
import {
  createBoardAsyncThunk,
  createPinAsyncThunk,
  deleteBoardAsyncThunk,
  deletePinAsyncThunk,
  getBoardAsyncThunk,
  getBoardsAsyncThunk,
  getBoardSuggestions,
  removeBoardMemberAsyncThunk,
  updateBoardAsyncThunk,
} from "./boardThunks";

/**
 * The payload of each is a full board, which the matchers swap into the list by its id.
 */
const answeredWithBoard = [
  createBoardAsyncThunk,
  createPinAsyncThunk,
  getBoardAsyncThunk,
  updateBoardAsyncThunk,
  removeBoardMemberAsyncThunk,
] as const;

const boardOf = ({ boards }: BoardState, boardId: string) =>
  boards.find(({ board_id }) => board_id === boardId);

/**
 * Does nothing if the board is present, so a reload that has already brought it causes no
 * duplicate. Otherwise it goes to the end.
 */
function putBoard(state: BoardState, board: Board) {
  if (!boardOf(state, board.board_id)) state.boards.push(board);
}

export const boardSlice = createSlice({
  name: "board",
  initialState: initialBoardState,
  reducers: {
    setSource: (state, { payload }: PayloadAction<BoardSource>) => {
      state.source = payload;
    },
    // The id is not checked against the list, so a board may be selected before it has loaded.
    setSelectedBoardId: (state, { payload }: PayloadAction<string>) => {
      state.selectedBoardId = payload;
    },
    setSelectedAssetId: (state, { payload }: PayloadAction<string>) => {
      state.selectedAssetId = payload;
    },
    setInviteBoardId: (state, { payload }: PayloadAction<string>) => {
      state.invite = { boardId: payload };
    },
  },
  // For one action the cases run before the matchers: a created board is first added by
  // `putBoard`, then the matcher finds it by id and ends the loading. The builder also demands
  // this order of calls.
  extraReducers: (builder) => {
    builder
      .addCase(accountChanged, () => initialBoardState)
      // The list stays while it is loaded again: an open board and the marks of "Save to" are drawn from it.
      .addCase(getBoardsAsyncThunk.pending, (state, { meta }) => {
        // The latest request wins. If A is followed by B, A's answer no longer matches and is
        // ignored, and B's answer ends the loading. An account change resets this id too, so a
        // list still on its way for the former account is dropped.
        state.listRequestId = meta.requestId;
        state.loading = true;
      })
      .addCase(getBoardsAsyncThunk.rejected, (state, { meta }) => {
        if (meta.requestId !== state.listRequestId) return;
        // The boards loaded earlier stay, so a failed reload does not close an open board.
        state.loadFailed = true;
        state.loading = false;
      })
      .addCase(getBoardsAsyncThunk.fulfilled, (state, { payload, meta }) => {
        if (meta.requestId !== state.listRequestId) return;
        state.boards = payload;
        state.loadFailed = false;
        state.loading = false;
      })
      .addCase(createBoardAsyncThunk.fulfilled, (state, { payload }) => putBoard(state, payload))
      .addCase(deleteBoardAsyncThunk.rejected, (state, { meta }) => putBoard(state, meta.arg))
      .addCase(deletePinAsyncThunk.pending, (state, { meta: { arg } }) => {
        const board = boardOf(state, arg.boardId);
        // Without a pin in the argument nothing matches, and all pins stay.
        if (board) board.pins = board.pins?.filter(({ pin_id }) => pin_id !== arg.pin?.pin_id);
      })
      .addCase(deletePinAsyncThunk.rejected, (state, { meta: { arg } }) => {
        const pins = boardOf(state, arg.boardId)?.pins;
        // The check avoids a duplicate when a reload has returned the pin in the meantime.
        if (arg.pin && !pins?.some(({ pin_id }) => pin_id === arg.pin?.pin_id)) pins?.push(arg.pin);
      })
      .addCase(getBoardSuggestions.pending, (state) => {
        // Emptied at once, so the names for the former asset do not show beside the new one.
        state.suggestedNames = [];
      })
      .addCase(getBoardSuggestions.fulfilled, (state, { payload, meta }) => {
        // If A is selected and then B, a late answer for A carries the wrong id and is dropped.
        if (meta.arg.imageId === state.selectedAssetId) state.suggestedNames = payload;
      })
      // Once more at the end: a list that was on its way may have brought the board back.
      .addMatcher(
        isAnyOf(deleteBoardAsyncThunk.pending, deleteBoardAsyncThunk.fulfilled),
        (state, { meta }) => {
          state.boards = state.boards.filter(({ board_id }) => board_id !== meta.arg.board_id);
        },
      )
      .addMatcher(isFulfilled(...answeredWithBoard), (state, { payload }) => {
        // Replaces in place and keeps the order; a board that is not in the list is not added
        // here.
        state.boards = state.boards.map((board) => (board.board_id === payload.board_id ? payload : board));
        state.loading = false;
      })
      .addMatcher(isPending(...answeredWithBoard), (state) => {
        state.loading = true;
      })
      .addMatcher(isRejected(...answeredWithBoard), (state) => {
        state.loading = false;
      });
  },
});

export const { setSource, setSelectedBoardId, setSelectedAssetId, setInviteBoardId } = boardSlice.actions;
