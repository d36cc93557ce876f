// The assistant chat that is open: its messages and the picture that goes with the next one.
import type { ChatMessage, SelectedSuggestion } from "@/core/api/chatTypes";
import type { UserAsset } from "@/core/api/sessionTypes";

/** The slice and its listeners know the send by its name: its code loads with the chat. */
export const SEND_MESSAGE = "designerGpt/sendMessage";

/** `message` may be empty when a picture is attached. */
export type SendMessageArgs = { message: string; selected_suggestion?: SelectedSuggestion };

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
    /** The send that this chat waits for, with what a failure has to undo. */
    sending?: { requestId: string; messageId: string };
  };
};

export const initialDesignerGptState: DesignerGptState = {
  chat: { chatId: "", messages: [], responseLoading: false, fullScreenImage: "" },
};
