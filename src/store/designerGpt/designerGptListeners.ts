import { createListenerMiddleware } from "@reduxjs/toolkit";
import type { AppDispatch, RootState } from "../rootState";

export const designerGptMiddlewareListener = createListenerMiddleware();
export const startListeningDesignerGptState = designerGptMiddlewareListener.startListening.withTypes<
  RootState,
  AppDispatch
>();
