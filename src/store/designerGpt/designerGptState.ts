// The assistant chat that is open: its messages and the picture that goes with the next one.
import type { UserAsset } from "@/core/api/sessionTypes";

export type ChatSuggestion = { id: string; content: string; action: string };

export type ChatMessagePayload = {
  /** "info" and "normal" are texts, "input" is the user's picture, "output" the assistant's pictures. */
  type: string;
  /** Markdown. */
  content?: string;
  /** Stored image ids, or local file addresses of pictures not stored yet. */
  images?: string[];
  aspectRatio?: number;
  /** Known on the device before the picture is stored; wins over `aspectRatio`. */
  tempAspectRatio?: number;
  suggestions?: ChatSuggestion[];
};

export type ChatMessage = {
  chat_id: string;
  message_id: string;
  /** "user" for the user's own; anything else is the assistant. */
  source: string;
  timestamp: string;
  payload: ChatMessagePayload;
};

/** A picture picked on the device, or one stored earlier; the picked one wins. */
export type ChatAttachment = {
  asset?: { uri: string; width: number; height: number };
  existingAsset?: Pick<UserAsset, "id" | "asset_id">;
};

export type DesignerGptState = {
  chat: {
    chatId: string;
    messages: ChatMessage[];
    responseLoading: boolean;
    /** Empty while no picture is shown full screen. */
    fullScreenImage: string;
    attachment?: ChatAttachment;
  };
};

export const initialDesignerGptState: DesignerGptState = {
  chat: { chatId: "", messages: [], responseLoading: false, fullScreenImage: "" },
};
