/*
 * Passes on the system's screenshot events, after a permission where one is needed.
 */
import { addScreenshotListener, requestPermissionsAsync } from "expo-screen-capture";
import { Platform } from "react-native";
import type { Screenshots } from "./types";

/** Later versions of Android tell of screenshots without a permission. */
const lastAskingLevel = 33;

export const screenshots: Screenshots = {
  // At level 33 the permission is requested; at 34 the comparison alone gives true.
  hasScreenCapturePermissions: async () =>
    Number(Platform.Version) > lastAskingLevel || (await requestPermissionsAsync()).granted,
  listen(listener) {
    const registration = addScreenshotListener(listener);
    return () => registration.remove();
  },
};
