// Where this install came from, reported to the server: once for each new user, and the first opened link once for
// each install.
import { service } from "@/core/api/clients";
import { mark } from "@/core/device/deviceFlag";
import { setIsAttributionDataSent } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { productAnalytics } from "@/core/services/analytics/productAnalytics";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { attribution } from "@/core/services/attribution/attribution";
import { getAttributionData } from "@/core/services/attribution/getAttributionData";
import type { LinkOpen } from "@/core/services/attribution/types";
import { pause } from "@/core/utils/pause";
import { parametersWithoutSecrets } from "@/core/utils/withoutSecrets";
import { createAppThunk } from "../createAppThunk";

/**
 * Set only after the update has been posted, so a failed post leaves it unset and the next link
 * opened tries again.
 */
const openParamsSent = mark("app_open_params_sent");
/** Lets the sign-in of a first start finish, so that the report reaches the right account. */
const openParamsDelay = 3500;

/**
 * Written when a link has opened without error and read by processAttributionData. It is undefined
 * until then, so a report made earlier carries no link parameters.
 */
let latestOpenParams: Record<string, unknown> | undefined;

/**
 * Looks at the top level only and keeps 0 and false: { a: 0, b: "", c: null } becomes { a: 0 }.
 */
const withoutEmptyFields = (record: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined && value !== null && value !== ""),
  );

export const processAttributionData = createAppThunk("processAttributionData", async () => {
  try {
    const source = await getAttributionData();
    // A missing source is only tracked. The report still goes out with whatever link parameters
    // are known.
    if (!source) trackEvent("attribution_data_not_found");
    const report = { ...source, app_open_params: latestOpenParams };
    const { data } = await service.post("analytics/attributionData", report);
    productAnalytics.capture("attribution_data", withoutEmptyFields(report));
    logger.log("Attribution data sent successfully");
    await setIsAttributionDataSent(true);
    return data;
  } catch {
    // Not awaited and with its own catch, so a second failure can neither delay the thunk nor
    // escape it.
    service.post("analytics/attributionData", { attribution: false }).catch(() => undefined);
    productAnalytics.capture("attribution_data_error", { attribution: false });
    return undefined;
  }
});

async function processAppOpenParams(params: Record<string, unknown> | undefined) {
  await pause(openParamsDelay);
  try {
    // Read after the pause, so a report finished in the meantime is noticed. The parameters come
    // as an argument, so a later link cannot change them during the wait.
    if (await openParamsSent.get()) return;
    const report = { app_open_params: params };
    await service.post("analytics/attributionData/update", report);
    if (params) productAnalytics.capture("app_open_params", withoutEmptyFields(report));
    await openParamsSent.set(true);
  } catch (error) {
    logger.error("Failed to process app open params", error);
  }
}

attribution.subscribe({
  onOpenComplete: ({ error, params }: LinkOpen) => {
    if (error) {
      trackEvent("branch_deep_link_error", { error });
      return;
    }
    // Stripped before they are stored, because both reports and the analytics events draw on this
    // value.
    latestOpenParams = params && parametersWithoutSecrets(params);
    void processAppOpenParams(latestOpenParams);
  },
});
