/*
 * Shows the alerts of the editing tools: one with a given text and an optional action for its
 * button, and one with fixed words for general failures.
 */
import { showDialog } from "@/core/overlays";

/** An alert that only its "OK" closes. */
export const showToolAlert = (title: string, message: string, onPress?: () => void) =>
  showDialog({ title, message, buttons: [{ text: "OK", style: "cancel", onPress }], cancelable: false });

export const showToolFailure = () =>
  showToolAlert("Something went wrong", "Please try again, if the issue persists, please contact support.");
