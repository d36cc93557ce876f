/*
 * Draws a labelled button by taking colours from `variants` and measures from `sizes`, and laying
 * out icon, label and second icon in a `Press`. The haptic tick and the double-tap check stay with
 * `Press`; the code here settles the look and when presses are off. While `loading`, a spinner
 * takes the left icon's place and the right icon goes, but the label stays.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from "react-native";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Press, type PressProps } from "./Press";
import { Text } from "@/components/text/Text";

/**
 * `ink` colours the label, the icons and the spinner alike. `satisfies` checks the entries yet
 * keeps their keys, so a new entry is at once a valid `variant`.
 */
const variants = {
  primary: { background: colors.secondary, ink: colors.white },
  dark: { background: Colors.text, ink: colors.white },
  yellow: { background: colors.hex.yellowFACC16, ink: colors.black },
  lightBlue: { background: Colors.blueLight[700], ink: colors.white },
  soft: { background: "#EEEEFF", ink: colors.secondary },
  neutral: { background: colors.gray100, ink: Colors.text },
  outline: { background: colors.white, ink: Colors.text, border: Colors.gray[300] },
  plain: { background: "transparent", ink: colors.secondary },
  danger: { background: Colors.error[600], ink: colors.white },
  dangerSoft: { background: Colors.error[50], ink: Colors.error[700] },
} satisfies Record<string, { background: string; ink: string; border?: string }>;

/**
 * `fontSize` goes to the label and `icon` is the icons' size; whatever else stands in an entry
 * becomes style of the pressable.
 */
const sizes = {
  sm: { height: 36, paddingHorizontal: 14, borderRadius: 12, fontSize: 13, icon: 16 },
  md: { height: 48, paddingHorizontal: 20, borderRadius: 16, fontSize: 15, icon: 20 },
  lg: { height: 54, paddingHorizontal: 24, borderRadius: 16, fontSize: 16, icon: 22 },
};

export type ButtonProps = Omit<PressProps, "children" | "style"> & {
  label: string;
  variant?: keyof typeof variants;
  size?: keyof typeof sizes;
  icon?: IconName;
  iconRight?: IconName;
  /** Shows a spinner and takes no presses. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function Button({
  label,
  variant = "primary",
  size = "md",
  icon,
  iconRight,
  loading,
  disabled,
  style,
  ...props
}: ButtonProps) {
  // Widened to one type, because `border` can't be read from a union in which some variants lack
  // it.
  const look: { background: string; ink: string; border?: string } = variants[variant];
  // For `md`, `box` keeps height 48, padding 20 and radius 16, while 15 goes to the label and 20
  // to the icons.
  const { fontSize, icon: iconSize, ...box } = sizes[size];
  // Order decides here: a caller may override `leadsOn` and the spoken label, but not `disabled`
  // or the busy state, which follow the spread. A loading button takes no presses yet isn't faded,
  // even if `disabled` is set too. The caller's `style` comes last and wins.
  return (
    <Press
      leadsOn
      accessibilityLabel={label}
      {...props}
      disabled={disabled || loading}
      accessibilityState={{ ...props.accessibilityState, busy: Boolean(loading) }}
      style={[
        styles.button,
        box,
        { backgroundColor: look.background },
        look.border !== undefined && { borderWidth: 1, borderColor: look.border },
        disabled && !loading && styles.disabled,
        style,
      ]}
    >
      {loading ? (
        <ActivityIndicator size="small" color={look.ink} />
      ) : (
        icon && <Icon name={icon} size={iconSize} color={look.ink} />
      )}
      <Text numberOfLines={1} style={[styles.label, { fontSize, color: look.ink }]}>
        {label}
      </Text>
      {iconRight && !loading && <Icon name={iconRight} size={iconSize} color={look.ink} />}
    </Press>
  );
}

/**
 * `flexShrink` lets a long label narrow beside the icons, and its one-line limit then cuts it.
 */
const styles = createStyles((theme) => ({
  button: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.sm,
  }),
  disabled: view({ opacity: 0.4 }),
  label: text({ fontFamily: theme.fontFamily.semibold, flexShrink: 1 }),
}));
