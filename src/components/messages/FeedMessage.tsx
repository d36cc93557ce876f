/*
 * Draws one message as a rounded bubble that hugs the left and grows to the full width at most.
 * Typed text goes into a plain text element, so Markdown signs in it stay visible, and other text
 * goes through the Markdown view. The caller's style is applied last and so overrides the bubble's
 * own.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";
import { MarkdownView } from "@/components/text/MarkdownView";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type FeedMessageProps = {
  message?: string;
  /** The user's own words stand there as they were typed. */
  isTyped?: boolean;
  style?: StyleProp<ViewStyle>;
  textBackground?: string;
  textColor?: string;
};

/**
 * Kept outside the component so that every render passes the same array.
 */
const NO_LINKS: string[] = [];

/** The bubble around a message's words, which are Markdown. Its links lead nowhere. */
export function FeedMessage({
  message,
  isTyped,
  style,
  textBackground = "white",
  textColor = "black",
}: FeedMessageProps) {
  // An empty string counts as no message too, so no empty bubble is drawn.
  if (!message) return null;
  return (
    <View style={[styles.bubble, { backgroundColor: textBackground }, style]}>
      {isTyped ? (
        <Text selectable selectionColor="black" style={[styles.typed, { color: textColor }]}>
          {message}
        </Text>
      ) : (
        <MarkdownView
          text={message}
          schemes={NO_LINKS}
          selectable
          selectionColor="black"
          styles={{ body: { color: textColor } }}
        />
      )}
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  bubble: view({
    alignSelf: "flex-start",
    maxWidth: "100%",
    paddingHorizontal: spacing.base,
    paddingVertical: 10,
    borderRadius: 20,
  }),
  typed: text({ fontSize: 14, lineHeight: 20 }),
}));
