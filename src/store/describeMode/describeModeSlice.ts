import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { accountChanged } from "../session/sessionActions";
import {
  initialDescribeModeState,
  type DescribeModeState,
  type DescribeResultImage,
  type DescribeSampleImage,
} from "./describeModeState";
import { getDescribeModeInspirationImages } from "./describeModeThunks";

/** The examples belong to no visit and no account. */
const reset = ({ inspirationImages }: DescribeModeState) => ({
  ...initialDescribeModeState,
  inspirationImages,
});

export const describeModeSlice = createSlice({
  name: "describeMode",
  initialState: initialDescribeModeState,
  reducers: {
    setDescribeModePrompt: (state, { payload }: PayloadAction<string>) => {
      state.prompt = payload;
    },
    setDescribeModeLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.loading = payload;
    },
    setDescribeModeSelectedStyleId: (state, { payload }: PayloadAction<string>) => {
      state.selectedStyleId = payload;
    },
    setDescribeModeInspirationImages: (state, { payload }: PayloadAction<DescribeSampleImage[]>) => {
      state.inspirationImages = payload;
    },
    setDescribeModeResults: (state, { payload }: PayloadAction<DescribeResultImage[]>) => {
      state.result = payload;
    },
    resetDescribeMode: reset,
  },
  extraReducers: (builder) => {
    builder
      .addCase(accountChanged, reset)
      .addCase(getDescribeModeInspirationImages.fulfilled, (state, { payload }) => {
        state.inspirationImages = payload.inspirationImages;
      });
  },
});

export const {
  setDescribeModePrompt,
  setDescribeModeLoading,
  setDescribeModeSelectedStyleId,
  setDescribeModeInspirationImages,
  setDescribeModeResults,
  resetDescribeMode,
} = describeModeSlice.actions;
