import { type StyleProp, View, type ViewStyle } from "react-native";
import { MarkdownView } from "@/components/text/MarkdownView";
import { createStyles, view } from "@/theme/createStyles";

type FeedMessageProps = {
  message?: string;
  style?: StyleProp<ViewStyle>;
  textBackground?: string;
  textColor?: string;
};

const NO_LINKS: string[] = [];

/** The bubble around a message's Markdown. Its links lead nowhere. */
export function FeedMessage({
  message,
  style,
  textBackground = "white",
  textColor = "black",
}: FeedMessageProps) {
  if (!message) return null;
  return (
    <View style={[styles.bubble, { backgroundColor: textBackground }, style]}>
      <MarkdownView
        text={message}
        schemes={NO_LINKS}
        selectable
        selectionColor="black"
        styles={{ body: { color: textColor } }}
      />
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
}));
