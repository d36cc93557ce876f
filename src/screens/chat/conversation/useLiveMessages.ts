import { useEffect } from "react";
import { logger } from "@/core/logger";
import { selectChatId, selectResponseLoading } from "@/store/designerGpt/designerGptSelectors";
import { setMessages } from "@/store/designerGpt/designerGptSlice";
import { startNewChat } from "@/store/designerGpt/designerGptThunks";
import { followMessages } from "@/store/designerGpt/followMessages";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";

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
      stop = followMessages(userId, chatId, {
        onMessages(messages) {
          // A new chat is empty on the server while its first message is on the way.
          if (messages.length > 0) dispatch(setMessages(messages));
        },
        onError(error) {
          logger.log("The chat's messages could not be read", error);
          stop = onNextMessage(store, listen);
        },
      });
    }
    listen();
    return () => {
      stop();
      dispatch(setMessages([]));
    };
  }, [chatId, userId, dispatch, store]);
}
