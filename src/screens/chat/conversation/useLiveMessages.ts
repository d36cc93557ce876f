import { useEffect } from "react";
import type { ChatMessage } from "@/core/api/chatTypes";
import { admits, optional } from "@/core/api/shape";
import { logger } from "@/core/logger";
import { liveCollections } from "@/core/services/liveCollections/liveCollections";
import { selectChatId, selectResponseLoading } from "@/store/designerGpt/designerGptSelectors";
import { setMessages } from "@/store/designerGpt/designerGptSlice";
import { startNewChat } from "@/store/designerGpt/designerGptThunks";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";

const isMessage = (document: unknown): document is ChatMessage =>
  admits(document, {
    message_id: "text",
    payload: {
      content: optional("text"),
      images: optional(["text"]),
      suggestions: optional([{ content: optional("text") }]),
    },
  });

/** Acts once when a message is sent, or when the one that is on its way has been. Answers with the function that ends it. */
function onNextMessage(store: ReturnType<typeof useAppStore>, act: () => void) {
  const isSending = () => selectResponseLoading(store.getState());
  const before = isSending();
  const stop = store.subscribe(() => {
    if (isSending() === before) return;
    stop();
    act();
  });
  return stop;
}

/** Keeps the store's messages those of the open chat, and empties them when it is left. */
export function useLiveMessages() {
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const userId = useAppSelector(selectUserId);
  const chatId = useAppSelector(selectChatId);

  useEffect(() => {
    // A change of account takes the chat away from under the screen.
    if (!chatId) return dispatch(startNewChat());
    if (!userId) return;
    let stop: () => void;
    function listen() {
      stop = liveCollections.subscribe(
        { path: `users/${userId}/chat/${chatId}/messages`, orderBy: "timestamp" },
        {
          onSnapshot(documents) {
            const messages = documents.filter(isMessage);
            // A new chat is empty on the server while its first message is on the way.
            if (messages.length > 0) dispatch(setMessages(messages));
          },
          onError(error) {
            logger.log("The chat's messages could not be read", error);
            stop = onNextMessage(store, listen);
          },
        },
      );
    }
    listen();
    return () => {
      stop();
      dispatch(setMessages([]));
    };
  }, [chatId, userId, dispatch, store]);
}
