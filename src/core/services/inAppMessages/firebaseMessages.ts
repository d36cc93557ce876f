import { getInAppMessaging, setMessagesDisplaySuppressed } from "@react-native-firebase/in-app-messaging";
import type { InAppMessages } from "./inAppMessages";

export const firebaseMessages: InAppMessages = {
  setSuppressed: (suppressed) => setMessagesDisplaySuppressed(getInAppMessaging(), suppressed),
};
