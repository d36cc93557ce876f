/*
 * Draws a pill-shaped button in which the text, the optional arrow and the pill itself take their
 * colours from a single `pillLooks` entry.
 */
import { FadingPress } from "@/components/buttons/FadingPress";
import { pillLooks } from "@/components/buttons/pillLooks";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type FeedbackIntroButtonProps = {
  label: string;
  onPress?: () => void;
  variant?: "primary" | "secondary";
  disabled?: boolean;
  showArrow?: boolean;
};

export function FeedbackIntroButton(props: FeedbackIntroButtonProps) {
  const { label, onPress, variant = "primary", disabled = false, showArrow = true } = props;
  // Disabled wins over the variant, so a disabled secondary button looks the same as a disabled
  // primary one. `color` is taken out because the text and the icon need it; the rest of the entry
  // is laid over the button's own style.
  const { color, ...ground } = pillLooks[disabled ? "disabled" : variant];
  return (
    <FadingPress
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress && (() => onPress())}
      style={[styles.button, ground]}
    >
      <Text style={[styles.label, { color }]}>{label}</Text>
      {showArrow && <Icon name="arrow-forward" size={20} color={color} />}
    </FadingPress>
  );
}

const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  button: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    minHeight: 54,
    paddingHorizontal: spacing.base,
    borderWidth: 2,
    borderRadius: borderRadius.full,
  }),
  label: text({ ...textVariants.base, flexShrink: 1, fontFamily: fontFamily.semibold, textAlign: "center" }),
}));
