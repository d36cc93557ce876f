/*
 * Keeps the open chat: its messages, its attachment and the one send it waits for. The pending
 * step of a send shows the user's message at once and notes the request; its end clears the note
 * and, on failure, takes the message out again. An end counts only while the noted request is its
 * own, so a send from a chat that was left cannot disturb the next one.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { ChatMessage, ChatMessagePayload } from "@/core/api/chatTypes";
import { accountChanged } from "../session/sessionActions";
import {
  initialDesignerGptState,
  SEND_MESSAGE,
  type ChatAttachment,
  type DesignerGptState,
  type SendMessageArgs,
} from "./designerGptState";

type SendStep = { type: string; meta: { arg: SendMessageArgs; requestId: string; sentAt: number } };

const step = (name: string): string => `${SEND_MESSAGE}/${name}`;

/**
 * A newly picked file shows as a picture without the text, its ratio taken from its size: 400 by
 * 300 gives about 1.33. A picture stored earlier shows only the text.
 */
const optimisticPayload = (content: string, { asset }: ChatAttachment = {}): ChatMessagePayload =>
  asset
    ? { type: "input", images: [asset.uri], tempAspectRatio: asset.width / asset.height }
    : { type: "normal", content };

function stopWaiting(chat: DesignerGptState["chat"]) {
  chat.responseLoading = false;
  chat.sending = undefined;
}

export const designerGptSlice = createSlice({
  name: "designerGpt",
  initialState: initialDesignerGptState,
  reducers: {
    setMessages: ({ chat }, { payload }: PayloadAction<ChatMessage[]>) => {
      chat.messages = payload;
      // A new chat begins with an empty list, so the wait of the old one ends here. When the old
      // send ends, it finds no matching request and changes nothing.
      if (payload.length === 0) stopWaiting(chat);
    },
    setChatId: ({ chat }, { payload }: PayloadAction<string>) => {
      chat.chatId = payload;
    },
    setFullScreenImage: ({ chat }, { payload }: PayloadAction<string>) => {
      chat.fullScreenImage = payload;
    },
    setChatAttachment: ({ chat }, { payload }: PayloadAction<ChatAttachment | undefined>) => {
      // An attachment with neither kind of picture is stored as none.
      chat.attachment = payload?.asset || payload?.existingAsset ? payload : undefined;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(accountChanged, () => initialDesignerGptState)
      .addCase(step("pending"), ({ chat }, { meta: { arg, requestId, sentAt } }: SendStep) => {
        chat.responseLoading = true;
        chat.sending = { requestId, messageId: String(sentAt) };
        chat.messages.push({
          chat_id: chat.chatId,
          message_id: String(sentAt),
          source: "user",
          timestamp: new Date(sentAt).toISOString(),
          payload: optimisticPayload(arg.message, chat.attachment),
        });
      })
      .addCase(step("fulfilled"), ({ chat }, { meta }: SendStep) => {
        if (chat.sending?.requestId === meta.requestId) stopWaiting(chat);
      })
      .addCase(step("rejected"), ({ chat }, { meta }: SendStep) => {
        const { sending } = chat;
        if (sending?.requestId !== meta.requestId) return;
        // Left in the list it would look sent, and would count as the chat's one picture.
        chat.messages = chat.messages.filter(({ message_id }) => message_id !== sending.messageId);
        stopWaiting(chat);
      });
  },
});

export const { setMessages, setChatId, setFullScreenImage, setChatAttachment } = designerGptSlice.actions;
