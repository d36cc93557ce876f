/*
 * Draws a post's vote count under an arrow, filled with the primary colour once the user has
 * voted, and a pressable version with a hint below it. `VoteBox` wraps `VoteCount` and adds the
 * press. Neither keeps any state: a press only calls `onVote`, and the look changes when the
 * parent passes a new `count` and `voted`.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { counted } from "@/core/utils/text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * `count` may be a string, so that a caller can pass a number already put into words or shortened.
 * Without `voted` the box is drawn as not voted.
 */
type VoteCountProps = { count: number | string; voted?: boolean };

/** The arrow over the number, not to be pressed. */
export function VoteCount({ count, voted }: VoteCountProps) {
  const color = voted ? colors.white : colors.gray800;
  return (
    <View style={[styles.box, voted && styles.voted]}>
      <Icon name="chevron-up" size={20} color={color} />
      <Text style={[styles.count, { color }]}>{count}</Text>
    </View>
  );
}

export function VoteBox({ count, voted, onVote }: { count: number; voted: boolean; onVote: () => void }) {
  // The spoken label names what a press will do, while the visible hint names the present state.
  // `onVote` waits for the next animation frame, so the press handler returns before the work of
  // the vote begins.
  return (
    <Press
      accessibilityLabel={`${voted ? "Remove vote" : "Vote"}, ${counted(count, "vote")}`}
      activeScale={0.92}
      onPress={() => requestAnimationFrame(() => onVote())}
      style={styles.column}
    >
      <VoteCount count={count} voted={voted} />
      <Text numberOfLines={2} style={styles.hint}>
        {voted ? "You voted" : "Click to vote"}
      </Text>
    </Press>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  column: view({ width: 64, alignItems: "center", gap: spacing.xs }),
  box: view({
    minWidth: 54,
    alignItems: "center",
    padding: 6,
    borderWidth: 1,
    borderColor: colors.gray200,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray100,
  }),
  voted: view({ borderColor: colors.primary, backgroundColor: colors.primary }),
  count: text({ fontSize: 14, lineHeight: 18, fontFamily: fontFamily.bold }),
  hint: text({ fontSize: 10, lineHeight: 14, color: colors.gray500, textAlign: "center" }),
}));
