import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { accountChanged } from "../session/sessionActions";
import { initialDesignerGptState, type ChatAttachment, type ChatMessage } from "./designerGptState";

export const designerGptSlice = createSlice({
  name: "designerGpt",
  initialState: initialDesignerGptState,
  reducers: {
    addMessage: ({ chat }, { payload }: PayloadAction<ChatMessage>) => {
      chat.messages.push(payload);
    },
    setMessages: ({ chat }, { payload }: PayloadAction<ChatMessage[]>) => {
      chat.messages = payload;
      if (payload.length === 0) chat.responseLoading = false;
    },
    setChatId: ({ chat }, { payload }: PayloadAction<string>) => {
      chat.chatId = payload;
    },
    setFullScreenImage: ({ chat }, { payload }: PayloadAction<string>) => {
      chat.fullScreenImage = payload;
    },
    setChatAttachment: ({ chat }, { payload }: PayloadAction<ChatAttachment | undefined>) => {
      chat.attachment = payload?.asset || payload?.existingAsset ? payload : undefined;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(accountChanged, () => initialDesignerGptState);
  },
});

export const { addMessage, setMessages, setChatId, setFullScreenImage, setChatAttachment } =
  designerGptSlice.actions;
