/*
 * Builds the cost entries of the enlarged image's menu and holds the estimate that one of them
 * starts. The entries and the modal's state are returned apart, since the view puts them in
 * different places. A remote setting decides whether the entries are offered at all.
 */
import type { ActionMenuItem } from "@/components/overlays/menus/ActionMenu";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { unlessInline } from "@/core/utils/dataUrl";
import { imageUrl } from "@/core/utils/imageUrl";
import { useCostEstimation } from "@/flows/cost/useCostEstimation";
import { useEstimateChecks } from "@/flows/cost/useSavedEstimates";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectShowCostEstimate } from "@/store/session/remoteConfigSelectors";
import {
  selectWorkspaceProjectCollectionId,
  selectWorkspaceSavedImageOutput,
} from "@/store/workspace/projectSelectors";
import {
  setRenovationGridCurrentOutput,
  setShowSavedEstimates,
  setShowSavedImages,
  setWorkspaceSavedImageId,
} from "@/store/workspace/workspaceActions";

const source = "saved_image_view";

/** The enlarged image's menu entries about costs, and the estimate that one of them starts. */
export function useSavedImageCost(imageId: string) {
  const dispatch = useAppDispatch();
  const isOffered = useAppSelector(selectShowCostEstimate);
  const projectId = useAppSelector(selectWorkspaceProjectCollectionId);
  const output = useAppSelector(selectWorkspaceSavedImageOutput);
  const { hasEstimates, alreadyEstimated } = useEstimateChecks(imageId);
  // The starter stays in this hook; the rest goes to the view as props for its modal.
  const { generateCostEstimate, ...estimation } = useCostEstimation();

  const showSavedEstimates = () => {
    trackEvent("reno_cost_show_saved_clicked", {
      source,
      project_id: projectId,
      has_estimates: hasEstimates,
    });
    // The enlarged image and the list of saved images are closed before the saved estimates open,
    // all within the next frame.
    requestAnimationFrame(() => {
      dispatch(setWorkspaceSavedImageId(undefined));
      dispatch(setShowSavedImages(false));
      dispatch(setShowSavedEstimates(true));
    });
  };

  // An output without a project id counts as belonging to the open project. With "p1" open, an
  // output of "p1" or of no stated project passes, while one of "p2", or no output at all, does
  // not.
  const onCostEstimate = () => {
    // Not every output says whose it is.
    const isOwn = output !== undefined && (output.project_id ?? projectId) === projectId;
    if (!isOwn) {
      logger.warn("[SAVED_IMAGE_VIEW]", "Selected output doesn't belong to current project, resetting");
      dispatch(setRenovationGridCurrentOutput(undefined));
    }
    // For a foreign output the estimate still runs, but from the image's URL alone, without an id
    // that would tie it to a saved image.
    const savedImageId = isOwn ? imageId : undefined;
    trackEvent("reno_cost_clicked", { source, image_id: unlessInline(savedImageId), project_id: projectId });
    void generateCostEstimate({ savedImageId, savedImageUrl: imageUrl(imageId, "original") });
  };

  // Saved estimates are listed only while a project is open. The estimate entry stays visible but
  // disabled once the image has one.
  const saved = { key: "show_saved_estimates", text: "Show Saved Estimates", onSelect: showSavedEstimates };
  const menuItems: ActionMenuItem[] = [
    ...(projectId ? [saved] : []),
    { key: "cost_estimate", text: "Cost Estimate", disabled: alreadyEstimated, onSelect: onCostEstimate },
  ];
  return { menuItems: isOffered ? menuItems : [], estimation };
}
