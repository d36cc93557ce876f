/*
 * Takes the text and the picture of the next message and sends them. The text is kept as a draft
 * for each chat. The picture lives in the store and is copied to a draft of its own, from which it
 * is restored when the input first opens. Sending empties the field at once, and a failed send
 * puts the text back.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { Platform, type TextStyle, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { TextInput } from "@/components/fields/TextInput";
import { PopIn } from "@/components/motion/PopIn";
import { Picture } from "@/components/pictures/Picture";
import { showToast } from "@/core/overlays";
import { useDraft } from "@/core/useDraft";
import {
  selectChatAttachment,
  selectChatId,
  selectIsSending,
  selectResponseLoading,
} from "@/store/designerGpt/designerGptSelectors";
import { setChatAttachment } from "@/store/designerGpt/designerGptSlice";
import type { ChatAttachment } from "@/store/designerGpt/designerGptState";
import { sendMessage } from "@/store/designerGpt/designerGptThunks";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { AttachMenu } from "./AttachMenu";

/** A phone's field grows with its lines by itself. */
const growing = Platform.OS === "web" && ({ fieldSizing: "content" } as TextStyle);

/**
 * An empty list stands for "no picture", both as the draft's default and when it is cleared. The
 * owner is the user under whose account the picture was kept.
 */
const none: (ChatAttachment & { owner?: string })[] = [];

/** The chooser and the sending know the picture from the store, which ends with the app. */
function useKeptAttachment() {
  const dispatch = useAppDispatch();
  const attachment = useAppSelector(selectChatAttachment);
  const owner = useAppSelector(selectUserId);
  // One draft serves all chats, unlike the text, whose key holds the chat's id.
  const { draft, setDraft } = useDraft("picture for Divezoz", none);
  // False only until follow has run once, which tells the opening from later changes.
  const isOpen = useRef(false);
  // As an effect event it reads the latest draft and owner, though only a change of the attachment
  // sets it off.
  const follow = useEffectEvent(() => {
    const [kept] = draft;
    // After the first run, or when the store already has a picture, the store wins: its picture is
    // written to the draft, and a removal clears it. Only an opening with an empty store goes on
    // to the kept picture.
    if (isOpen.current || attachment) setDraft(attachment ? [{ ...attachment, owner }] : none);
    else if (owner && kept?.existingAsset && (kept.owner ?? owner) !== owner) {
      // An uploaded picture kept under user A is not restored for user B. A kept picture without
      // an owner counts as the current user's, and one without an existingAsset is restored for
      // anyone.
      setDraft(none);
      showToast({ title: "Your picture stayed with your guest account", preset: "info" });
    } else dispatch(setChatAttachment(kept));
    // Set after the branches, so the first run still sees false. The run that follows a restore
    // sees true and saves the picture under the current owner.
    isOpen.current = true;
  });
  useEffect(() => follow(), [attachment]);
  return attachment;
}

export function ChatInput() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const attachment = useKeptAttachment();
  const isWaiting = useAppSelector(selectResponseLoading);
  const chatId = useAppSelector(selectChatId);
  const { draft: typed, setDraft: setTyped } = useDraft(`message in chat ${chatId}`, "");
  // Also the key of the preview, so a different picture mounts anew and pops in again.
  const attached = attachment?.asset?.uri ?? attachment?.existingAsset?.asset_id;
  // A picture alone is enough to send; spaces alone are not.
  const isEmpty = !typed.trim() && !attachment;

  async function send() {
    // Not awaited yet, so that the next line can ask the store whether this very request is the
    // one being sent. If it is not, the text stays in the field.
    const sending = dispatch(sendMessage({ message: typed }));
    if (!selectIsSending(store.getState(), sending.requestId)) return;
    // Emptied before the answer comes, so the user can already write the next message.
    setTyped("");
    // The failed text goes before whatever was typed since: "Hi" and then "there" give "Hi" and
    // "there" on two lines. If nothing was typed, the filter leaves "Hi" without an empty line.
    if (sendMessage.rejected.match(await sending))
      setTyped((since) => [typed, since].filter(Boolean).join("\n"));
  }

  return (
    <View style={styles.bar}>
      {attached ? (
        <PopIn key={attached} from={{ scale: 0 }} style={styles.attachment}>
          <Picture source={attached} size="mediumpreview" alt="Attached picture" style={styles.thumbnail} />
          <IconButton
            icon="close"
            label="Remove picture"
            size={18}
            iconSize={12}
            color="white"
            hitSlop={10}
            onPress={() => dispatch(setChatAttachment())}
            style={styles.remove}
          />
        </PopIn>
      ) : null}
      <TextInput
        multiline
        placeholder="Ask Anything"
        value={typed}
        onChangeText={setTyped}
        style={[styles.field, growing]}
      />
      <View style={styles.buttons}>
        <AttachMenu />
        <IconButton
          icon={isWaiting ? "ban" : "arrow-up"}
          label="Send"
          size={36}
          color="white"
          disabled={isEmpty}
          accessibilityState={{ busy: isWaiting }}
          onPress={() => void send()}
          style={[styles.send, isEmpty && styles.dimmed]}
        />
      </View>
    </View>
  );
}

/**
 * The remove button hangs 6 points over the picture's corner, which is the margin that the
 * attachment style leaves there; change the two together.
 */
const styles = createStyles(({ spacing, borderRadius, colors }) => ({
  bar: view({
    marginHorizontal: spacing.base,
    marginBottom: spacing.base,
    padding: spacing.sm,
    borderWidth: 1,
    borderColor: colors.gray[200],
    borderRadius: borderRadius.xxl,
    backgroundColor: "white",
    boxShadow: "0px 2px 12px 0px rgba(16, 24, 40, 0.08)",
  }),
  attachment: view({ alignSelf: "flex-start", margin: 6, marginBottom: 0 }),
  thumbnail: image({ width: 48, height: 48, borderRadius: borderRadius.lg }),
  remove: view({ position: "absolute", top: -6, right: -6, backgroundColor: "black" }),
  field: text({
    minHeight: 48,
    maxHeight: 124,
    padding: spacing.sm,
    fontSize: 13,
    lineHeight: 18,
    textAlignVertical: "top",
  }),
  buttons: view({ flexDirection: "row", justifyContent: "space-between" }),
  send: view({ backgroundColor: "black" }),
  dimmed: view({ opacity: 0.5 }),
}));
