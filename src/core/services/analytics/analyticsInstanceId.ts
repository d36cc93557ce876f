import { config } from "@/core/config";

/** The id under which this app is registered with the app-analytics service; null when it is not. */
export async function getAnalyticsInstanceId(): Promise<string | null> {
  return config.appAnalyticsId || null;
}
