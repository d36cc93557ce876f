// For a cost screen that starts from the device's own place, or before there is an estimate. The overview does neither.
import { useEffect, useState } from "react";
import type { CostEstimate } from "@/core/api/costTypes";
import { getLocationWithPermission, type LocationWithPermission } from "@/core/device/deviceLocation";
import type { CostOverviewParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";

/**
 * Kept outside the hook, so the placeholder is the same object on each render.
 */
const EMPTY_COST_ESTIMATE: CostEstimate = {
  totalCost: { min: 0, max: 0 },
  materials: [],
  labor: 0,
  permits: 0,
  location: "No data provided",
  confidence: 0,
  detectedChanges: ["No cost estimation data was provided. Please go back and try again."],
  currency: "$",
  costSources: { materials: "N/A", labor: "N/A", permits: "N/A", methodology: "N/A" },
};

/**
 * The effect compares params by identity: a new object with equal contents sends the event again,
 * so the caller must pass a stable one.
 */
export function useAnalytics(params: Partial<CostOverviewParams>) {
  useEffect(() => {
    const { costEstimate, savedImageId, originalImageId, savedImageUrl, originalBeforeImageUrl } = params;
    const pictures = { savedImageId, originalImageId, savedImageUrl, originalBeforeImageUrl };
    trackEvent("reno_cost_screen_entered", { toolUsed: costEstimate?.toolUsed, ...pictures });
  }, [params]);
}

/** With an estimate, the screen itself says when it has loaded. */
export function useCostData({ costEstimate }: Partial<CostOverviewParams>) {
  // Starts as true, but counts only while there is an estimate, so the placeholder never reads as
  // loading.
  const [isLoading, setIsLoading] = useState(true);
  return {
    costData: costEstimate ?? EMPTY_COST_ESTIMATE,
    isLoading: isLoading && Boolean(costEstimate),
    setIsLoading,
  };
}

/**
 * Gives null and false until the answer comes. A setIsLoading made anew on each render would
 * restart the request each time, so pass a stable function such as a state setter.
 */
export function useLocationData(enabled: boolean, setIsLoading: (isLoading: boolean) => void) {
  const [found, setFound] = useState<LocationWithPermission>({
    locationData: null,
    permissionGranted: false,
  });
  useEffect(() => {
    if (!enabled) return;
    // Each run of the effect has its own flag. The cleanup clears it, so an answer that arrives
    // after unmounting or a changed dependency sets no state and calls nobody.
    let isWanted = true;
    void getLocationWithPermission().then((answer) => {
      if (!isWanted) return;
      setFound(answer);
      // Loading ends with either answer, permission granted or not.
      setIsLoading(false);
    });
    return () => void (isWanted = false);
  }, [enabled, setIsLoading]);
  return { locationData: found.locationData, locationPermissionGranted: found.permissionGranted };
}
