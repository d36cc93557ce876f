import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { accountChanged } from "../session/sessionActions";
import { initialBoardState, type BoardSource } from "./boardState";
import { getBoardsAsyncThunk, getBoardSuggestions } from "./boardThunks";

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
      })
      .addCase(getBoardsAsyncThunk.fulfilled, (state, { payload }) => {
        state.boards = payload;
        state.loading = false;
      })
      .addCase(getBoardsAsyncThunk.rejected, (state) => {
        state.loading = false;
      })
      .addCase(getBoardSuggestions.pending, (state) => {
        state.suggestedNames = [];
      })
      .addCase(getBoardSuggestions.fulfilled, (state, { payload, meta }) => {
        if (meta.arg.imageId === state.selectedAssetId) state.suggestedNames = payload;
      });
  },
});

export const { resetState, setSource, setSelectedBoardId, setSelectedAssetId, setInviteBoardId } =
  boardSlice.actions;
