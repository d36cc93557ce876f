/*
 * Starts the follow-up work of board actions: fetching suggestions, reloading after a change or a
 * refusal, and marking a described design as saved. The effects dispatch and do not wait, so a
 * thunk's caller is never held up by them.
 */
import { createListenerMiddleware, isFulfilled, isRejected } from "@reduxjs/toolkit";
import { setDescribeModeSaved } from "../describeMode/describeModeSlice";
import type { AppDispatch, RootState } from "../rootState";
import { setSelectedAssetId } from "./boardSlice";
import {
  createBoardAsyncThunk,
  createPinAsyncThunk,
  deleteBoardsAsyncThunk,
  deletePinAsyncThunk,
  deletePinsAsyncThunk,
  getBoardAsyncThunk,
  getBoardsAsyncThunk,
  getBoardSuggestions,
} from "./boardThunks";
import { reasonOf } from "./createBoardThunk";

/**
 * The listeners run only once this middleware is part of the store.
 */
export const boardMiddlewareListener = createListenerMiddleware();
export const startListeningBoardState = boardMiddlewareListener.startListening.withTypes<
  RootState,
  AppDispatch
>();

startListeningBoardState({
  actionCreator: setSelectedAssetId,
  // Quick changes of the asset may overlap; the slice drops suggestions for one that is no longer
  // selected.
  effect: ({ payload }, { dispatch }) => void dispatch(getBoardSuggestions({ imageId: payload })),
});

startListeningBoardState({
  matcher: isFulfilled(
    createBoardAsyncThunk,
    createPinAsyncThunk,
    deletePinAsyncThunk,
    deleteBoardsAsyncThunk,
  ),
  // `boardSlice` has no case for `deleteBoardsAsyncThunk`, so this reload is what takes those
  // boards off the list.
  effect: (_, { dispatch }) => void dispatch(getBoardsAsyncThunk()),
});

startListeningBoardState({
  matcher: isFulfilled(createBoardAsyncThunk, createPinAsyncThunk),
  effect(_, { dispatch, getState }) {
    // The source is read after the success, so the value at that moment decides.
    if (getState().board.source === "create_space") dispatch(setDescribeModeSaved());
  },
});

startListeningBoardState({
  actionCreator: deletePinsAsyncThunk.fulfilled,
  effect: ({ meta }, { dispatch }) => void dispatch(getBoardAsyncThunk({ boardId: meta.arg.boardId })),
});

// After a refusal the rights or the pins on screen are most likely out of date.
startListeningBoardState({
  // Without arguments `isRejected` matches the rejection of any thunk; `reasonOf` narrows it to
  // errors that carry a reason.
  predicate: (action) => isRejected(action) && reasonOf(action.error) !== undefined,
  effect: (_, { dispatch }) => void dispatch(getBoardsAsyncThunk()),
});
