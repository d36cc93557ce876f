/*
 * Starts a cost estimate for the shown result and tells whether one is running or already exists
 * for that picture. The picture is found through selectShownOutput both times: subscribed to for
 * the existing estimate, and read afresh from the store at the moment of the press.
 */
import { TOAST_DURATION } from "@/theme/constants";
import { runHaptic } from "@/core/device/haptics";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { imageUrl } from "@/core/utils/imageUrl";
import { useCostEstimation } from "@/flows/cost/useCostEstimation";
import { useEstimateChecks } from "@/flows/cost/useSavedEstimates";
import { useAppSelector, useAppStore } from "@/store/hooks";
import { selectShownOutput } from "./renovationSelectors";

/** What the shown result would cost. */
export function useOutputCost() {
  const { getState } = useAppStore();
  const { generateCostEstimate, ...estimation } = useCostEstimation();
  // No progress window stands here to say when it has shown the end.
  const isGeneratingCost = estimation.isGeneratingCost && !estimation.isCostGenerationComplete;
  const { alreadyEstimated: isCurrentImageEstimated } = useEstimateChecks(
    useAppSelector((state) => selectShownOutput(state)?.asset.asset_id),
  );

  const handleCostEstimate = async () => {
    // While the input is shown there is no output, so the press ends here, before the haptic and
    // the event.
    const imageId = selectShownOutput(getState())?.asset.asset_id;
    if (!imageId) return;
    runHaptic();
    trackEvent("reno_cost_clicked", { source: "renovation_footer", image_id: imageId });
    try {
      await generateCostEstimate({ savedImageId: imageId, savedImageUrl: imageUrl(imageId, "original") });
    } catch {
      // The failure stops here, so callers see the promise resolve either way. The toast counts in
      // thousandths of the constant's unit: a constant of 3 would be passed as 3000.
      showToast({
        title: "Failed to generate estimate",
        preset: "error",
        duration: TOAST_DURATION * 1000,
      });
    }
  };

  return { isGeneratingCost, isCurrentImageEstimated, handleCostEstimate };
}
