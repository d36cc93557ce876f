/*
 * Draws one chat of the list as a card of fixed height: the beginning of its last message, a few
 * preview pictures and the time of that message. Each of these may be missing from the record, and
 * the card then leaves its place empty.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { Text } from "@/components/text/Text";
import type { DesignerChat } from "@/core/api/sessionTypes";
import { createStyles, image, text, view } from "@/theme/createStyles";

const MOST_LETTERS = 130;
const MOST_PICTURES = 3;

export function ChatRow({ chat, onPress }: { chat: DesignerChat; onPress: () => void }) {
  const { last_message, last_message_timestamp, preview_images } = chat;
  // The cut applies to what is laid out and to what a screen reader speaks: of a message of 500
  // characters, both get the first 130.
  const words = last_message?.slice(0, MOST_LETTERS) ?? "";
  return (
    <Press accessibilityLabel={words || "Chat"} activeScale={0.985} onPress={onPress} style={styles.card}>
      <Text numberOfLines={preview_images ? 1 : 2} style={styles.words}>
        {words}
      </Text>
      <View style={styles.foot}>
        <View style={styles.pictures}>
          {preview_images?.slice(0, MOST_PICTURES).map((id, place) => (
            <Picture key={place} source={id} size="smallpreview" style={styles.picture} />
          ))}
        </View>
        {last_message_timestamp ? <RelativeDateText date={last_message_timestamp} /> : null}
      </View>
    </Press>
  );
}

/**
 * The height explains why pictures leave room for one line of words: 95 less 20 of padding and 2
 * of border is 73, and a picture takes 45 of it, which leaves 28.
 */
const styles = createStyles(({ spacing, borderRadius, colors, textVariants }) => ({
  card: view({
    height: 95,
    justifyContent: "space-between",
    paddingHorizontal: spacing.base,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: colors.gray[200],
    borderRadius: borderRadius.xl,
    backgroundColor: colors.gray[50],
  }),
  words: text({ ...textVariants.sm, textAlign: "left" }),
  foot: view({ flexDirection: "row", alignItems: "flex-end", justifyContent: "space-between" }),
  pictures: view({ flexDirection: "row", gap: 6 }),
  picture: image({ width: 45, height: 45, borderRadius: borderRadius.base }),
}));
