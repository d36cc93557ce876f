// Push messages: the user's permission, the topics that follow from it, and this device's token. Nothing here fails
// for its caller, and the platform's part loads only when it is asked for.
import { service } from "@/core/api/clients";
import { trackEvent } from "@/core/services/analytics/trackEvent";

const platform = () => import("expo-notifications");

export async function requestUseNotificationPermission(
  includeSystemStatus = false,
  includeCollaborateWaitlist = false,
) {
  try {
    const { getPermissionsAsync, requestPermissionsAsync, subscribeToTopicAsync } = await platform();
    const before = await getPermissionsAsync();
    const { granted } = await requestPermissionsAsync();
    if (before.status === "undetermined") {
      trackEvent(granted ? "notification_permission_granted" : "notification_permission_denied");
    }
    if (granted) {
      const topics = ["general"];
      if (includeSystemStatus) topics.push("system_status");
      if (includeCollaborateWaitlist) topics.push("collaborate_waitlist");
      topics.forEach((topic) => subscribeToTopicAsync(topic).catch(() => undefined));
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
    const { getDevicePushTokenAsync } = await platform();
    const { data } = await getDevicePushTokenAsync();
    await service.post("user/fcmToken", { fcmToken: data });
  } catch {
    // The next request for permission tries again.
  }
}
