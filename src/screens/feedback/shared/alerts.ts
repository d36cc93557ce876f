import { showDialog } from "@/core/overlays";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";

export const showError = (message: string) => void showDialog({ title: "Error", message });

/** A handler for a rejection: reports it, and tells the user when there is a message. */
export const failure = (message?: string) => (error: unknown) => {
  crashReporting.captureException(error);
  if (message) showError(message);
};

export const confirmDeletion = (title: string, message: string, onDelete: () => void) =>
  void showDialog({
    title,
    message,
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Delete", style: "destructive", onPress: () => onDelete() },
    ],
  });
