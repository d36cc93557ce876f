import type { View } from "react-native";

/** A `ref` that moves the focus into what just opened. */
export const focusIn = (view: View | null) =>
  (view as unknown as HTMLElement | null)?.focus({ preventScroll: true });
