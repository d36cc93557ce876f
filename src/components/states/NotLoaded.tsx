// Stands where something could not be loaded, so that a failure never reads as emptiness.
import { type StyleProp, View, type ViewStyle } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { useOneAtATime } from "@/core/useOneAtATime";
import { createStyles, text, view } from "@/theme/createStyles";

type NotLoadedProps = {
  /** What is missing: "Your boards could not be loaded". */
  title: string;
  advice?: string;
  retryLabel?: string;
  /** What a screen reader says in its place. */
  spokenRetry?: string;
  /** Return its promise, and the button stays busy until the answer. */
  onRetry: () => unknown;
  /** `{ flex: 1 }` puts it into the middle of a whole screen. */
  style?: StyleProp<ViewStyle>;
};

export function NotLoaded({
  title,
  advice = "Check your connection.",
  retryLabel = "Try again",
  spokenRetry = retryLabel,
  onRetry,
  style,
}: NotLoadedProps) {
  const { isRunning, run } = useOneAtATime();
  return (
    <View {...spokenAs("alert")} style={[styles.message, style]}>
      <Text style={styles.title}>{title}</Text>
      {advice !== "" && <Text style={styles.advice}>{advice}</Text>}
      <Button
        label={retryLabel}
        accessibilityLabel={spokenRetry}
        loading={isRunning}
        onPress={() => void run(async () => void (await onRetry()))}
        style={styles.button}
      />
    </View>
  );
}

const styles = createStyles(({ spacing, colors, fontFamily, textVariants }) => ({
  message: view({ alignItems: "center", justifyContent: "center", gap: spacing.xs, padding: spacing.xl2 }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.semibold, textAlign: "center" }),
  advice: text({ ...textVariants.sm, color: colors.textSecondary, textAlign: "center" }),
  button: view({ marginTop: spacing.base }),
}));
