// From the wish to know what an edit costs to the cost overview. It shows its own refusals and failures.
import { useEffect, useRef, useState } from "react";
import { estimateRenovationCost } from "@/core/api/costEstimates";
import { logger } from "@/core/logger";
import { navigate } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { unlessInline } from "@/core/utils/dataUrl";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { useAppStore } from "@/store/hooks";
import { selectUser } from "@/store/session/sessionSelectors";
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
import { getProjectTypeContext, useEnhancedAIContext } from "./estimateContext";
import { validateCostEstimation } from "./validateCostEstimation";

export type CostEstimateTarget = {
  /** The picture to price. */
  savedImageId?: string;
  savedImageUrl?: string;
  /** The picture before the edit; the project's own when left out. */
  originalImageId?: string;
  originalBeforeImageUrl?: string;
  /** The tool that made it. What was made on the canvas has none, whatever tool lies open beneath. */
  toolUsed?: string;
  width?: number;
  height?: number;
};

const refusals = {
  "no-changes": showNoChangesDetectedAlert,
  "already-estimated": showEstimateAlreadySavedAlert,
};

/** A quick check for a saved estimate shows no window: a refusal would make it flash. */
const SILENT_CHECK_MS = 400;

export function useCostEstimation() {
  const { getState } = useAppStore();
  const getAIContext = useEnhancedAIContext();
  const [phase, setPhase] = useState<"idle" | "checking" | "requesting" | "complete">("idle");
  /** An answer counts only while it is the one asked for: not after a cancel or the caller's closing. */
  const wanted = useRef<CostEstimateTarget>(undefined);
  useEffect(() => () => void (wanted.current = undefined), []);

  const estimate = async (target: CostEstimateTarget, savedImageId: string, originalImageId: string) => {
    const state = getState();
    const user = selectUser(state);
    const projectId = selectWorkspaceProjectCollectionId(state);
    const isWanted = () => wanted.current === target;
    const isSameProject = () => selectWorkspaceProjectCollectionId(getState()) === projectId;
    const slowCheck = setTimeout(() => isWanted() && setPhase("checking"), SILENT_CHECK_MS);
    const verdict = await validateCostEstimation(
      { selectedOutput: savedImageId, inputImageId: originalImageId, projectId },
      user,
    );
    clearTimeout(slowCheck);
    if (!isWanted()) return;
    if (!isSameProject()) return setPhase("idle");
    if (!verdict.isValid) {
      setPhase("idle");
      return refusals[verdict.reason]();
    }

    setPhase("requesting");
    const { toolUsed } = target;
    const size = selectWorkspaceOutputImageSize(state);
    const finalWidth = size.width || target.width || null;
    const finalHeight = size.height || target.height || null;
    const beforeImageUrl = imageUrlFromUnknown(originalImageId);
    const afterImageUrl = imageUrlFromUnknown(savedImageId);
    const request = {
      beforeImage: beforeImageUrl,
      afterImage: afterImageUrl,
      toolUsed,
      additionalContext: getProjectTypeContext(toolUsed, finalWidth ?? 0, finalHeight ?? 0),
      aiContext: getAIContext(toolUsed, savedImageId),
    };
    const costEstimate = await estimateRenovationCost(request, user, projectId);
    if (!isWanted()) return;
    if (!isSameProject()) return setPhase("idle");

    setPhase("complete");
    navigate("CostOverviewScreen", {
      savedImageId,
      savedImageUrl: target.savedImageUrl,
      originalImageId,
      originalBeforeImageUrl: target.originalBeforeImageUrl ?? beforeImageUrl,
      costEstimate,
      beforeImageUrl,
      afterImageUrl,
      toolUsed,
      finalWidth,
      finalHeight,
      locationEnabled: true,
      projectId,
      source: "new_estimate",
    });
  };

  /** Never fails towards its caller, and does nothing while a run is under way. */
  const generateCostEstimate = async (given: CostEstimateTarget) => {
    if (wanted.current) return;
    const originalImageId = given.originalImageId || selectInputImageId(getState());
    logger.debug("Image IDs", unlessInline(given.savedImageId), unlessInline(originalImageId));
    if (!given.savedImageId || !originalImageId) return showNoChangesDetectedAlert();
    const target = (wanted.current = { ...given });
    await estimate(target, given.savedImageId, originalImageId).catch(() => {
      if (wanted.current !== target) return;
      setPhase("idle");
      showCostEstimationErrorAlert();
    });
    if (wanted.current === target) wanted.current = undefined;
  };

  const cancelCostEstimation = () => {
    trackEvent("reno_cost_cancelled", {
      project_id: selectWorkspaceProjectCollectionId(getState()),
      tool_used: wanted.current?.toolUsed,
      saved_image_id: unlessInline(wanted.current?.savedImageId),
      original_image_id: unlessInline(wanted.current?.originalImageId),
      space: "space",
      timestamp: new Date().toISOString(),
    });
    wanted.current = undefined;
    setPhase("idle");
  };

  return {
    generateCostEstimate,
    isGeneratingCost: phase !== "idle",
    isCheckingSavedEstimates: phase === "checking",
    isCostGenerationComplete: phase === "complete",
    /** For the progress window, once it has shown the end. */
    handleCostGenerationComplete: () => setPhase("idle"),
    cancelCostEstimation,
  };
}
