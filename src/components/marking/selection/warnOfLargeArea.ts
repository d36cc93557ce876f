/*
 * Runs a haptic and shows a 1.5-second error toast asking for a smaller selection.
 */
import { runHaptic } from "@/core/device/haptics";
import { showToast } from "@/core/overlays";

export function warnOfLargeArea() {
  runHaptic();
  showToast({
    id: "large-area",
    title: "Area too large",
    message: "Reduce the selection area",
    preset: "error",
    duration: 1500,
  });
}
