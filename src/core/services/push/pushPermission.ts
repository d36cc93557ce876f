// Push messages: the user's permission, the topics that follow from it, and this device's token.
import { service } from "@/core/api/clients";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { pushPlatform } from "./platform";

const grantListeners = new Set<() => void>();

/** Answers with the function that ends it. */
export function onPushGranted(listener: () => void) {
  grantListeners.add(listener);
  return () => void grantListeners.delete(listener);
}

/** The bare question, without events and topics. */
export async function requestPushPermission() {
  const isGranted = await pushPlatform.requestPermission();
  if (isGranted) grantListeners.forEach((listener) => listener());
  return isGranted;
}

/** Never fails. */
export async function requestUseNotificationPermission(
  includeSystemStatus = false,
  includeCollaborateWaitlist = false,
) {
  try {
    const before = await pushPlatform.getPermission();
    const isGranted = await requestPushPermission();
    if (before === "undetermined") {
      trackEvent(isGranted ? "notification_permission_granted" : "notification_permission_denied");
    }
    if (isGranted) {
      const topics = ["general"];
      if (includeSystemStatus) topics.push("system_status");
      if (includeCollaborateWaitlist) topics.push("collaborate_waitlist");
      topics.forEach((topic) => pushPlatform.subscribeToTopic(topic).catch(() => undefined));
    }
    void registerAndSaveFcmToken();
  } catch {
    // A device without push messages.
  }
}

/** Leaves the screen that asks a moment to settle. */
export function askForPushPermission() {
  setTimeout(requestUseNotificationPermission, 1000);
}

export async function registerAndSaveFcmToken() {
  try {
    const fcmToken = await pushPlatform.getToken();
    if (fcmToken) await service.post("user/fcmToken", { fcmToken });
  } catch {
    // The next request for permission tries again.
  }
}
