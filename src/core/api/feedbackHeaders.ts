// What the feature-request board's service is told with a request. Unlike the main API it gets no empty header.
import { version } from "@/core/constants";
import { deviceLocale } from "@/core/device/locale";
import { getAnalyticsInstanceId } from "@/core/services/analytics/analyticsInstanceId";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import type { getState } from "@/core/storeAccessors";
import { identityHeaders } from "./requestHeaders";

let readState: typeof getState | undefined;

/** Once, at start-up: from then on requests name the session's user and the open project. */
export function setupFeedbackServiceInterceptors(getStoreState: typeof getState) {
  readState = getStoreState;
}

/** Never rejects: after a failure the request leaves with what was gathered until then. */
export async function getAuthHeaders() {
  const headers: Record<string, string> = { "Content-Type": "application/json" };
  const add = (more: Record<string, string | null | undefined>) => {
    for (const [name, value] of Object.entries(more)) if (value) headers[name] = value;
  };
  try {
    add(await identityHeaders());
    const state = readState?.();
    const user = state?.session.user;
    add({
      "app-version": version,
      "platform-os": "android",
      "user-id": user?.id,
      // A header holds only ASCII: any other address would make every request fail.
      "user-email": user?.email.replace(/[^ -~]+/g, encodeURIComponent),
      "user-anonymous": user && String(user.isAnonymous),
    });
    add({ "firebase-instance-id": await getAnalyticsInstanceId() });
    const locale = deviceLocale();
    add({
      "language-code": locale.languageCode,
      "region-code": locale.regionCode,
      "current-project-id": state?.workspace.collection?.id,
    });
  } catch (error) {
    crashReporting.captureException(error);
  }
  return headers;
}
