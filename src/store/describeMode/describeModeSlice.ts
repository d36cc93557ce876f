/*
 * Holds the prompt, style, results and example images of describe mode. Every creation request is
 * listed by its id from pending until it ends, and loading follows from that list. Leaving or
 * resetting empties the list, and an answer whose id is gone adds nothing, so late results cannot
 * enter a new visit.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { accountChanged } from "../session/sessionActions";
import {
  initialDescribeModeState,
  type DescribeModeState,
  type DescribeResultImage,
} from "./describeModeState";
import { describeModeCreate, getDescribeModeInspirationImages } from "./describeModeThunks";

/** The examples belong to no visit and no account. */
const reset = ({ inspirationImages }: DescribeModeState) => ({
  ...initialDescribeModeState,
  inspirationImages,
});

/**
 * The list and the flag are set together here so that they cannot disagree. With requests "a" and
 * "b" waiting, the end of "a" leaves loading on, and the end of "b" turns it off.
 */
function waitFor(state: DescribeModeState, requests: string[]) {
  state.awaited = requests;
  state.loading = requests.length > 0;
}

const stopWaiting = (state: DescribeModeState, request: string) =>
  waitFor(
    state,
    state.awaited.filter((other) => other !== request),
  );

export const describeModeSlice = createSlice({
  name: "describeMode",
  initialState: initialDescribeModeState,
  reducers: {
    setDescribeModePrompt: (state, { payload }: PayloadAction<string>) => {
      state.prompt = payload;
    },
    setDescribeModeSelectedStyleId: (state, { payload }: PayloadAction<string>) => {
      state.selectedStyleId = payload;
    },
    setDescribeModeResults: (state, { payload }: PayloadAction<DescribeResultImage[]>) => {
      state.result = payload;
      // Emptying the list ends the visit.
      if (payload.length === 0) waitFor(state, []);
    },
    setDescribeModeSaved: (state) => {
      state.isSaved = true;
    },
    resetDescribeMode: reset,
  },
  extraReducers: (builder) => {
    builder
      .addCase(accountChanged, reset)
      .addCase(describeModeCreate.pending, (state, { meta }) =>
        waitFor(state, [...state.awaited, meta.requestId]),
      )
      .addCase(describeModeCreate.fulfilled, (state, { payload, meta }) => {
        // Must be asked before stopWaiting removes the id, or each answer would look like a late
        // one.
        if (state.awaited.includes(meta.requestId)) {
          state.result.push(...payload.results);
          // Results saved earlier do not cover the ones just added, so the whole list counts as
          // unsaved again.
          state.isSaved = false;
        }
        stopWaiting(state, meta.requestId);
      })
      .addCase(describeModeCreate.rejected, (state, { meta }) => stopWaiting(state, meta.requestId))
      .addCase(getDescribeModeInspirationImages.fulfilled, (state, { payload }) => {
        state.inspirationImages = payload.inspirationImages;
      });
  },
});

export const {
  setDescribeModePrompt,
  setDescribeModeSelectedStyleId,
  setDescribeModeResults,
  setDescribeModeSaved,
  resetDescribeMode,
} = describeModeSlice.actions;
