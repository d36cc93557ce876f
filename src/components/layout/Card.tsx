/*
 * Draws a padded, rounded surface that is a plain `View` until a press or long-press handler is
 * given, and a `Press` from then on. Both forms share one base style, and the caller's `style`
 * stands last, so it wins over the card's own.
 */
import type { ReactNode } from "react";
import { type StyleProp, View, type ViewProps, type ViewStyle } from "react-native";
import { createStyles, view } from "@/theme/createStyles";
import { Press, type PressProps } from "@/components/buttons/Press";

type CardProps = Omit<ViewProps, "style" | "children"> &
  Pick<PressProps, "onPress" | "onLongPress" | "disabled"> & {
    style?: StyleProp<ViewStyle>;
    children?: ReactNode;
  };

/** A raised white surface; with `onPress` the whole card is one control. */
export function Card({ onPress, onLongPress, disabled, style, ...props }: CardProps) {
  // A `disabled` given without a handler ends here: it is not passed on, and the card is not
  // dimmed.
  if (!onPress && !onLongPress) return <View {...props} style={[styles.card, style]} />;
  return (
    <Press
      {...(props as PressProps)}
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={disabled}
      activeScale={0.98}
      style={[styles.card, disabled && styles.disabled, style]}
    />
  );
}

const styles = createStyles((theme) => ({
  card: view({
    backgroundColor: theme.colors.surface,
    borderRadius: theme.borderRadius.xxl,
    padding: theme.spacing.lg,
    boxShadow: "0px 1px 2px 0px rgba(16, 24, 40, 0.04), 0px 8px 24px -4px rgba(16, 24, 40, 0.08)",
  }),
  disabled: view({ opacity: 0.5 }),
}));
