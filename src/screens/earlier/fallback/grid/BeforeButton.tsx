import { useEffect } from "react";
import { Press } from "@/components/buttons/Press";
import { useHold } from "@/components/buttons/useHold";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { createStyles, text, view } from "@/theme/createStyles";

type BeforeButtonProps = { isComparing: boolean; setIsComparing: (isComparing: boolean) => void };

/** Shows the project's own picture for as long as it is held. */
export function BeforeButton({ isComparing, setIsComparing }: BeforeButtonProps) {
  // A button that goes while it is held is never let go.
  useEffect(() => () => setIsComparing(false), [setIsComparing]);
  const hold = useHold(isComparing, (isHeld) => {
    runHaptic();
    setIsComparing(isHeld);
  });
  return (
    <Press
      accessibilityHint="Press and hold to see the original image"
      haptic={false}
      {...hold}
      // With a long press of its own, a browser opens no menu under the finger.
      onLongPress={() => undefined}
      style={[styles.button, isComparing && styles.held]}
    >
      <Icon name="compare" size={21} color="white" />
      <Text selectable={false} style={styles.label}>
        Before
      </Text>
    </Press>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  button: view({
    position: "absolute",
    right: spacing.base,
    bottom: spacing.base,
    alignItems: "center",
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: borderRadius.base,
    backgroundColor: "rgba(0, 0, 0, 0.45)",
  }),
  held: view({ opacity: 0.5 }),
  label: text({ fontSize: 10, lineHeight: 14, fontFamily: fontFamily.medium, color: "white" }),
}));
