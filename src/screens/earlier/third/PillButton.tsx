/*
 * Draws a white, fully rounded button from an icon and a label, on top of the shared press
 * component, and hands its other props through.
 */
import { Press, type PressProps } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * The spread comes after the label, so a caller can give another accessibilityLabel, and the
 * caller's style comes last, so it wins over the pill and disabled looks.
 */
export function PillButton({ icon, label, style, ...props }: PressProps & { icon: IconName; label: string }) {
  return (
    <Press
      accessibilityLabel={label}
      {...props}
      style={[styles.pill, props.disabled && styles.disabled, style]}
    >
      <Icon name={icon} size={17} />
      <Text style={styles.label}>{label}</Text>
    </Press>
  );
}

const styles = createStyles(({ borderRadius, fontFamily, shadows }) => ({
  pill: view({
    height: 38,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: borderRadius.full,
    backgroundColor: "white",
    ...shadows.sm,
  }),
  disabled: view({ opacity: 0.6 }),
  label: text({ fontSize: 13, fontFamily: fontFamily.semibold }),
}));
