/*
 * Shows a line of words in a bordered pill and brings its closing dots to life. The pill cuts a
 * final "..." off its text and lets an ellipsis with its own timer draw the dots instead. Text
 * without those dots, such as the microphone's placeholder, stands still and starts no timer.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { createStyles, text, view } from "@/theme/createStyles";

const DOTS = "...";

/** Three dots at the text's end come one by one. */
export function ListeningPill({ text: words }: { text: string }) {
  // "Listening..." is drawn as "Listening" plus moving dots. Only three full stops at the very end
  // count.
  const isOngoing = words.endsWith(DOTS);
  return (
    <View {...spokenAs("status")} style={styles.pill}>
      <Text numberOfLines={3} style={styles.words}>
        {isOngoing ? words.slice(0, -DOTS.length) : words}
      </Text>
      {isOngoing && <AnimatedEllipsis />}
    </View>
  );
}

export const MicPlaceholder = () => <ListeningPill text={'Try saying "make walls blue"'} />;

function AnimatedEllipsis() {
  const [count, setCount] = useState(0);
  useEffect(() => {
    // The count runs 0, 1, 2, 3 and back to 0, so a round takes four steps of 400 ms, or 1.6
    // seconds.
    const timer = setInterval(() => setCount((last) => (last + 1) % (DOTS.length + 1)), 400);
    return () => clearInterval(timer);
  }, []);
  return (
    <Text aria-hidden numberOfLines={1} style={styles.dots}>
      {DOTS.slice(0, count)}
    </Text>
  );
}

const styles = createStyles((theme) => ({
  pill: view({
    minWidth: 120,
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "center",
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.sm,
    borderWidth: 1,
    borderColor: theme.colors.border,
    borderRadius: 19,
    backgroundColor: "rgba(255, 255, 255, 0.9)",
  }),
  words: text({ ...theme.textVariants.sm, flexShrink: 1, textAlign: "center" }),
  // As wide as all three, so that the words stand still.
  dots: text({ ...theme.textVariants.sm, width: 14 }),
}));
