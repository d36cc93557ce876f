import { StyleSheet, type StyleProp, type TextStyle } from "react-native";
import { fontFamily } from "@/theme/tokens";

const faces: Record<string, string> = {
  normal: fontFamily.regular,
  "400": fontFamily.regular,
  "500": fontFamily.medium,
  "600": fontFamily.semibold,
  "700": fontFamily.bold,
  "800": fontFamily.bold,
  "900": fontFamily.bold,
  bold: fontFamily.bold,
};

/**
 * The packaged face for a style's weight. Each weight of Inter is a font of its own, so a weight left in the style
 * would be thickened a second time by the platform.
 */
export function textFace(style: StyleProp<TextStyle>, inherit = false): TextStyle | undefined {
  const { fontFamily: family, fontWeight } = StyleSheet.flatten(style) ?? {};
  if (!family && !fontWeight && inherit) return undefined;
  return {
    fontFamily: family ?? faces[String(fontWeight ?? "400")] ?? fontFamily.regular,
    fontWeight: "normal",
  };
}
