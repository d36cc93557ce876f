import Share from "react-native-share";
import type { OpenShareSheet } from "./types";

export const openShareSheet: OpenShareSheet = async ({ files, mediaType, message, url, subject }) => {
  // A file takes the place of the address, which then goes with the words.
  const words = files ? [message, url].filter(Boolean).join(" ") : message;
  const { success, dismissedAction } = await Share.open({
    // Fewer apps offer to take a list of files than a single one.
    ...(files && files.length > 1 ? { urls: files } : { url: files?.[0] ?? url }),
    message: words,
    type: mediaType,
    subject,
    title: subject,
    failOnCancel: false,
  });
  return success && !dismissedAction;
};
