import { useIsFocused } from "@react-navigation/native";
import { View, type ViewProps } from "react-native";

/** A browser keeps the other tabs behind the shown one, where the keyboard would still find their controls. */
export const WhileFocused = (props: ViewProps) => <View {...props} {...{ inert: !useIsFocused() }} />;
