// The one way for features to report what users do.
import { service } from "@/core/api/clients";
import { redacted } from "@/core/utils/withoutSecrets";
import { appAnalytics } from "./appAnalytics";
import { productAnalytics } from "./productAnalytics";
import type { EventPayload } from "./types";

const serverEvents = new Set([
  "tool_clicked",
  "tool_used",
  "mode_clicked",
  "mode_used",
  "error_operation",
  "renovation_completed",
  "image_downloaded",
]);

/** Senders name pictures by whatever they hold: a user's own picture, inline, goes no further than this. */
const withoutPictures = (payload: EventPayload) =>
  Object.fromEntries(
    Object.entries(payload).filter(([, value]) => !(typeof value === "string" && value.startsWith("data:"))),
  );

/** Never waits and never fails. The app's own backend hears of a few events always, of others by `forceServer`. */
export function trackEvent(name: string, details?: EventPayload, forceServer = false) {
  const payload = details && redacted(withoutPictures(details));
  appAnalytics.logEvent(name, payload);
  productAnalytics.capture(name, payload);
  if (forceServer || serverEvents.has(name)) {
    service.post("analytics/events", { event_name: name, event_payload: payload }).catch(() => undefined);
  }
}

export const trackSignUp = (method: string) => trackEvent("sign_up", { method });
export const trackLogin = () => trackEvent("login");
