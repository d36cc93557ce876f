/*
 * Switches the SDK's own display of messages off or on, for its default instance.
 */
import { getInAppMessaging, setMessagesDisplaySuppressed } from "@react-native-firebase/in-app-messaging";
import type { InAppMessages } from "./types";

export const firebaseMessages: InAppMessages = {
  setSuppressed: (suppressed) => setMessagesDisplaySuppressed(getInAppMessaging(), suppressed),
};
