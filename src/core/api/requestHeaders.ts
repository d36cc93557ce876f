// What the services are told with a request: who asks, and in which circumstances.
import { version } from "@/core/constants";
import { deviceLocale } from "@/core/device/locale";
import { auth } from "@/core/services/auth/auth";
import { getAnalyticsInstanceId } from "@/core/services/analytics/analyticsInstanceId";
import { getState } from "@/core/storeAccessors";

export async function identityHeaders() {
  const token = await auth.getIdToken();
  return { Authorization: token && `Bearer ${token}` };
}

/** Reads the store when asked, so the headers describe that moment. */
export async function contextHeaders() {
  const { session, workspace } = getState();
  const locale = deviceLocale();
  return {
    "app-version": version,
    "platform-os": "android",
    "enable-duziza": JSON.stringify(session.remoteConfig.enableDuziza),
    "disable-bubbles": JSON.stringify(session.appMetadata?.disable_bubbles),
    "current-project-id": workspace.collection?.id ?? "",
    "firebase-instance-id": (await getAnalyticsInstanceId().catch(() => null)) ?? "",
    "language-code": locale.languageCode ?? "",
    "region-code": locale.regionCode ?? "",
  };
}
