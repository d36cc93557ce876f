/*
 * Shows one step of work as a bubble with its date below. The caller's `inProgress`, not the
 * record, decides between a spinner and a green check. The words come from the record and end in
 * three dots in both states; a record without content shows the dots alone.
 */
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { RelativeDateText } from "@/components/text/RelativeDateText";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import type { MessageRecord } from "./messageRecord";

type LoadingMessageProps = { item: MessageRecord; inProgress: boolean; style?: StyleProp<ViewStyle> };

/** A step that is running, or done. */
export function LoadingMessage({ item, inProgress, style }: LoadingMessageProps) {
  return (
    <View style={[styles.message, style]}>
      <View style={styles.bubble}>
        {inProgress ? (
          <ActivityIndicator accessibilityLabel="In progress" color="black" style={styles.spinner} />
        ) : (
          <Icon name="check" size={24} color={Colors.success[600]} />
        )}
        <Text style={styles.words}>{`${item.payload.content ?? ""}...`}</Text>
      </View>
      <RelativeDateText date={item.timestamp} />
    </View>
  );
}

/**
 * The spinner's box is 24 by 24, like the check's size, so the words do not shift when the step
 * finishes. The top left radius of 0 overrides the general one for that corner only.
 */
const styles = createStyles(({ spacing, borderRadius, shadows, textVariants }) => ({
  message: view({ marginVertical: 15 }),
  bubble: view({
    ...shadows.base,
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.sm,
    padding: spacing.base,
    borderRadius: borderRadius.xl,
    borderTopLeftRadius: 0,
    backgroundColor: "white",
  }),
  spinner: view({ width: 24, height: 24, opacity: 0.7 }),
  words: text({ ...textVariants.sm, flex: 0.9, color: "black" }),
}));
