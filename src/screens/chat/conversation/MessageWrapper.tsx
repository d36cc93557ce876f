/*
 * Draws one chat message as a row, with the suggestions that can be tapped as a reply below it.
 * The message's type picks the body: "info" and "normal" share one component, "input" and "output"
 * another, and a different type leaves the row without a body. A tapped picture goes to the store
 * as an address, which opens it full screen; a tapped suggestion is sent as a new message.
 */
import { memo } from "react";
import { Pressable, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { InfoMessage } from "@/components/messages/InfoMessage";
import { InputMessage } from "@/components/messages/InputMessage";
import { Text } from "@/components/text/Text";
import type { ChatMessage } from "@/core/api/chatTypes";
import { setFullScreenImage } from "@/store/designerGpt/designerGptSlice";
import { sendMessage } from "@/store/designerGpt/designerGptThunks";
import { useAppDispatch } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * The memo below compares ids alone, so what is read from the message here stays as it was when
 * the row was first drawn. A field that may change under the same id would have to join that
 * comparison.
 */
function Row({ message }: { message: ChatMessage }) {
  const dispatch = useAppDispatch();
  const { type, suggestions } = message.payload;

  // The words are sent as ordinary text, and the two ids tie them to their origin: the message
  // that made the offer, and the suggestion picked from it.
  const reply = (suggestion_id: string, words: string) =>
    void dispatch(
      sendMessage({
        message: words,
        selected_suggestion: { parent_message_id: message.message_id, suggestion_id },
      }),
    );

  // The later style wins, so a user's own message stands at the right and all others at the left.
  return (
    <View style={[styles.row, message.source === "user" && styles.own]}>
      {(type === "info" || type === "normal") && <InfoMessage item={message} />}
      {(type === "input" || type === "output") && (
        <InputMessage item={message} onImagePress={(address) => dispatch(setFullScreenImage(address))} />
      )}
      {suggestions
        ?.filter(({ action }) => action === "renovate")
        .map(({ id, content }, place) => (
          <PreSelectableMessage
            key={place}
            text={content}
            showsSelector
            onPress={(chosen) => reply(id, chosen.message)}
          />
        ))}
    </View>
  );
}

/** Every snapshot brings all messages as new records: a row is drawn again only for another id. */
export const MessageWrapper = memo(
  Row,
  (before, after) => before.message.message_id === after.message.message_id,
);

type PreSelectableMessageProps = {
  text: string;
  showsSelector?: boolean;
  onPress: (chosen: { message: string }) => void;
};

// A bare pressable: a long chat has hundreds of them.
function PreSelectableMessage({ text: words, showsSelector, onPress }: PreSelectableMessageProps) {
  // The text prop is called words in here because the name text belongs to the imported style
  // helper.
  return (
    <Pressable
      role="button"
      onPress={() => onPress({ message: words })}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      {showsSelector && <Icon name="sync" size={16} color={Colors.primary} />}
      <Text numberOfLines={2} style={styles.pillText}>
        {words}
      </Text>
    </Pressable>
  );
}

/**
 * The pill's radius is half its least height, which gives round ends to a single line: 18 of text,
 * 12 of padding and 2 of border make 32, and minHeight lifts that to 38. Two lines make 50, and
 * the radius stays 19.
 */
const styles = createStyles(({ spacing, colors }) => ({
  row: view({ alignSelf: "flex-start", maxWidth: "80%", gap: 6 }),
  own: view({ alignSelf: "flex-end" }),
  pill: view({
    alignSelf: "flex-start",
    maxWidth: "100%",
    minHeight: 38,
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.sm,
    paddingHorizontal: spacing.base,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colors.primary,
    borderRadius: 19,
    backgroundColor: "white",
  }),
  pressed: view({ backgroundColor: colors.blue[50] }),
  pillText: text({ flexShrink: 1, fontSize: 13, lineHeight: 18, textAlign: "left" }),
}));
