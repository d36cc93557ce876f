import { trackEvent } from "@/core/services/analytics/trackEvent";
import { LoadingModal } from "./LoadingModal";
import type { useCostEstimation } from "./useCostEstimation";

const messages = [
  "Analyzing image edits...",
  "Calculating material costs for your space...",
  "Checking local-market prices for your space...",
  "Finalizing cost estimate...",
];

type CostLoadingModalProps = Omit<ReturnType<typeof useCostEstimation>, "generateCostEstimate">;

/** Takes what `useCostEstimation` returns, and stands beside whatever asks for an estimate. */
export function CostLoadingModal({
  isGeneratingCost,
  isCostGenerationComplete,
  handleCostGenerationComplete,
  cancelCostEstimation,
}: CostLoadingModalProps) {
  return (
    <LoadingModal
      isVisible={isGeneratingCost}
      isComplete={isCostGenerationComplete}
      onCompleteAnimationEnd={handleCostGenerationComplete}
      title="Generating your cost estimate."
      subtitle="Hold tight. And don't worry. You can always make more edits until the estimate works with your budget."
      estimatedTime={60}
      loadingMessages={messages}
      onCancel={() => {
        trackEvent("reno_cost_cancel_clicked", { space: "space", timestamp: new Date().toISOString() });
        cancelCostEstimation();
      }}
    />
  );
}
