/*
 * Runs a haptic and shows a short error toast about a selected area; both warnings share one toast
 * id and duration.
 */
import { runHaptic } from "@/core/device/haptics";
import { showToast } from "@/core/overlays";

function warn(title: string, message: string) {
  runHaptic();
  showToast({ id: "selected-area", title, message, preset: "error", duration: 1500 });
}

export const warnOfLargeArea = () => warn("Area too large", "Reduce the selection area");
export const warnOfEmptyArea = () => warn("No area selected", "Draw around a part of the picture");
