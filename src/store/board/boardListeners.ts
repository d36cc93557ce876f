import { createListenerMiddleware } from "@reduxjs/toolkit";
import type { AppDispatch, RootState } from "../rootState";
import { setSelectedAssetId } from "./boardSlice";
import { deleteBoardsAsyncThunk, getBoardsAsyncThunk, getBoardSuggestions } from "./boardThunks";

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
  actionCreator: deleteBoardsAsyncThunk.fulfilled,
  effect: (_, { dispatch }) => void dispatch(getBoardsAsyncThunk()),
});
