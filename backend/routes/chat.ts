// The assistant's chat. A message is stored at once and its reply a little later; the app reads both as documents.
import { Hono } from "hono";
import type { SelectedSuggestion } from "@/core/api/chatTypes";
import { pictureMessage, repliesTo } from "../chat/assistant";
import { addMessage, chatsOf, messagesOf } from "../chat/chats";
import { wait } from "../faultGate";
import { type BackendEnv, optionalText, readForm, refuse, requireText, signedIn } from "../http";
import { storeFile } from "../pictures/incoming";
import { chosenPicture } from "../projectAccess";
import { jobMsOf } from "../renderJobs";
import { type Account, findAccount } from "../stores/accounts";

/**
 * Lists a user's chats and takes new messages as forms. A message passes its checks first, is then
 * added to the chat, and the whole chat goes to repliesTo. The request stays open until the
 * replies are added as well, so its success means that both sides are stored.
 */
export const chatRoutes = new Hono<BackendEnv>();

chatRoutes.get("/designergpt/chats", (c) => c.json(chatsOf(signedIn(c).uid)));

/**
 * A form without a payload also ends in the 400: String(null) parses to null, and taking fields
 * from null throws inside the try.
 */
function payloadOf(form: FormData) {
  try {
    const { content, selected_suggestion } = JSON.parse(String(form.get("payload")));
    return {
      content: optionalText(content) ?? "",
      chosen: selected_suggestion as SelectedSuggestion | undefined,
    };
  } catch {
    return refuse(400, '"payload" must be a JSON object');
  }
}

/**
 * An uploaded file goes before a picture chosen by id.
 */
function attachmentOf(form: FormData, account: Account) {
  const file = form.get("image");
  if (file instanceof File) return storeFile(file);
  const chosen = optionalText(form.get("userAssetId"));
  return chosen ? chosenPicture(account, chosen) : undefined;
}

const wasOffered = (uid: string, chatId: string, { parent_message_id, suggestion_id }: SelectedSuggestion) =>
  messagesOf(uid, chatId).some(
    ({ message_id, payload }) =>
      message_id === parent_message_id && payload.suggestions?.some(({ id }) => id === suggestion_id),
  );

chatRoutes.post("/designergpt/v2/message", async (c) => {
  const account = signedIn(c);
  const { uid } = account;
  const form = await readForm(c);
  const chatId = requireText(form.get("chat_id"), "chat_id");
  if (!/^[\w-]+$/.test(chatId)) return refuse(400, "Not a chat's id");
  const { content, chosen } = payloadOf(form);
  // The suggestion must belong to the named message of this very chat. This is checked before the
  // attachment, so a refused choice stores no picture.
  if (chosen && !wasOffered(uid, chatId, chosen)) return refuse(404, "No such suggestion");
  const picture = await attachmentOf(form, account);
  if (!picture && !content) return refuse(400, "A message needs a text or a picture");

  addMessage(
    uid,
    chatId,
    "user",
    picture ? pictureMessage("input", content, picture) : { type: "normal", content },
  );
  // The user's message is already in the list that repliesTo reads. The wait runs beside it, not
  // after it: with jobs of 900 ms the replies are added after 300 ms, or later if making them
  // takes longer.
  const [replies] = await Promise.all([repliesTo(messagesOf(uid, chatId)), wait(jobMsOf(uid) / 3)]);
  // The account may have been deleted meanwhile.
  if (findAccount(uid)) for (const reply of replies) addMessage(uid, chatId, "assistant", reply);
  return c.json({ success: true });
});
