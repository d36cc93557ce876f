import { createListenerMiddleware, isFulfilled } from "@reduxjs/toolkit";
import type { AppDispatch, RootState } from "../rootState";
import { setInviteBoardId, setSelectedAssetId } from "./boardSlice";
import {
  createBoardAsyncThunk,
  createPinAsyncThunk,
  deleteBoardsAsyncThunk,
  deletePinAsyncThunk,
  getBoardsAsyncThunk,
  getBoardSuggestions,
} from "./boardThunks";

export const boardMiddlewareListener = createListenerMiddleware();
export const startListeningBoardState = boardMiddlewareListener.startListening.withTypes<
  RootState,
  AppDispatch
>();

startListeningBoardState({
  actionCreator: setSelectedAssetId,
  effect: ({ payload }, { dispatch }) => void dispatch(getBoardSuggestions({ imageId: payload })),
});

startListeningBoardState({
  actionCreator: createBoardAsyncThunk.fulfilled,
  effect: ({ payload }, { dispatch }) => void dispatch(setInviteBoardId(payload.board_id)),
});

startListeningBoardState({
  matcher: isFulfilled(
    createBoardAsyncThunk,
    createPinAsyncThunk,
    deletePinAsyncThunk,
    deleteBoardsAsyncThunk,
  ),
  effect: (_, { dispatch }) => void dispatch(getBoardsAsyncThunk()),
});
