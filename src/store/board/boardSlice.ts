import { createSlice, isPending, isRejected, type PayloadAction } from "@reduxjs/toolkit";
import { accountChanged } from "../session/sessionActions";
import { initialBoardState, type BoardSource } from "./boardState";
import {
  createBoardAsyncThunk,
  createPinAsyncThunk,
  deletePinAsyncThunk,
  getBoardsAsyncThunk,
  getBoardSuggestions,
} from "./boardThunks";

export const boardSlice = createSlice({
  name: "board",
  initialState: initialBoardState,
  reducers: {
    resetState: () => initialBoardState,
    setSource: (state, { payload }: PayloadAction<BoardSource>) => {
      state.source = payload;
    },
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
  extraReducers: (builder) => {
    builder
      .addCase(accountChanged, () => initialBoardState)
      .addCase(getBoardsAsyncThunk.pending, (state) => {
        state.boards = [];
        state.loading = true;
        state.loadFailed = false;
      })
      .addCase(getBoardsAsyncThunk.rejected, (state) => {
        state.loadFailed = state.boards.length === 0;
      })
      .addCase(getBoardsAsyncThunk.fulfilled, (state, { payload }) => {
        state.boards = payload;
        state.loadFailed = false;
        state.loading = false;
      })
      .addCase(createBoardAsyncThunk.fulfilled, (state, { payload }) => {
        state.boards.push(payload);
        state.loading = false;
      })
      .addCase(createPinAsyncThunk.fulfilled, (state, { payload }) => {
        state.boards = state.boards.map((board) => (board.board_id === payload.board_id ? payload : board));
        state.loading = false;
      })
      .addCase(deletePinAsyncThunk.pending, (state, { meta: { arg } }) => {
        const board = state.boards.find(({ board_id }) => board_id === arg.boardId);
        if (board) board.pins = board.pins?.filter(({ pin_id }) => pin_id !== arg.pin?.pin_id);
      })
      .addCase(deletePinAsyncThunk.rejected, (state, { meta: { arg } }) => {
        if (arg.pin) state.boards.find(({ board_id }) => board_id === arg.boardId)?.pins?.push(arg.pin);
      })
      .addCase(getBoardSuggestions.pending, (state) => {
        state.suggestedNames = [];
      })
      .addCase(getBoardSuggestions.fulfilled, (state, { payload, meta }) => {
        if (meta.arg.imageId === state.selectedAssetId) state.suggestedNames = payload;
      })
      .addMatcher(isPending(createBoardAsyncThunk, createPinAsyncThunk), (state) => {
        state.loading = true;
      })
      .addMatcher(isRejected(getBoardsAsyncThunk, createBoardAsyncThunk, createPinAsyncThunk), (state) => {
        state.loading = false;
      });
  },
});

export const { resetState, setSource, setSelectedBoardId, setSelectedAssetId, setInviteBoardId } =
  boardSlice.actions;
