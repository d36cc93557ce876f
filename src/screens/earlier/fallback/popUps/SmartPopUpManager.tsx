/*
 * Shows one of two suggestions, staging or spot, according to the name held in the workspace
 * state. Each can be tried, skipped or closed, and all three clear that name, which hides the
 * pop-up. Trying staging first creates a project on the server and then navigates, while trying
 * spot fills the panel state and navigates at once. Skips are reported as events; a plain close is
 * not.
 */
import { StyleSheet } from "react-native";
import { Picture } from "@/components/pictures/Picture";
import { VideoPlayer } from "@/components/pictures/VideoPlayer";
import { createVirtualStagingProject } from "@/core/api/virtualStagingApi";
import { config } from "@/core/config";
import { navigate } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { popupSkipped } from "@/flows/workspace/renovation/useRenovationPrompt";
import { useAppSelector, useAppStore } from "@/store/hooks";
import {
  selectInputImageId,
  selectWorkspaceInputAsset,
  selectWorkspaceOutputImageSize,
} from "@/store/workspace/projectSelectors";
import { selectWorkspaceActiveSmartPopup } from "@/store/workspace/screenSelectors";
import {
  setPanelBeforeImageId,
  setPanelImageDimensions,
  setPanelSelectedToolId,
  setWorkspaceActiveSmartPopup,
} from "@/store/workspace/workspaceActions";
import { SuggestionPopUp } from "./SuggestionPopUp";
import { useStagingCheck } from "./useStagingCheck";

/** Draws the suggestion that the workspace names, and raises the one for staging itself. */
export function SmartPopUpManager() {
  // `getState` lets the handlers read values at the moment they run, which matters after the wait
  // for the server.
  const { dispatch, getState } = useAppStore();
  const activeSmartPopup = useAppSelector(selectWorkspaceActiveSmartPopup);
  const { isRunning, run } = useOneAtATime();
  useStagingCheck();

  const close = () => void dispatch(setWorkspaceActiveSmartPopup(undefined));

  // `isOpen` is asked after the request and not before, since the user can leave while it runs.
  // The name in the store is compared too, in case the pop-up was closed or replaced.
  const onTryNowStaging = async (isOpen: () => boolean) => {
    const assetId = selectWorkspaceInputAsset(getState())?.id;
    // A failed request becomes undefined, which leads to the promo screen below instead of an
    // error.
    const virtualStagingProject = await createVirtualStagingProject({ assetId }).catch(() => undefined);
    // Who has closed the pop-up meanwhile stays in the workspace.
    if (!isOpen() || selectWorkspaceActiveSmartPopup(getState()) !== "staging") return;
    // It must come after the check above, which needs the name to be still "staging".
    close();
    if (!virtualStagingProject) return navigate("NewVirtualStagingPromoScreen");
    trackEvent("smart_popup_staging_clicked", {}, true);
    navigate("NewVirtualStagingScreen", { virtualStagingProject });
  };

  // The picture, its dimensions and the tool are put into the panel state before navigating, so
  // the next screen finds them on its first draw.
  const onTryNowSpot = () => {
    const { width, height } = selectWorkspaceOutputImageSize(getState());
    close();
    dispatch(setPanelBeforeImageId(selectInputImageId(getState())));
    // A width or height of 0 or undefined becomes 1, so a ratio made from the two never divides by
    // zero.
    dispatch(setPanelImageDimensions({ width: width || 1, height: height || 1 }));
    dispatch(setPanelSelectedToolId("transform"));
    navigate("ZedeVivavuScreen", { from: "renovation" });
  };

  return (
    <>
      <SuggestionPopUp
        visible={activeSmartPopup === "staging"}
        title="Are you trying to stage your room?"
        message="Virtual Staging mode automatically places furniture in your room with a single tap."
        tryLabel="Try Virtual Staging"
        isOpening={isRunning}
        onTry={() => void run(onTryNowStaging)}
        onSkip={() => {
          close();
          trackEvent("smart_popup_staging_skipped");
        }}
        onClose={close}
      >
        <VideoPlayer
          source={`${config.hosts.video}/videos/staging.mp4`}
          resizeMode="cover"
          isMuted
          loop
          shouldPlay
          style={styles.fill}
        />
      </SuggestionPopUp>
      <SuggestionPopUp
        visible={activeSmartPopup === "spot"}
        title="Are you trying to add or change something in your space?"
        message="If you want to change or replace specific items in your space, you can use the Zede Vivavu to select an area and modify only that area."
        tryLabel="Try Zede Vivavu"
        onTry={onTryNowSpot}
        onSkip={() => {
          close();
          // Only the skip sets this flag; closing or trying leaves it alone. A failed write is
          // ignored, and the pop-up is gone by then either way.
          popupSkipped.set(true).catch(() => undefined);
          trackEvent("smart_popup_spot_skipped");
        }}
        onClose={close}
      >
        <Picture source="spotv2.jpg" style={styles.fill} />
      </SuggestionPopUp>
    </>
  );
}

/**
 * Lets the video and the picture take the whole media area of their pop-up.
 */
const styles = StyleSheet.create({ fill: { width: "100%", height: "100%" } });
