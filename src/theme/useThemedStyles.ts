import { StyleSheet, useColorScheme } from "react-native";
import { darkTheme, lightTheme, type Theme } from "./tokens";

/** `createStyles` for use while rendering: the theme follows the device's colour scheme. */
export function useThemedStyles<Styles extends StyleSheet.NamedStyles<Styles>>(
  styleFunction: (theme: Theme) => Styles & StyleSheet.NamedStyles<unknown>,
): Styles {
  return StyleSheet.create<Styles>(styleFunction(useColorScheme() === "dark" ? darkTheme : lightTheme));
}
