/*
 * Connects the state of a running cost estimation to the general loading window. The flags decide
 * whether it is shown, what it says and when it is complete; its cancel button and its end call
 * back into the same hook's functions.
 */
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { LoadingModal } from "./LoadingModal";
import { createCostEstimationLoadingProps } from "./loadingProps";
import type { useCostEstimation } from "./useCostEstimation";

const space = "space";

type CostLoadingModalProps = Omit<ReturnType<typeof useCostEstimation>, "generateCostEstimate">;

/** Takes what `useCostEstimation` returns, and stands beside whatever asks for an estimate. */
export function CostLoadingModal({
  isGeneratingCost,
  isCheckingSavedEstimates,
  isCostGenerationComplete,
  handleCostGenerationComplete,
  cancelCostEstimation,
}: CostLoadingModalProps) {
  const handleCostEstimationCancel = () => {
    trackEvent("reno_cost_cancel_clicked", { space, timestamp: new Date().toISOString() });
    cancelCostEstimation();
  };
  // Props after the spread win over those of the same name in it. An undefined `message` leaves
  // the card to its rotating messages.
  return (
    <LoadingModal
      {...createCostEstimationLoadingProps(space, handleCostEstimationCancel)}
      isVisible={isGeneratingCost}
      message={isCheckingSavedEstimates ? "Checking your saved estimates..." : undefined}
      isComplete={isCostGenerationComplete}
      onCompleteAnimationEnd={handleCostGenerationComplete}
    />
  );
}
