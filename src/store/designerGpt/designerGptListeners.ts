/*
 * Reacts to the end of a chat send, which it knows by the action's type string: a rejection opens
 * an error dialog, and a success is tracked as an event. A rejection that belongs to an earlier
 * account stays silent, since whoever is signed in now did not send that message.
 */
import { createListenerMiddleware } from "@reduxjs/toolkit";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { isOfEarlierAccount } from "../createAppThunk";
import type { AppDispatch, RootState } from "../rootState";
import { SEND_MESSAGE } from "./designerGptState";

export const designerGptMiddlewareListener = createListenerMiddleware();
export const startListeningDesignerGptState = designerGptMiddlewareListener.startListening.withTypes<
  RootState,
  AppDispatch
>();

startListeningDesignerGptState({
  type: `${SEND_MESSAGE}/rejected`,
  effect: (action) => {
    if (isOfEarlierAccount(action)) return;
    showDialog({ title: "Error", message: "Something went wrong. Please try again later." });
  },
});

startListeningDesignerGptState({
  type: `${SEND_MESSAGE}/fulfilled`,
  effect: () => trackEvent("designer_get_chat_message_sent"),
});
