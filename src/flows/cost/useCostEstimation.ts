// From the wish to know what an edit costs to the cost overview. It shows its own refusals and failures.
import { useRef, useState } from "react";
import { estimateRenovationCost } from "@/core/api/costEstimates";
import { navigate } from "@/core/navigation";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { useAppStore } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
import { selectPanelSelectedToolId } from "@/store/workspace/panelSelectors";
import {
  selectInputImageId,
  selectWorkspaceOutputImageSize,
  selectWorkspaceProjectCollectionId,
} from "@/store/workspace/projectSelectors";
import {
  showCostEstimationErrorAlert,
  showEstimateAlreadySavedAlert,
  showNoChangesDetectedAlert,
} from "./costAlerts";
import { validateCostEstimation } from "./validateCostEstimation";

export type CostEstimateTarget = {
  /** The picture to price. */
  savedImageId?: string;
  savedImageUrl?: string;
  /** The picture before the edit; the project's own when left out. */
  originalImageId?: string;
  originalBeforeImageUrl?: string;
  width?: number;
  height?: number;
};

const refusals = {
  "no-changes": showNoChangesDetectedAlert,
  "already-estimated": showEstimateAlreadySavedAlert,
};

export function useCostEstimation() {
  const { getState } = useAppStore();
  const [isGeneratingCost, setIsGeneratingCost] = useState(false);
  const [isCostGenerationComplete, setIsCostGenerationComplete] = useState(false);
  /** Changes with every request and every cancel: an answer counts only while it is the one asked for. */
  const request = useRef(0);

  const handleCostGenerationComplete = () => {
    setIsGeneratingCost(false);
    setIsCostGenerationComplete(false);
  };

  const generateCostEstimate = async (target: CostEstimateTarget) => {
    const state = getState();
    const user = selectUser(state);
    const projectId = selectWorkspaceProjectCollectionId(state);
    const toolUsed = selectPanelSelectedToolId(state) || undefined;
    const { savedImageId, savedImageUrl } = target;
    const originalImageId = target.originalImageId || selectInputImageId(state);
    if (!savedImageId || !originalImageId) return showNoChangesDetectedAlert();

    const asked = ++request.current;
    try {
      const verdict = await validateCostEstimation(
        { selectedOutput: savedImageId, inputImageId: originalImageId, projectId },
        user,
        projectId,
      );
      if (asked !== request.current) return;
      if (!verdict.isValid) return refusals[verdict.reason]();

      setIsGeneratingCost(true);
      const beforeImageUrl = imageUrlFromUnknown(originalImageId);
      const afterImageUrl = imageUrlFromUnknown(savedImageId);
      const costEstimate = await estimateRenovationCost(
        { beforeImage: beforeImageUrl, afterImage: afterImageUrl, toolUsed },
        user,
        projectId,
      );
      if (asked !== request.current) return;
      setIsCostGenerationComplete(true);
      const size = selectWorkspaceOutputImageSize(state);
      navigate("CostOverviewScreen", {
        savedImageId,
        savedImageUrl,
        originalImageId,
        originalBeforeImageUrl: target.originalBeforeImageUrl ?? beforeImageUrl,
        costEstimate,
        beforeImageUrl,
        afterImageUrl,
        toolUsed,
        finalWidth: size.width || target.width,
        finalHeight: size.height || target.height,
        locationEnabled: true,
        projectId,
        source: "new_estimate",
      });
    } catch {
      if (asked !== request.current) return;
      handleCostGenerationComplete();
      showCostEstimationErrorAlert();
    }
  };

  return {
    generateCostEstimate,
    isGeneratingCost,
    isCostGenerationComplete,
    /** For the progress window, once it has shown the end. */
    handleCostGenerationComplete,
    cancelCostEstimation: () => {
      request.current += 1;
      handleCostGenerationComplete();
    },
  };
}
