// Push messages for the signed-in account: hands the device's token to the notification service, and follows a tap.
import { useEffect, useState } from "react";
import { useReturnToForeground } from "@/core/device/appState";
import { namesScreen } from "@/core/device/incomingLinks/types";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { reportFailure } from "@/core/services/crashReporting/reportFailure";
import type { NotificationClient } from "@/core/services/notifications/types";
import { pushPlatform } from "@/core/services/push/platform";
import type { PushPayload } from "@/core/services/push/platform/types";
import { onPushGranted, registerAndSaveFcmToken } from "@/core/services/push/pushPermission";
import { useOnMount } from "@/core/useOnMount";
import { openNotificationLink } from "@/flows/notifications/notificationLinks";
import { firstText } from "@/flows/notifications/notificationText";
import { useSharedKnockNotifications } from "@/flows/notifications/sharedNotifications";
import { setPendingConsultationDeeplinkSource } from "../links/consultationLinks";
import { handTokenTo } from "./handTokenTo";

/**
 * Called where a promise is given its failure handler: it returns that handler, with the
 * operation's name already filled in.
 */
const report = (operation: string, extra?: Record<string, unknown>) =>
  reportFailure("KnockPushHandler", operation, extra);

/**
 * Draws nothing. The effect waits for both a client and the permission, and runs again when either
 * changes: another client, or a permission taken back in the settings, stops the old listener
 * first.
 */
export function KnockPushHandler() {
  const { knockClient } = useSharedKnockNotifications();
  const isGranted = useIsGranted();

  useEffect(() => {
    if (!knockClient || !isGranted) return;
    const listening = setUp(knockClient).catch(report("Push notification setup"));
    // `setUp` is asynchronous, so the cleanup waits for its promise: a listener that is still
    // being set up is stopped as soon as it exists. After a failed setup there may be nothing to
    // stop, hence the `?.`.
    return () => void listening.then((stop) => stop?.());
  }, [knockClient, isGranted]);

  return null;
}

/** Also notices a grant in the system's settings. */
function useIsGranted() {
  const [isGranted, setIsGranted] = useState(false);
  // May run as often as needed, since setting an unchanged value does not start the effect again.
  // If the question itself fails, the last known answer stays.
  const check = () =>
    void pushPlatform
      .getPermission()
      .then((permission) => setIsGranted(permission === "granted"), report("Push notification setup"));
  useReturnToForeground(check);
  useOnMount(() => {
    check();
    // Handed back so that `useOnMount` can end the subscription.
    return onPushGranted(check);
  });
  return isGranted;
}

/**
 * Starts the token's registration without awaiting it, then begins to listen and resolves to the
 * function that stops the listening. Failures on the token's side are reported there and never
 * reach the listener.
 */
async function setUp(client: NotificationClient) {
  // Neither a device without a token nor a slow service is to hold up the tap that started the app.
  pushPlatform.getToken().then((token) => {
    if (!token) return;
    void registerAndSaveFcmToken();
    return handTokenTo(client, token).catch(report("FCM token registration"));
  }, report("Push notification setup"));
  return pushPlatform.listen({
    onToken: (token) => void handTokenTo(client, token).catch(report("FCM token update")),
    onTap: (payload, source) => followTap(client, payload, source),
  });
}

/**
 * Without a link nothing is tracked, marked or opened. The message id is optional: the link opens
 * without one too, and marking the message is not awaited.
 */
function followTap(client: NotificationClient, payload: PushPayload, source: "background" | "closed_app") {
  const link = firstText(payload.deeplink, payload.deep_link);
  if (!link) return;
  const knock_message_id = firstText(payload.knock_message_id, payload.message_id, payload.id);
  const about = { deep_link_url: link, source, knock_message_id };
  // The later `source` wins over the one in `about`. A tap from "background" sends
  // `notification_deep_link_background` with source `notification_tap_background`, while the
  // second event keeps plain "background".
  trackEvent(`notification_deep_link_${source}`, { ...about, source: `notification_tap_${source}` });
  trackEvent("notification_deep_link_opened", about);
  if (knock_message_id) {
    client
      .markInteracted(knock_message_id)
      .catch(report("Update message status", { knock_message_id, status: "interacted" }));
  }
  // A link that leaves the app would leave the mark for the next one that comes in.
  if (namesScreen(link)) setPendingConsultationDeeplinkSource("push_notification");
  openNotificationLink(link).catch(report("Deep link handling", about));
}
