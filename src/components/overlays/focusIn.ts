import type { View } from "react-native";

/** A `ref` that moves a browser's focus into what just opened; a phone's screen reader does so by itself. */
export const focusIn = (_view: View | null) => undefined;
