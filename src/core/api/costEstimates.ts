// Cost estimates, on the cost service. Every failure is reported; what the service says of it never reaches the user.
import { config } from "@/core/config";
import { logger } from "@/core/logger";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import type { ErrorDetails } from "@/core/services/crashReporting/types";
import { unlessInline } from "@/core/utils/dataUrl";
import { estimateListShape, estimateShape, isEncodedPdf, pricesShape } from "./costShapes";
import type {
  CostEstimate,
  CostEstimateRequest,
  CostMaterialLine,
  CostReportImageParams,
  CostReportRequest,
  PriceRefreshResult,
  SavedCostEstimate,
  SavedEstimateEntry,
} from "./costTypes";
import { createClient, HttpError, refusalBody } from "./createClient";
import { userHeaders } from "./userHeaders";

export type CostServiceUser = { id: string; email?: string; isAnonymous?: boolean };

/** Who asks, and about which project: the last arguments of most calls. */
type Asker = [user?: CostServiceUser, currentProjectId?: string];

/**
 * The leading slashes are needed where a path is appended to `BASE_URL` by hand, as in the PDF log
 * line; the client would add one itself.
 */
const COST_API_CONFIG = {
  BASE_URL: config.hosts.cost,
  ENDPOINTS: {
    ESTIMATE_COST_PRO: "/api/estimate-cost-pro",
    MATERIAL_LOOKUP: "/api/material-lookup",
    GENERATE_PDF: "/api/generate-pdf",
    SAVE_ESTIMATE: "/api/save-estimate",
    LOAD_ESTIMATE: "/api/load-estimate",
    DELETE_ESTIMATE: "/api/delete-estimate",
    PROJECT_ESTIMATES: "/api/project",
    STATUS: "/api/status",
    REFRESH_PRICES: "/api/refresh-prices",
  },
};

const { BASE_URL, ENDPOINTS } = COST_API_CONFIG;
/**
 * Has no header sources of its own; `ask` gathers the headers and each call passes them on.
 */
const costService = createClient(BASE_URL);

/**
 * Encoding keeps an id within one path segment: "a/b" becomes "a%2Fb".
 */
const estimatesPath = (projectId: string) =>
  `${ENDPOINTS.PROJECT_ESTIMATES}/${encodeURIComponent(projectId)}/estimates`;

type CostServiceHeaders = Record<string, string>;

/**
 * Fields other than the three below go to crash reporting as they are.
 */
type Failure = ErrorDetails & {
  /** How crash reporting hears of an error status. */
  refused: string;
  /** What the caller is told, in place of the error itself. */
  told?: string;
  /** Under which words the log gets the error and the service's own explanation. */
  logged?: string;
};

/**
 * Every call to the service runs through here. It gathers the headers, hands them to `send` and
 * unwraps the data; a failure is logged if `logged` is set, then reported, then thrown. With
 * `told` the caller gets only that text and finds the reported error as its `cause`; without it
 * the reported error itself is thrown.
 */
async function ask<Data>(
  asker: Asker,
  { refused, told, logged, ...details }: Failure,
  send: (headers: CostServiceHeaders) => Promise<{ data: Data }>,
) {
  try {
    // The headers are awaited inside the `try`, so a failure to get them is reported like a failed
    // request.
    return (await send(await userHeaders(...asker))).data;
  } catch (cause) {
    // Falsy for a timeout, a lost connection or an answer of the wrong shape, as these carry no
    // response; the original error is then kept. A 503 while saving becomes "Save request failed
    // (503)".
    const status = cause instanceof HttpError && cause.response?.status;
    const error = status ? new Error(`${refused} (${status})`, { cause }) : cause;
    // The body is read from `cause`, because the wrapping error is no `HttpError` and would yield
    // undefined.
    if (logged) logger.error(logged, error, refusalBody(cause));
    crashReporting.captureException(error, details);
    throw told ? new Error(told, { cause: error }) : error;
  }
}

const tagsOf = (action: string) => ({ component: "renovationCostService", action });

export async function estimateRenovationCost(request: CostEstimateRequest, ...asker: Asker) {
  // The asker's project id replaces one in the request, even when it is undefined; JSON then
  // leaves the field out.
  const body = { ...request, projectId: asker[1] };
  const estimate = await ask(asker, { refused: "API request failed" }, (headers) =>
    costService.post<CostEstimate>(ENDPOINTS.ESTIMATE_COST_PRO, body, { headers, expect: estimateShape }),
  );
  logger.debug("COST", estimate);
  return estimate;
}

/** Resolves with the file as base64. */
export async function generateCostReportPDF(
  estimate: CostEstimate,
  location: CostEstimate["location"] | null,
  pictures: CostReportImageParams,
  ...asker: Asker
) {
  // The picture addresses go out under two pairs of names, and the later spreads and fields win
  // over what the estimate holds. A null `location` falls back to the estimate's own.
  const body: CostReportRequest = {
    estimate: {
      ...estimate,
      ...pictures,
      beforeImageUrl: pictures.originalBeforeImageUrl,
      afterImageUrl: pictures.savedImageUrl,
      location: location ?? estimate.location,
    },
  };
  // This copy is for the crash report alone; the request body keeps the references as given. Null
  // is turned into undefined first.
  const imageParams = Object.fromEntries(
    Object.entries(pictures).map(([name, reference]) => [name, unlessInline(reference ?? undefined)]),
  );
  const failure = {
    refused: "PDF generation failed",
    told: "Failed to generate PDF report",
    logged: "[PDF] Error generating PDF:",
    tags: tagsOf("generateCostReportPDF"),
    extra: { estimateId: estimate.id, hasLocation: Boolean(location), imageParams },
  };
  logger.info("[PDF] Requesting PDF from:", BASE_URL + ENDPOINTS.GENERATE_PDF);
  const file = await ask(asker, failure, (headers) =>
    costService.post<string>(ENDPOINTS.GENERATE_PDF, body, { headers, expect: isEncodedPdf }),
  );
  // The file may be long, so the log gets its length and the first 500 characters.
  logger.debug("[PDF] Received", file.length, file.slice(0, 500));
  return file;
}

