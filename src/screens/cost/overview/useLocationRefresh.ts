/*
 * Prices the draft again for a chosen place and steers a loading modal through its phases. A
 * refresh commits pending edits, requests prices and merges them into the draft. Success waits in
 * "complete" until the modal's animation ends, which returns the phase to "idle" and reports
 * amounts left unconverted; failure goes back to "idle" at once.
 */
import { useEffect, useRef, useState } from "react";
import { refreshPricesWithLocation } from "@/core/api/costEstimates";
import type { CostEstimate, CostLocation } from "@/core/api/costTypes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { DEFAULT_CURRENCY } from "@/core/utils/money";
import { showLocationRefreshErrorAlert, showUnconvertedAmountsAlert } from "@/flows/cost/costAlerts";
import { createLocationRefreshLoadingProps } from "@/flows/cost/loadingProps";
import { useAppStore } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { useEstimateDraft } from "../estimate/DraftContext";
import { mergeRefresh, unconvertedBy } from "../estimate/estimateEdits";
import { formatLocationString } from "../estimate/estimateSummary";
import { messageOf, type Visit } from "./visit";

/** Prices the estimate for another place. `progress` is for a `LoadingModal`. */
export function useLocationRefresh({ projectId, toolUsed }: Visit) {
  const draft = useEstimateDraft();
  const { getState } = useAppStore();
  const [phase, setPhase] = useState<"idle" | "requesting" | "complete">("idle");
  const [unconverted, setUnconverted] = useState<string[]>([]);
  // The estimates behind earlier successful refreshes, newest first, kept for unconvertedBy. A ref
  // suffices because nothing on screen depends on them.
  const earlier = useRef<CostEstimate[]>([]);
  // Set on unmount, so that a failure arriving later raises no alert over another screen.
  const hasLeft = useRef(false);
  useEffect(() => () => void (hasLeft.current = true), []);

  const refresh = async (location: CostLocation) => {
    const estimate = draft.saveAllChanges();
    if (!estimate) return;
    setPhase("requesting");
    const newLocation = formatLocationString(location);
    try {
      const prices = await refreshPricesWithLocation(
        estimate.materials,
        newLocation,
        selectUser(getState()),
        projectId,
      );
      // Merges into the latest draft and not into `estimate`, which was taken before the request
      // and may be out of date by now.
      draft.update((latest) => mergeRefresh(latest, prices));
      setUnconverted(unconvertedBy(estimate, prices, earlier.current));
      // Added after unconvertedBy has run, so the current estimate is not counted among its own
      // predecessors.
      earlier.current = [estimate, ...earlier.current];
      trackEvent("reno_cost_location_updated_success", { projectId, newLocation, toolUsed });
      setPhase("complete");
    } catch (error) {
      crashReporting.captureException(error);
      trackEvent("reno_cost_location_update_failed", { projectId, toolUsed, error: messageOf(error) });
      setPhase("idle");
      if (!hasLeft.current) showLocationRefreshErrorAlert();
    }
  };

  const progress = {
    ...createLocationRefreshLoadingProps(),
    isVisible: phase !== "idle",
    isComplete: phase === "complete",
    onCompleteAnimationEnd() {
      setPhase("idle");
      // Read after the merge, so the alert names the currency that the draft holds now.
      const currency = draft.getState().costData?.currency || DEFAULT_CURRENCY;
      if (unconverted.length > 0) showUnconvertedAmountsAlert(unconverted, currency);
    },
  };
  return { refresh, progress };
}
