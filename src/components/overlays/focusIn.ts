import { AccessibilityInfo, type HostInstance } from "react-native";
import { afterWindowsHaveLeft } from "./leavingWindows";

/** A `ref` that leads a screen reader to what just opened. It finds into a window by itself, but into nothing else. */
export function focusIn(view: HostInstance | null) {
  afterWindowsHaveLeft(() => {
    // It may have gone by then.
    if (view?.isConnected) AccessibilityInfo.sendAccessibilityEvent(view, "focus");
  });
}