/** `location` reads "city, state". */
export async function refreshPricesWithLocation(
  materials: CostMaterialLine[],
  location: string,
  ...asker: Asker
) {
  const extra = { location, materialsCount: materials.length };
  const failure = {
    refused: "Refresh prices failed",
    told: "Failed to refresh prices with new location",
    logged: "[Refresh Prices] Error refreshing prices:",
    tags: tagsOf("refreshPricesWithLocation"),
    extra,
  };
  logger.debug("[Refresh Prices] Starting price refresh", extra);
  // The callback is async so that it can log the status, which `ask` drops when it returns only
  // the data. Its last log line is reached only for a 2xx answer that fits `pricesShape`.
  const prices = await ask(asker, failure, async (headers) => {
    const endpoint = ENDPOINTS.REFRESH_PRICES;
    logger.debug("[Refresh Prices] Making API request", { endpoint });
    const options = { headers, expect: pricesShape };
    const answer = await costService.post<PriceRefreshResult>(endpoint, { materials, location }, options);
    logger.debug("[Refresh Prices] Received response", { status: answer.status });
    return answer;
  });
  // Takes the lines out so that the log shows their count beside the totals; the caller still gets
  // `prices` whole.
  const { materials: lines, ...rest } = prices;
  logger.debug("[Refresh Prices] Successfully refreshed prices", { materialsCount: lines.length, ...rest });
  return prices;
}

export const saveCostEstimate = (saved: SavedCostEstimate, ...asker: Asker) =>
  ask(asker, { refused: "Save request failed", told: "Failed to save cost estimate" }, (headers) =>
    costService.post(ENDPOINTS.SAVE_ESTIMATE, saved, { headers }),
  );

export const generateEstimateWebUrl = (id: string) => `${BASE_URL}/estimate/${id}`;

/** Rejects when the list cannot be had, so that nobody takes a failure for a project without estimates. */
export async function loadSavedEstimates(projectId: string, user?: CostServiceUser) {
  // No `told` here: the caller sees the reported error with its status.
  const { estimates } = await ask(
    [user, projectId],
    { refused: "Load estimates request failed" },
    (headers) =>
      costService.get<{ estimates?: SavedEstimateEntry[] }>(estimatesPath(projectId), {
        headers,
        expect: estimateListShape,
      }),
  );
  // The shape lets the list be missing, which counts as a project without estimates.
  return estimates ?? [];
}

/**
 * Swallows the rejection only after `ask` has reported it, so a failure still shows in crash
 * reporting though callers see an empty list.
 */
const knownEstimates = (projectId: string, user?: CostServiceUser) =>
  loadSavedEstimates(projectId, user).catch(() => []);

/** Never fails. */
export const hasSavedEstimates = async (projectId: string, user?: CostServiceUser) =>
  (await knownEstimates(projectId, user)).length > 0;

/** Never fails: while the service cannot be reached, no picture counts as priced. */
export const isImageAlreadyEstimated = async (projectId: string, imageId: string, user?: CostServiceUser) =>
  (await knownEstimates(projectId, user)).some(({ afterImageId }) => afterImageId === imageId);

export async function deleteAllProjectEstimates(projectId: string, ...asker: Asker) {
  const failure = { refused: "Delete project estimates failed", told: "Failed to delete project estimates" };
  await ask(asker, failure, (headers) => costService.delete(estimatesPath(projectId), { headers }));
}

/**
 * `projectId` goes into the query, while the asker's own project id goes to the headers; passing
 * one does not set the other. Whichever of the two parameters is undefined is left out of the
 * address.
 */
export const loadCostEstimate = (id?: string, projectId?: string, ...asker: Asker) =>
  ask(asker, { refused: "Load request failed", told: "Failed to load cost estimate" }, (headers) =>
    costService.get(ENDPOINTS.LOAD_ESTIMATE, { headers, params: { id, projectId }, expect: "record" }),
  );

/**
 * The id travels as a query parameter, unlike the project's estimates, which are deleted by path.
 */
export async function deleteCostEstimate(id: string, ...asker: Asker) {
  await ask(asker, { refused: "Delete request failed", told: "Failed to delete cost estimate" }, (headers) =>
    costService.delete(ENDPOINTS.DELETE_ESTIMATE, { headers, params: { id } }),
  );
}

export const lookupMaterial = (request: object, ...asker: Asker) =>
  ask(asker, { refused: "Material lookup failed" }, (headers) =>
    costService.post(ENDPOINTS.MATERIAL_LOOKUP, request, { headers, expect: "record" }),
  );

/**
 * Any 2xx answer but a web page counts as up, whatever its body. A failure is reported by `ask`
 * before it becomes false.
 */
export const checkCostAPIStatus = (...asker: Asker) =>
  ask(asker, { refused: "Status request failed" }, (headers) =>
    costService.get(ENDPOINTS.STATUS, { headers }),
  ).then(
    () => true,
    () => false,
  );
