/*
 * Draws a circle with a centred icon, and leaves the handling of presses to `Press`. `tone` sets
 * the ground and the icon's colour, and `size` the circle. The icon's size follows from the circle
 * unless `iconSize` is given.
 */
import type { StyleProp, ViewStyle } from "react-native";
import { Colors } from "@/theme/tokenColors";
import { HIT_SLOPS } from "@/theme/constants";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Press, type PressProps } from "./Press";

const tones = {
  plain: { background: "transparent", ink: Colors.text },
  soft: { background: Colors.gray[100], ink: Colors.gray[700] },
  white: { background: "#FFFFFF", ink: Colors.text, boxShadow: "0px 2px 8px 0px rgba(16, 24, 40, 0.12)" },
  dark: { background: "rgba(0, 0, 0, 0.45)", ink: "#FFFFFF" },
  primary: { background: Colors.secondary, ink: "#FFFFFF" },
};

type IconButtonProps = Omit<PressProps, "children" | "style"> & {
  icon: IconName;
  /** What a screen reader says. */
  label: string;
  /** Width and height of the round button. */
  size?: number;
  iconSize?: number;
  /**
   * Takes the place of the tone's `ink`, for the icon alone.
   */
  color?: string;
  tone?: keyof typeof tones;
  style?: StyleProp<ViewStyle>;
};

/** A round button that holds one icon. */
export function IconButton({
  icon,
  label,
  size = 40,
  iconSize,
  color,
  tone = "plain",
  style,
  ...props
}: IconButtonProps) {
  // `shadow` is what a tone has beyond its two colours: `boxShadow` for `white`, and for the
  // others an empty object, which styles nothing.
  const { background, ink, ...shadow } = tones[tone];
  // With `size` 36 the icon gets Math.round(19.8) = 20. Touch margin and scale stand before the
  // spread, so a caller can change them.
  return (
    <Press
      accessibilityLabel={label}
      hitSlop={HIT_SLOPS.small}
      activeScale={0.92}
      {...props}
      style={[
        { width: size, height: size, borderRadius: size / 2, alignItems: "center", justifyContent: "center" },
        { backgroundColor: background, opacity: props.disabled ? 0.35 : 1 },
        shadow,
        style,
      ]}
    >
      <Icon name={icon} size={iconSize ?? Math.round(size * 0.55)} color={color ?? ink} />
    </Press>
  );
}
