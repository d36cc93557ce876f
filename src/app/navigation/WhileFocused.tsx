import { useIsFocused } from "@react-navigation/native";
import { useId } from "react";
import { View, type ViewProps } from "react-native";
import { BEHIND } from "@/components/overlays/toasts/freePlace";

/** What is not shown may still lie behind the rest: toasts look past it, and so does a browser's keyboard. */
export function WhileFocused(props: ViewProps) {
  const id = useId();
  const isFocused = useIsFocused();
  return <View {...props} id={isFocused ? undefined : `${BEHIND}${id}`} {...{ inert: !isFocused }} />;
}
