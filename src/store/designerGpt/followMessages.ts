import type { ChatMessage } from "@/core/api/chatTypes";
import { admits, optional } from "@/core/api/shape";
import { liveCollections } from "@/core/services/liveCollections/liveCollections";

const isMessage = (document: unknown): document is ChatMessage =>
  admits(document, {
    message_id: "text",
    payload: {
      content: optional("text"),
      images: optional(["text"]),
      suggestions: optional([{ content: optional("text") }]),
    },
  });

type Reader = { onMessages: (messages: ChatMessage[]) => void; onError: (error: unknown) => void };

/** Gives all of a chat's messages, at first and after each change. Answers with the function that ends it. */
export const followMessages = (userId: string | undefined, chatId: string, { onMessages, onError }: Reader) =>
  liveCollections.subscribe(
    { path: `users/${userId}/chat/${chatId}/messages`, orderBy: "timestamp" },
    { onSnapshot: (documents) => onMessages(documents.filter(isMessage)), onError },
  );
