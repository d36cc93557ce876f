/*
 * A pill-shaped button for the onboarding pages, with a label and an optional arrow. The look is
 * picked from a table by variant and state, and the press feedback comes from `DimmingPress`.
 */
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { DimmingPress } from "./DimmingPress";

/**
 * `ink` colours both the label and the arrow, so the two can't drift apart.
 */
const looks = {
  primary: { fill: Colors.buttonBackground, border: Colors.buttonBorder, ink: Colors.background },
  secondary: { fill: Colors.surface, border: Colors.border, ink: Colors.text },
  disabled: { fill: Colors.disabled, border: Colors.disabled, ink: Colors.textTertiary },
};

type IntroButtonProps = {
  label: string;
  onPress?: () => void;
  variant?: "primary" | "secondary";
  disabled?: boolean;
  showArrow?: boolean;
};

export function IntroButton({
  label,
  onPress,
  variant = "primary",
  disabled = false,
  showArrow = true,
}: IntroButtonProps) {
  // Disabled wins over the variant: a disabled secondary button looks the same as a disabled
  // primary one.
  const { fill, border, ink } = looks[disabled ? "disabled" : variant];
  // The handler is wrapped so that it is called without the press event. A `heldScale` of 1
  // cancels the shrinking and leaves only the fade to 0.9.
  return (
    <DimmingPress
      disabled={disabled}
      heldOpacity={0.9}
      heldScale={1}
      onPress={onPress && (() => onPress())}
      style={[styles.pill, { backgroundColor: fill, borderColor: border }]}
    >
      <Text style={[styles.label, { color: ink }]}>{label}</Text>
      {showArrow && <Icon name="arrow-forward" size={18} color={ink} />}
    </DimmingPress>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    height: 54,
    borderWidth: 2,
    borderRadius: borderRadius.full,
  }),
  label: text({ ...textVariants.base, fontFamily: fontFamily.medium }),
}));
