import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "../rootState";

export const selectChatId = ({ designerGpt }: RootState) => designerGpt.chat.chatId;
export const selectMessages = ({ designerGpt }: RootState) => designerGpt.chat.messages;
export const selectResponseLoading = ({ designerGpt }: RootState) => designerGpt.chat.responseLoading;
export const selectChatFullScreenImage = ({ designerGpt }: RootState) => designerGpt.chat.fullScreenImage;
export const selectChatAttachment = ({ designerGpt }: RootState) => designerGpt.chat.attachment;

/** Whether this request was admitted, and the open chat still waits for it. */
export const selectIsSending = ({ designerGpt }: RootState, requestId: string) =>
  designerGpt.chat.sending?.requestId === requestId;

/** A chat takes one picture of the user's. */
export const selectShouldPromptNewChat = createSelector(selectMessages, (messages) =>
  messages.some(({ payload }) => payload.type === "input"),
);
