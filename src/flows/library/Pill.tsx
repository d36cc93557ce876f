/*
 * Draws a rounded, pressable label that fills with a colour when selected. It keeps no state: the
 * caller passes `isSelected` and changes it in its own `onPress`, which travels with the other
 * press props.
 */
import type { ReactNode } from "react";
import { Press, type PressProps } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";

/**
 * The remaining press props are spread after the defaults, so a caller can replace the radio role,
 * as the filter grid does with "checkbox".
 */
type PillProps = Omit<PressProps, "children"> & {
  label: string;
  isSelected: boolean;
  selectedColor?: string;
  /** Drawn before the label. */
  mark?: ReactNode;
};

/** One choice among several: a catalogue, a filter. */
export function Pill({
  label,
  isSelected,
  selectedColor = theme.colors.secondary,
  mark,
  style,
  ...press
}: PillProps) {
  // Fill and border share one colour so that no grey outline remains around a selected pill.
  const filled = { backgroundColor: selectedColor, borderColor: selectedColor };
  return (
    <Press
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={isSelected}
      {...press}
      style={[styles.pill, isSelected && filled, style]}
    >
      {mark}
      <Text variant="sm" numberOfLines={1} style={isSelected && styles.selectedLabel}>
        {label}
      </Text>
    </Press>
  );
}

const styles = createStyles(({ colors, spacing, borderRadius }) => ({
  pill: view({
    height: 36,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.sm,
    paddingHorizontal: 14,
    borderRadius: borderRadius.full,
    borderWidth: 1,
    borderColor: colors.border,
  }),
  selectedLabel: text({ color: colors.background }),
}));
