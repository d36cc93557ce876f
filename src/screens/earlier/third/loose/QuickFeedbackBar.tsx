/*
 * Lays out an icon, a question and two answer buttons, and reports a press as a boolean: false for
 * NO, true for YES. It holds no state, so a press changes nothing in the bar itself, and a second
 * press calls back again.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * The text prop is renamed to question inside the component, because text is already the imported
 * style helper.
 */
type QuickFeedbackBarProps = { text: string; onFeedbackPress: (isYes: boolean) => void };

/** A yes-or-no question along the bottom edge. Its owner sends the answer and takes the bar away. */
export function QuickFeedbackBar({ text: question, onFeedbackPress }: QuickFeedbackBarProps) {
  // The inset is padding inside the bar, so the background reaches the screen edge while the
  // answers stay above the system's bar.
  const { bottom } = useSafeAreaInsets();
  return (
    <Row gap={8} style={[styles.bar, { paddingBottom: bottom }]}>
      <View>
        <Icon name="chatbox" size={22} color={Colors.textSecondary} />
        <Icon name="alert" size={13} color="white" style={styles.alert} />
      </View>
      <Text style={styles.question}>{question}</Text>
      {[false, true].map((isYes) => (
        <Press key={String(isYes)} onPress={() => onFeedbackPress(isYes)} style={styles.answer}>
          <Text style={styles.word}>{isYes ? "YES" : "NO"}</Text>
        </Press>
      ))}
    </Row>
  );
}

/**
 * The question takes the free width, which keeps both answers at the right edge.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  bar: view({
    position: "absolute",
    bottom: 0,
    width: "100%",
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
    borderTopWidth: 0.5,
    borderTopColor: colors.gray[300],
    backgroundColor: colors.surface,
  }),
  alert: text({ position: "absolute", top: 3, left: 4.5 }),
  question: text({ flex: 1, ...textVariants.xs, paddingVertical: spacing.sm, color: colors.textSecondary }),
  answer: view({ width: 44, height: 48, alignItems: "center", justifyContent: "center" }),
  word: text({ ...textVariants.xs, fontFamily: fontFamily.bold, color: colors.textSecondary }),
}));
