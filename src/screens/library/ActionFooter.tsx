/*
 * Shows a bar with a cancel and a confirm button at the bottom edge while the caller says so; it
 * holds no state and leaves the meaning of both presses to the caller.
 */
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Button } from "@/components/buttons/Button";
import { createStyles, view } from "@/theme/createStyles";
import { spacing } from "@/theme/tokens";

/**
 * One setting for both directions, so the bar comes and goes at the same pace. It gives just the
 * timing; the hidden place, 100 lower and transparent, is named in `initial`.
 */
const move = { transition: { duration: 200 } };

type ActionFooterProps = { isVisible: boolean; onCancel: () => void; onConfirm: () => void };

/** Slides in over the bottom of the screen. */
export function ActionFooter({ isVisible, onCancel, onConfirm }: ActionFooterProps) {
  const { bottom } = useSafeAreaInsets();
  // The inset is added to the bar's own padding, so the surface reaches the edge of the screen
  // while the buttons stay clear of the system's area there.
  return (
    <AnimatedPresence
      visible={isVisible}
      initial={{ opacity: 0, translateY: 100 }}
      animate={move}
      exit={move}
      style={[styles.bar, { paddingBottom: bottom + spacing.base }]}
    >
      <Button label="Cancel" variant="outline" onPress={onCancel} />
      <Button label="Confirm" variant="dark" onPress={onConfirm} />
    </AnimatedPresence>
  );
}

const styles = createStyles(({ colors }) => ({
  bar: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: "row",
    justifyContent: "flex-end",
    gap: spacing.base,
    paddingTop: spacing.base,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  }),
}));
