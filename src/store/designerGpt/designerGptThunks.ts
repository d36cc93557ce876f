/*
 * Starts chats and sends the user's messages. A send takes the attachment out of the chat and
 * posts it with the text as a form; if the answer is lost, it looks for the message in the chat's
 * live collection and counts as done when it is there. On a failure the attachment is given back
 * and the thunk rejects.
 */
import type { ChatMessage } from "@/core/api/chatTypes";
import { service } from "@/core/api/clients";
import { forThisAccount } from "@/core/accountData";
import { appendFile } from "@/core/api/filePart";
import { LONGEST_LOOK, noteSending, sendOrFind } from "@/core/api/sendOrFind";
import { showSystemStatusAlert } from "@/core/appActions/showSystemStatusAlert";
import { dispatch as dispatchToStore } from "@/core/storeAccessors";
import { newUUID } from "@/core/utils/newUUID";
import { createAppThunk, forOneAccount } from "../createAppThunk";
import type { AppDispatch } from "../rootState";
import { getAppAssets } from "../session/appThunks";
import { selectSystemStatus, selectUserId } from "../session/sessionSelectors";
import { selectChatAttachment, selectResponseLoading } from "./designerGptSelectors";
import { setChatAttachment, setChatId, setMessages } from "./designerGptSlice";
import { type DesignerGptState, SEND_MESSAGE, type SendMessageArgs } from "./designerGptState";
import { followMessages } from "./followMessages";

type Chat = DesignerGptState["chat"];

/** The service learns of a chat with its first message. */
export const startNewChat = () => (dispatch: AppDispatch) => {
  dispatch(setChatId(newUUID()));
  dispatch(setMessages([]));
};

/** Whether the chat comes to hold, beside the `known` messages, a new one of the user's that says this. */
const hasArrived = (
  userId: string | undefined,
  { chatId, messages: known }: Chat,
  content: string,
  isNew: ReturnType<typeof noteSending>,
) =>
  new Promise<boolean>((resolve) => {
    const end = (isThere: boolean) => {
      clearTimeout(timer);
      stop();
      resolve(isThere);
    };
    // The time, the text and an id that was not in the list at the start of the send together tell
    // a new message from an older one with the same words. A missing text matches an empty
    // message, as when a picture goes alone.
    const isSent = ({ source, message_id, payload, timestamp }: ChatMessage) =>
      source === "user" &&
      // The earlier ones are not known before the chat has loaded.
      isNew({ created_at: timestamp }) &&
      (payload.content ?? "") === content &&
      !known.some((message) => message.message_id === message_id);
    const timer = setTimeout(() => end(false), LONGEST_LOOK);
    const stop = followMessages(userId, chatId, {
      onMessages: (messages) => messages.some(isSent) && end(true),
      onError: () => end(false),
    });
  });

/** The reply does not come with the answer: it arrives in the chat's live collection. */
export const sendMessage = createAppThunk<unknown, SendMessageArgs, { pendingMeta: { sentAt: number } }>(
  SEND_MESSAGE,
  ({ message, selected_suggestion }, { getState, dispatch }) => {
    // Captured before the attachment is cleared: this send keeps its chat's id, picture and known
    // messages even if the user starts another chat meanwhile.
    const { chat } = getState().designerGpt;
    const { chatId, attachment } = chat;
    dispatch(setChatAttachment());
    // To the next message, whichever chat that is for by now.
    const giveBack = forThisAccount(
      () => selectChatAttachment(getState()) ?? dispatch(setChatAttachment(attachment)),
    );
    return forOneAccount(getState, async () => {
      const form = new FormData();
      form.append("chat_id", chatId);
      form.append("payload", JSON.stringify({ content: message, selected_suggestion }));
      if (attachment?.asset) await appendFile(form, "image", attachment.asset.uri);
      else if (attachment?.existingAsset) form.append("userAssetId", attachment.existingAsset.id);
      // Made before the post, because the look afterwards has to set this message apart from
      // earlier ones.
      const isNew = noteSending();
      return sendOrFind<unknown>(
        async () => (await service.post("designergpt/v2/message", form)).data,
        () => hasArrived(selectUserId(getState()), chat, message, isNew),
      );
    }).catch((error) => {
      // An attachment chosen in the meantime stays; the old one only fills an empty place.
      giveBack();
      throw error;
    });
  },
  {
    // Reducers have to stay pure, so the time is taken here; the slice makes the shown message's
    // id and timestamp from it.
    getPendingMeta: () => ({ sentAt: Date.now() }),
    // A send that is turned down has no pending step, so messages and attachment stay as they are.
    // The condition gets no `dispatch` of its own, hence the one from the store accessors.
    condition(_, { getState }) {
      const status = selectSystemStatus(getState());
      showSystemStatusAlert(status, () => void dispatchToStore(getAppAssets()));
      return !status?.degraded && !selectResponseLoading(getState());
    },
  },
);
