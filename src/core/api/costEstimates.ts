// Cost estimates, on the cost service.
import { getLocales } from "expo-localization";
import { config } from "@/core/config";
import { version } from "@/core/constants";
import { logger } from "@/core/logger";
import { getAnalyticsInstanceId } from "@/core/services/analytics/analyticsInstanceId";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import type { CostEstimate, CostEstimateRequest, SavedEstimateEntry } from "./costTypes";
import { createClient } from "./createClient";
import { identityHeaders } from "./requestHeaders";

export type CostServiceUser = { id: string; email?: string; isAnonymous?: boolean };

const costService = createClient(config.hosts.cost, { headers: [identityHeaders] });

const estimatesPath = (projectId: string) => `/api/project/${encodeURIComponent(projectId)}/estimates`;

/** What the cost service is told with every request; the identity token is added by the client. */
async function getAuthHeaders(user?: CostServiceUser, currentProjectId?: string) {
  const [locale] = getLocales();
  const headers = {
    "Content-Type": "application/json",
    "app-version": version,
    "platform-os": "android",
    "user-id": user?.id,
    "user-email": user?.email,
    "user-anonymous": user?.isAnonymous?.toString(),
    "firebase-instance-id": await getAnalyticsInstanceId().catch(() => null),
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
    await costService.delete(estimatesPath(projectId), {
      headers: await getAuthHeaders(user, currentProjectId),
    });
  } catch (error) {
    crashReporting.captureException(error);
    throw new Error("Failed to delete project estimates", { cause: error });
  }
}

export async function estimateRenovationCost(
  request: CostEstimateRequest,
  user?: CostServiceUser,
  projectId?: string,
): Promise<CostEstimate> {
  try {
    const headers = await getAuthHeaders(user, projectId);
    const { data } = await costService.post<CostEstimate>(
      "/api/estimate-cost-pro",
      { ...request, projectId },
      { headers },
    );
    logger.debug("COST", data);
    return data;
  } catch (error) {
    crashReporting.captureException(error);
    throw error;
  }
}

export async function loadSavedEstimates(projectId: string, user?: CostServiceUser) {
  try {
    const headers = await getAuthHeaders(user, projectId);
    const { data } = await costService.get<{ estimates?: SavedEstimateEntry[] }>(estimatesPath(projectId), {
      headers,
    });
    return data.estimates ?? [];
  } catch (error) {
    crashReporting.captureException(error);
    throw error;
  }
}

/** Never fails: while the service cannot be reached, no picture counts as priced. */
export const isImageAlreadyEstimated = (projectId: string, imageId: string, user?: CostServiceUser) =>
  loadSavedEstimates(projectId, user).then(
    (estimates) => estimates.some(({ afterImageId }) => afterImageId === imageId),
    () => false,
  );
