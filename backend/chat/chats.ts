// An account's chats with the assistant. They are collections of the document database and nothing besides.
import { randomUUID } from "node:crypto";
import type { ChatMessage, ChatMessagePayload } from "@/core/api/chatTypes";
import type { DesignerChat } from "@/core/api/sessionTypes";
import { addDocument, collectionsOf, documentsAt } from "../stores/documents";

const messagesPath = (uid: string, chatId: string) => `users/${uid}/chat/${chatId}/messages`;

export const messagesOf = (uid: string, chatId: string) =>
  documentsAt(messagesPath(uid, chatId)) as ChatMessage[];

export function addMessage(
  uid: string,
  chatId: string,
  source: string,
  payload: ChatMessagePayload,
  at = Date.now(),
) {
  // The order of a chat is that of its times, so no two are the same.
  const previous = Date.parse(messagesOf(uid, chatId).at(-1)?.timestamp ?? "") || 0;
  const timestamp = new Date(Math.max(at, previous + 1)).toISOString();
  const message: ChatMessage = { chat_id: chatId, message_id: randomUUID(), source, timestamp, payload };
  addDocument(messagesPath(uid, chatId), message);
}

const withoutMarkup = (text = "") => text.replace(/^(#+|-|\d+\.) |\*/gm, "").replace(/\s+/g, " ");

function summaryOf(messages: ChatMessage[]): DesignerChat {
  const { chat_id, timestamp, payload } = messages.at(-1)!;
  const images = messages.flatMap((message) => message.payload.images ?? []).reverse();
  return {
    chat_id,
    last_message: withoutMarkup(payload.content),
    last_message_timestamp: timestamp,
    ...(images.length > 0 && { preview_images: images }),
  };
}

/** The newest first. */
export const chatsOf = (uid: string) =>
  [...collectionsOf(uid)]
    .filter(([path]) => /\/chat\/[^/]+\/messages$/.test(path))
    .map(([, messages]) => summaryOf(messages as ChatMessage[]))
    .sort((one, other) => other.last_message_timestamp!.localeCompare(one.last_message_timestamp!));
