import type { NotificationResponse } from "expo-notifications";
import type { PushPayload, PushPlatform } from "./types";

const load = () => import("expo-notifications");

function payloadOf({ notification: { request } }: NotificationResponse): PushPayload {
  const { trigger, content } = request;
  const remote = trigger && "remoteMessage" in trigger ? trigger.remoteMessage : undefined;
  return { ...content.data, ...remote?.data };
}

export const pushPlatform: PushPlatform = {
  async getPermission() {
    const { granted, status } = await (await load()).getPermissionsAsync();
    return granted ? "granted" : (status as "denied" | "undetermined");
  },
  requestPermission: async () => (await (await load()).requestPermissionsAsync()).granted,
  getToken: async () => (await (await load()).getDevicePushTokenAsync()).data,
  subscribeToTopic: async (topic) => (await load()).subscribeToTopicAsync(topic),
  async listen({ onToken, onTap }) {
    const system = await load();
    const starting = system.getLastNotificationResponse();
    const report = (response: NotificationResponse, source: Parameters<typeof onTap>[1]) => {
      // The system would hand it out again to whoever listens next.
      system.clearLastNotificationResponse();
      onTap(payloadOf(response), source);
    };
    const subscriptions = [
      system.addPushTokenListener(({ data }) => onToken(data)),
      system.addNotificationResponseReceivedListener((response) => {
        const isStarting =
          response.notification.request.identifier === starting?.notification.request.identifier;
        if (!isStarting) report(response, "background");
      }),
    ];
    if (starting) report(starting, "closed_app");
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
