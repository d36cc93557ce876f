/*
 * Connects the cost card on the saved picture to the estimation flow and to the canvas. Pressing
 * the card starts an estimate through `useCostEstimation`, whose remaining values feed the loading
 * modal. When an estimate exists already, the card is disabled and the other path leaves this
 * screen, with three flags in the store telling the canvas what to show.
 */
import { useNavigation } from "@react-navigation/native";
import { closeScreens, goBack, isInStack } from "@/core/navigation";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { unlessInline } from "@/core/utils/dataUrl";
import { showNoProjectAlert } from "@/flows/cost/costAlerts";
import { CostEstimateCard } from "@/flows/cost/CostEstimateCard";
import { CostLoadingModal } from "@/flows/cost/CostLoadingModal";
import { useCostEstimation } from "@/flows/cost/useCostEstimation";
import { useEstimateChecks } from "@/flows/cost/useSavedEstimates";
import type { FlowNavigation } from "@/flows/projectFlow/flowNavigation";
import { openCanvas } from "@/flows/projectFlow/openCanvas";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import {
  setShowSavedEstimates,
  setShowSavedImages,
  setWorkspaceSavedImageId,
} from "@/store/workspace/workspaceActions";

const source = "download_after_save_screen";

/** It cannot show estimates: the canvas takes its place. */
const camera = "VizoLiveScreen";

/** Prices the saved picture; once it has a saved estimate, leads back to the project's estimates. */
export function CostOffer({ pictures }: { pictures: RouteParams["AfterSaveScreen"] }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<FlowNavigation>();
  const projectId = useAppSelector(selectWorkspaceProjectCollectionId);
  const { alreadyEstimated } = useEstimateChecks(pictures.savedImageId);
  // Everything but the starter goes to `CostLoadingModal` unchanged, so whatever the hook returns
  // besides it has to fit the modal's props.
  const { generateCostEstimate, ...estimation } = useCostEstimation();

  const estimate = () => {
    // Stops before the event, so a press without a project is not counted as a click on the price.
    if (!projectId) return showNoProjectAlert();
    // The event gets the id without inline picture data, while `generateCostEstimate` below
    // receives the pictures as they came.
    const image_id = unlessInline(pictures.savedImageId);
    trackEvent("reno_cost_clicked", {
      source,
      image_id,
      project_id: projectId,
      tool_used: pictures.toolUsed,
    });
    void generateCostEstimate(pictures);
  };

  const showSavedEstimates = () => {
    trackEvent("reno_cost_show_saved_clicked", { source, project_id: projectId, has_estimates: true });
    // With the camera in the stack, going back could lead to it. So the canvas first replaces this
    // screen, and then the camera is taken out from under it. In the other case the screen below
    // is simply returned to.
    if (isInStack(camera)) {
      openCanvas(navigation, "replace", {});
      closeScreens([camera]);
    } else goBack();
    // The three belong together: no saved image stays selected, the list of images closes and the
    // list of estimates opens. Leaving one out could keep the earlier view open alongside the
    // estimates.
    dispatch(setWorkspaceSavedImageId(undefined));
    dispatch(setShowSavedImages(false));
    dispatch(setShowSavedEstimates(true));
  };

  return (
    <>
      <CostEstimateCard
        disabled={alreadyEstimated}
        onPress={estimate}
        onShowSavedEstimates={showSavedEstimates}
      />
      <CostLoadingModal {...estimation} />
    </>
  );
}
