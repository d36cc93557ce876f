/*
 * A strip pinned to the bottom edge of its parent that asks one question and hands the answer to
 * the caller as a boolean. It keeps no state, so it stays up after an answer until the parent
 * stops rendering it.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * Leaves out the bottom safe-area inset, which the bar adds for itself. With an inset of 34 the
 * bar is 78 points tall, and the padding of 34 keeps the buttons above the inset.
 */
export const USEFULNESS_BAR_HEIGHT = 44;

export function UsefulnessBar({ onAnswer }: { onAnswer: (isUseful: boolean) => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { height: USEFULNESS_BAR_HEIGHT + bottom, paddingBottom: bottom }]}>
      <Icon name="chatbox-ellipses-outline" size={18} color={Colors.gray[600]} />
      <Text style={styles.question}>Are these results useful?</Text>
      <Button label="NO" variant="plain" size="sm" onPress={() => onAnswer(false)} />
      <Button label="YES" variant="plain" size="sm" onPress={() => onAnswer(true)} />
    </View>
  );
}

const styles = createStyles(({ spacing, colors }) => ({
  bar: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: spacing.lg,
    paddingRight: spacing.xs,
    borderTopWidth: 1,
    borderTopColor: colors.gray[200],
    backgroundColor: "white",
  }),
  question: text({ flex: 1, marginLeft: spacing.sm, fontSize: 13, lineHeight: 18 }),
}));
