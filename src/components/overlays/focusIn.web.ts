import type { View } from "react-native";
import { afterWindowsHaveLeft } from "./leavingWindows";

/** A `ref` that moves the focus into what just opened. */
export function focusIn(view: View | null) {
  const element = view as unknown as HTMLElement | null;
  if (!element) return;
  element.focus({ preventScroll: true });
  // The menu that opened it takes the focus back as it goes.
  afterWindowsHaveLeft(() => {
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
  });
}
