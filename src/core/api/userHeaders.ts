// What the cost service and the feature-request board are told with a request. Unlike the main API they get no empty
// header.
import { version } from "@/core/constants";
import { deviceLocale } from "@/core/device/locale";
import { getAnalyticsInstanceId } from "@/core/services/analytics/analyticsInstanceId";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { identityHeaders } from "./requestHeaders";

type User = { id?: string; email?: string; isAnonymous?: boolean };

/** Never rejects: after a failure the request leaves with its content type alone. */
export async function userHeaders(user?: User | null, projectId?: string) {
  const headers: Record<string, string> = { "Content-Type": "application/json" };
  try {
    const locale = deviceLocale();
    const known = {
      ...(await identityHeaders()),
      "app-version": version,
      "platform-os": "android",
      "user-id": user?.id,
      // A header holds only ASCII: any other address would make every request fail.
      "user-email": user?.email?.replace(/[^ -~]+/g, encodeURIComponent),
      "user-anonymous": user?.isAnonymous?.toString(),
      "firebase-instance-id": await getAnalyticsInstanceId().catch(() => null),
      "language-code": locale.languageCode,
      "region-code": locale.regionCode,
      "current-project-id": projectId,
    };
    for (const [name, value] of Object.entries(known)) if (value) headers[name] = value;
  } catch (error) {
    crashReporting.captureException(error);
  }
  return headers;
}
