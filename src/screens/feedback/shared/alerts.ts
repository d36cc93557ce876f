import { noteShownScreen } from "@/core/navigation";
import { showDialog, showToast } from "@/core/overlays";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";

export const showError = (message: string) => void showDialog({ title: "Error", message });

/**
 * A handler for a rejection, to be made before the request leaves: reports it, and tells the user when there is a message.
 * Who has gone on to another screen meanwhile is not stopped there.
 */
export function failure(message?: string) {
  const isStillThere = noteShownScreen();
  return (error: unknown) => {
    crashReporting.captureException(error);
    if (!message) return;
    if (isStillThere()) showError(message);
    else showToast({ title: message, preset: "error" });
  };
}

export const confirmDeletion = (title: string, message: string, onDelete: () => void) =>
  void showDialog({
    title,
    message,
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Delete", style: "destructive", onPress: () => onDelete() },
    ],
  });
