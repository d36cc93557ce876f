import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { createStyles, view } from "@/theme/createStyles";
import { Press, type PressProps } from "./Press";

type GlassButtonProps = Pick<
  PressProps,
  | "accessibilityLabel"
  | "accessibilityHint"
  | "accessibilityRole"
  | "haptic"
  | "hitSlop"
  | "leadsOn"
  | "onPress"
  | "onPressIn"
  | "onPressOut"
  | "testID"
> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean | null;
  backgroundColor?: string;
};

/** A translucent white button over a picture. */
export function GlassButton({
  children,
  style,
  disabled,
  backgroundColor = "rgba(255, 255, 255, 0.7)",
  ...press
}: GlassButtonProps) {
  // The pressable is as round as the view in it, so that the focus ring follows its shape.
  const { borderRadius = 0 } = StyleSheet.flatten(style) ?? {};
  return (
    <Press {...press} disabled={Boolean(disabled)} style={{ borderRadius }}>
      <View style={[styles.glass, { backgroundColor }, style, disabled && styles.disabled]}>{children}</View>
    </Press>
  );
}

const styles = createStyles(() => ({
  glass: view({ boxShadow: "0px 0px 10px 0px rgba(0, 0, 0, 0.1)" }),
  disabled: view({ opacity: 0.3 }),
}));
