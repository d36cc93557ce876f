import { openLink, WEB_SCHEMES } from "@/core/device/openLink";

/** All that a notification may open, whoever sent it. */
export const NOTIFICATION_SCHEMES = [...WEB_SCHEMES, "mailto", "tel", "sms", "plinthora"];

export async function openNotificationLink(link: string) {
  if (!(await openLink(link, NOTIFICATION_SCHEMES, { unavailable: null })))
    throw new Error(`Cannot open URL: ${link}`);
}
