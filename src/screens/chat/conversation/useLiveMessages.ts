import { useEffect } from "react";
import type { ChatMessage } from "@/core/api/chatTypes";
import { fits, optional } from "@/core/api/shape";
import { logger } from "@/core/logger";
import { liveCollections } from "@/core/services/liveCollections/liveCollections";
import { selectChatId } from "@/store/designerGpt/designerGptSelectors";
import { setMessages } from "@/store/designerGpt/designerGptSlice";
import { startNewChat } from "@/store/designerGpt/designerGptThunks";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";

const isMessage = (document: unknown): document is ChatMessage =>
  fits(document, {
    message_id: "text",
    payload: {
      content: optional("text"),
      images: optional(["text"]),
      suggestions: optional([{ content: optional("text") }]),
    },
  });

/** Keeps the store's messages those of the open chat, and empties them when it is left. */
export function useLiveMessages() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(selectUserId);
  const chatId = useAppSelector(selectChatId);

  useEffect(() => {
    // A change of account takes the chat away from under the screen.
    if (!chatId) return dispatch(startNewChat());
    if (!userId) return;
    const stop = liveCollections.subscribe(
      { path: `users/${userId}/chat/${chatId}/messages`, orderBy: "timestamp" },
      {
        onSnapshot(documents) {
          const messages = documents.filter(isMessage);
          // A new chat is empty on the server while its first message is on the way.
          if (messages.length > 0) dispatch(setMessages(messages));
        },
        onError: (error) => logger.log("The chat's messages could not be read", error),
      },
    );
    return () => {
      stop();
      dispatch(setMessages([]));
    };
  }, [chatId, userId, dispatch]);
}
