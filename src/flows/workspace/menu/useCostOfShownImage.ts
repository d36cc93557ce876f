import { logger } from "@/core/logger";
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { unlessInline } from "@/core/utils/dataUrl";
import { imageUrl, storedImageId } from "@/core/utils/imageUrl";
import { showNoProjectAlert } from "@/flows/cost/costAlerts";
import type { CostEstimateTarget } from "@/flows/cost/useCostEstimation";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import {
  selectWorkspaceCollectionId,
  selectWorkspaceProjectOutputs,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";

export type OwnPicture = {
  reference: string | undefined;
  isOfProject: boolean;
  /** The one that made it, which need not be the one that is open. */
  toolUsed?: string;
};

/** By its id, a picture is known again as the project's own, or as one that has an estimate. */
export const idOf = ({ reference }: OwnPicture) => reference && storedImageId(reference);

/** A result that says itself that it belongs to another project. */
const isForeign = (state: RootState, imageId: string) => {
  const owner = selectWorkspaceProjectOutputs(state).find(
    ({ asset }) => asset.asset_id === imageId,
  )?.project_id;
  return owner !== undefined && owner !== selectWorkspaceCollectionId(state);
};

/** Prices the shown result against the project's own picture. */
export function useCostOfShownImage(
  generateCostEstimate: (target: CostEstimateTarget) => Promise<void>,
  ownPicture?: OwnPicture,
) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();

  return async () => {
    const state = getState();
    const projectId = selectWorkspaceCollectionId(state);
    if (!projectId || ownPicture?.isOfProject === false) return showNoProjectAlert();

    let imageId = ownPicture ? idOf(ownPicture) : selectWorkspaceRenovationGridOutput(state);
    if (imageId && isForeign(state, imageId)) {
      logger.warn("[EXTRA_OPTIONS]", "Selected output belongs to different project, resetting");
      imageId = undefined;
      dispatch(setRenovationGridCurrentOutput(undefined));
    }
    trackEvent("reno_cost_clicked", {
      source: "workspace_extra_options",
      image_id: unlessInline(imageId),
      project_id: projectId,
    });
    const target = {
      savedImageId: imageId,
      savedImageUrl: imageId && imageUrl(imageId, "original"),
      toolUsed: ownPicture?.toolUsed,
    };
    try {
      await generateCostEstimate(target);
    } catch (error) {
      logger.error("Cost estimate error", error);
      showToast({ title: "Failed to generate estimate", preset: "error", duration: 1500 });
    }
  };
}
