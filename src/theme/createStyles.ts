// Style sheets from the theme. Call `createStyles` once, at a module's top level.
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { lightTheme, type Theme } from "./tokens";

export { darkTheme, lightTheme } from "./tokens";

export function createStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  styleFunction: (theme: Theme) => Styles & StyleSheet.NamedStyles<unknown>,
): Styles {
  return StyleSheet.create<Styles>(styleFunction(lightTheme));
}

// Inside a style function these mark what kind of style an entry is, so that its fields are checked.
export const view = (style: ViewStyle) => style;
export const text = (style: TextStyle) => style;
export const image = (style: ImageStyle) => style;
