import { service } from "@/core/api/clients";
import { forThisAccount } from "@/core/accountData";
import { appendFile } from "@/core/api/filePart";
import { showSystemStatusAlert } from "@/core/appActions/showSystemStatusAlert";
import { dispatch as dispatchToStore } from "@/core/storeAccessors";
import { newUUID } from "@/core/utils/newUUID";
import { createAppThunk, forOneAccount } from "../createAppThunk";
import type { AppDispatch } from "../rootState";
import { getAppAssets } from "../session/appThunks";
import { selectSystemStatus } from "../session/sessionSelectors";
import { selectChatAttachment, selectResponseLoading } from "./designerGptSelectors";
import { setChatAttachment, setChatId, setMessages } from "./designerGptSlice";
import { SEND_MESSAGE, type SendMessageArgs } from "./designerGptState";

/** The service learns of a chat with its first message. */
export const startNewChat = () => (dispatch: AppDispatch) => {
  dispatch(setChatId(newUUID()));
  dispatch(setMessages([]));
};

/** The reply does not come with the answer: it arrives in the chat's live collection. */
export const sendMessage = createAppThunk<unknown, SendMessageArgs, { pendingMeta: { sentAt: number } }>(
  SEND_MESSAGE,
  ({ message, selected_suggestion }, { getState, dispatch }) => {
    const { chatId, attachment } = getState().designerGpt.chat;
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
      return (await service.post("designergpt/v2/message", form)).data;
    }).catch((error) => {
      giveBack();
      throw error;
    });
  },
  {
    getPendingMeta: () => ({ sentAt: Date.now() }),
    condition(_, { getState }) {
      const status = selectSystemStatus(getState());
      showSystemStatusAlert(status, () => void dispatchToStore(getAppAssets()));
      return !status?.degraded && !selectResponseLoading(getState());
    },
  },
);
