import type { SerializedError } from "@reduxjs/toolkit";
import { runSuccessHaptic } from "@/core/device/haptics";
import { showDialog, showToast, type ToastOptions } from "@/core/overlays";
import { reasonOf } from "@/store/board/createBoardThunk";

// One id, so that a failure takes the place of a confirmation that was shown ahead of the answer.
const id = "board";

export const tellOnBoard = (toast: ToastOptions) => void showToast({ id, preset: "done", ...toast });

export function confirmOnBoard(title: string) {
  runSuccessHaptic();
  tellOnBoard({ title, duration: 1500 });
}

type Outcome = { meta: object; error?: SerializedError };

/** Whether the operation succeeded. A failure is told under this title, with the server's reason if it gave one. */
export async function succeeds(operation: Promise<Outcome>, failure: string) {
  const { error } = await operation;
  if (error)
    tellOnBoard({ title: failure, message: reasonOf(error) ?? "Please try again.", preset: "error" });
  return !error;
}

export const askToDelete = (question: { title: string; message: string }, onDelete: () => void) =>
  void showDialog({
    ...question,
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Delete", style: "destructive", onPress: onDelete },
    ],
  });
