// Where a notification's button leads.
import { isRecord } from "@/core/api/shape";
import { hasScheme } from "@/core/device/openLink";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import type { NotificationActionButton } from "@/core/services/notifications/types";
import { NOTIFICATION_SCHEMES, openNotificationLink } from "@/flows/notifications/notificationLinks";
import { firstText } from "@/flows/notifications/notificationText";

const targetIn = (record: Record<string, unknown>) =>
  firstText(record.url, record.href, record.link, record.action);

/** "mailto:" and its like have no slashes. */
const isWholeAddress = (text: string) => text.includes("://") || hasScheme(text, NOTIFICATION_SCHEMES);

function targetInText(action: string) {
  if (action.startsWith("http")) return action;
  try {
    const record = JSON.parse(action);
    const first = record.action_buttons?.[0];
    return targetIn(record) ?? firstText(first?.action, first?.url);
  } catch {
    return isWholeAddress(action) ? action : undefined;
  }
}

export function parseButtonUrl({ href, url, link, action, onClick }: NotificationActionButton) {
  const named = firstText(href, url, link);
  if (named) return named;
  if (typeof action === "string" && action) return targetInText(action);
  if (isRecord(action)) return targetIn(action);
  return typeof onClick === "string" && onClick.startsWith("http") ? onClick : undefined;
}

export const formatUrl = (text: string) => (isWholeAddress(text) ? text : `https://${text}`);

export async function openUrl(value: unknown) {
  if (typeof value !== "string") throw new Error("Invalid URL: must be a string");
  await openNotificationLink(formatUrl(value));
}

/** Never fails. */
export async function handleNotificationButtonAction(button: NotificationActionButton) {
  const target = parseButtonUrl(button);
  if (!target) return;
  trackEvent("in_app_notification_deep_link_opened", {
    deep_link_url: target,
    button_label: button.label || "unknown",
    source: "in_app_notification_action",
  });
  await openUrl(target).catch((error) =>
    crashReporting.captureException(error, {
      extra: {
        button_label: button.label || "N/A",
        button_action: button.action || "N/A",
        deep_link_url: target,
      },
    }),
  );
}
