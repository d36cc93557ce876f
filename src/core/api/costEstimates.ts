// Saved cost estimates of a project, on the cost service.
import { getLocales } from "expo-localization";
import { config } from "@/core/config";
import { version } from "@/core/constants";
import { getAnalyticsInstanceId } from "@/core/services/analytics/analyticsInstanceId";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { createClient } from "./createClient";
import { identityHeaders } from "./requestHeaders";

export type CostServiceUser = { id: string; email?: string; isAnonymous?: boolean };

const costService = createClient(config.hosts.cost, { headers: [identityHeaders] });

/** What the cost service is told with every request; the identity token is added by the client. */
export async function getAuthHeaders(user?: CostServiceUser, currentProjectId?: string) {
  const [locale] = getLocales();
  const headers = {
    "Content-Type": "application/json",
    "app-version": version,
    "platform-os": "android",
    "user-id": user?.id,
    "user-email": user?.email,
    "user-anonymous": user?.isAnonymous?.toString(),
    "firebase-instance-id": await getAnalyticsInstanceId(),
    "language-code": locale?.languageCode,
    "region-code": locale?.regionCode,
    "current-project-id": currentProjectId,
  };
  return Object.fromEntries(
    Object.entries(headers).filter((entry): entry is [string, string] => Boolean(entry[1])),
  );
}

export async function deleteAllProjectEstimates(
  projectId: string,
  user?: CostServiceUser,
  currentProjectId?: string,
) {
  try {
    await costService.delete(`/api/project/${encodeURIComponent(projectId)}/estimates`, {
      headers: await getAuthHeaders(user, currentProjectId),
    });
  } catch (error) {
    crashReporting.captureException(error);
    throw new Error("Failed to delete project estimates", { cause: error });
  }
}
