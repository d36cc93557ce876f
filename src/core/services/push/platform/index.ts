/*
 * Connects the app to the phone's notifications through `expo-notifications`, which is imported on
 * first use. `listen` brings together two sources of taps, the response that started the app and
 * those that come later, and passes both through one `report`, which flattens the payload and
 * names the source. The order inside `listen` matters, because the starting response has to be
 * known before the tap listener can tell it apart.
 */
import type { NotificationResponse } from "expo-notifications";
import { config } from "@/core/config";
import type { PushPayload, PushPlatform } from "./types";

const load = () => import("expo-notifications");

function payloadOf({ notification: { request } }: NotificationResponse): PushPayload {
  const { trigger, content } = request;
  // `trigger` can be null, and only some kinds of trigger carry a remote message, hence both
  // tests.
  const remote = trigger && "remoteMessage" in trigger ? trigger.remoteMessage : undefined;
  // The remote data win where both have a key: `{ id: "a" }` in the content and `{ id: "b" }` in
  // the message give "b". Spreading an absent one adds nothing.
  return { ...content.data, ...remote?.data };
}

export const pushPlatform: PushPlatform = {
  async getPermission() {
    // The status is "denied" before the user was ever asked, too.
    const { granted, canAskAgain } = await (await load()).getPermissionsAsync();
    if (granted) return "granted";
    return canAskAgain ? "undetermined" : "denied";
  },
  requestPermission: async () => (await (await load()).requestPermissionsAsync()).granted,
  getToken: async () =>
    config.hasGoogleServices ? (await (await load()).getDevicePushTokenAsync()).data : undefined,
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
        // The listener may be handed the starting response too, which is reported below as
        // "closed_app" and must not count twice. Without a starting response the right side is
        // undefined, so each tap is reported as "background".
        const isStarting =
          response.notification.request.identifier === starting?.notification.request.identifier;
        if (!isStarting) report(response, "background");
      }),
    ];
    if (starting) report(starting, "closed_app");
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
