import { runSuccessHaptic } from "@/core/device/haptics";
import { showToast } from "@/core/overlays";

// One id, so that a failure takes the place of a confirmation that was shown ahead of the answer.
const id = "board";

export function confirmOnBoard(title: string) {
  runSuccessHaptic();
  showToast({ id, title, preset: "done", duration: 1500 });
}

export const warnOfBoardFailure = (title: string) =>
  void showToast({ id, title, message: "Please try again.", preset: "error" });
