import { createListenerMiddleware } from "@reduxjs/toolkit";
import type { AppDispatch, RootState } from "../rootState";

export const boardMiddlewareListener = createListenerMiddleware();
export const startListeningBoardState = boardMiddlewareListener.startListening.withTypes<
  RootState,
  AppDispatch
>();
