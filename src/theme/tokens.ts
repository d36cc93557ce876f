// The design tokens, in density-independent points. Styles read them through `createStyles`; components that
// compute a style while rendering import `theme` or one table.
import { Colors } from "./tokenColors";

/**
 * `base` is a different size in each table: 12 here, 8 in `borderRadius` and 16 in `fontSize`.
 */
export const spacing = {
  xs2: 2,
  xs: 4,
  sm: 8,
  base: 12,
  lg: 16,
  xl: 20,
  xl2: 24,
  xl3: 32,
  xl4: 40,
  xl5: 48,
  xl6: 64,
  xl7: 80,
  xl8: 96,
  xl9: 128,
  xl10: 160,
  xl11: 192,
  xl12: 224,
  xl13: 256,
};

/**
 * `full` is more than half of a view's side, so the corners are cut down to a pill or a circle.
 */
export const borderRadius = { xs: 2, sm: 4, base: 8, lg: 12, xl: 16, xxl: 24, xl3: 32, xl4: 40, full: 9999 };

export const fontSize = { xs: 12, sm: 14, base: 16, lg: 18, xl: 20, xxl: 24, xxxl: 32 };
export const lineHeight = { xs: 16, sm: 20, base: 24, lg: 28, xl: 28, xxl: 32, xxxl: 40 };
export const displayFontSize = { xs: 20, sm: 24, md: 28, lg: 32, xl: 40, xxl: 48, xxxl: 60 };
export const displayLineHeight = { xs: 24, sm: 28, md: 32, lg: 36, xl: 44, xxl: 56, xxxl: 72 };

/**
 * Joins the two tables by name: `textVariants.sm` is a `fontSize` of 14 with a `lineHeight` of 20.
 * Both share `Key`, so a size without a height does not compile.
 */
function pair<Key extends string>(sizes: Record<Key, number>, heights: Record<Key, number>) {
  const variants = {} as Record<Key, { fontSize: number; lineHeight: number }>;
  for (const key in sizes) variants[key] = { fontSize: sizes[key], lineHeight: heights[key] };
  return variants;
}

export const textVariants = pair(fontSize, lineHeight);
export const displayVariants = pair(displayFontSize, displayLineHeight);

export const fontFamily = {
  regular: "Inter_400Regular",
  medium: "Inter_500Medium",
  semibold: "Inter_600SemiBold",
  bold: "Inter_700Bold",
};

/**
 * `as const` keeps each weight a literal such as "400", since a text style's type does not take
 * just any string.
 */
const fontWeight = { regular: "400", medium: "500", semibold: "600", bold: "700" } as const;

export const shadows = {
  sm: { boxShadow: "0px 1px 2px 0px rgba(0, 0, 0, 0.05)" },
  base: { boxShadow: "0px 2px 4px 0px rgba(0, 0, 0, 0.1)" },
  lg: { boxShadow: "0px 4px 8px 0px rgba(0, 0, 0, 0.15)" },
};

export const lightTheme = {
  spacing,
  borderRadius,
  fontSize,
  displayFontSize,
  lineHeight,
  displayLineHeight,
  textVariants,
  displayVariants,
  fontFamily,
  shadows,
  fontWeight,
  colors: { ...Colors },
  dark: false,
};

/**
 * `dark: false` widens to boolean here, which lets `darkTheme` set it to true.
 */
export type Theme = typeof lightTheme;

/** The app has one colour scheme; the dark record carries the same colours. */
export const darkTheme: Theme = { ...lightTheme, colors: { ...Colors }, dark: true };

/**
 * Stays light whatever the device is set to; `useThemedStyles` is what picks by the device.
 */
export const theme = lightTheme;
