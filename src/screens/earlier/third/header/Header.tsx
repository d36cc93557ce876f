/*
 * Carries the back, tour, See All and Save buttons and mounts the question asked after renders.
 * See All and Save are disabled until there is a current result. Back passes through several
 * checks, each of which can end it, before the screen is left. The handlers read the store with
 * getState, so after a wait they see the state of that moment and not of the last render.
 */
import { useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { saveImage } from "@/core/device/useSaveImage";
import { navigate, openTab, useOwnScreen } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOneAtATime } from "@/core/useOneAtATime";
import { imageUrl } from "@/core/utils/imageUrl";
import { confirmLeavingRender, offerSignUpBeforeLeaving } from "@/flows/workspace/leaveGuard";
import { AllPhotosModal } from "@/screens/earlier/allPhotos/AllPhotosModal";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import {
  selectInputImageId,
  selectWorkspaceOutputImages,
  selectWorkspaceRenovationGridOutput,
} from "@/store/workspace/projectSelectors";
import { setRenovationGridCurrentOutput } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { PillButton } from "../PillButton";
import { selectIsRendering } from "../rendering";
import { useStartTour } from "../tour/TourHost";
import { AfterRenderFeedback } from "./AfterRenderFeedback";

/**
 * Selecting the number instead of the list spares the header a redraw when the list changes but
 * its length does not.
 */
const selectOutputCount = (state: RootState) => selectWorkspaceOutputImages(state).length;

const goBackToHomeFromWorkspace = () => openTab("Projects", { from: "Workspace", isRenovated: false });

/** `onGoBack` answers true when it has taken the back press over. */
export function Header({ onGoBack }: { onGoBack: () => Promise<boolean> }) {
  const { isInFront } = useOwnScreen();
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const currentId = useAppSelector(selectWorkspaceRenovationGridOutput);
  const count = useAppSelector(selectOutputCount);
  // State keeps the count from the first render, so the two numbers together tell what this visit
  // has added. Mounted with 4 results and now at 6, the header reports isRenovated as true.
  const [firstCount] = useState(count);
  const [showsAllPhotos, setShowsAllPhotos] = useState(false);
  const startTour = useStartTour();
  // Back and Save have an instance each, so a save under way is not counted against a back press.
  const leaving = useOneAtATime();
  const saving = useOneAtATime();

  const backPressOnWorkspace = () =>
    leaving.run(async (isOpen) => {
      // A running render comes first: it asks for confirmation, and the owner's onGoBack is then
      // not consulted at all.
      if (selectIsRendering(getState())) return void confirmLeavingRender(goBackToHomeFromWorkspace);
      // isOpen is asked after the wait, since its answer may have changed in the meantime.
      if ((await onGoBack()) || !isOpen()) return;
      if (selectIsLoggedIn(getState())) return goBackToHomeFromWorkspace();
      // The details are passed as a function, so the counts are compared when it is called and not
      // at the press.
      offerSignUpBeforeLeaving(goBackToHomeFromWorkspace, () => ({
        from: "Workspace",
        isRenovated: selectOutputCount(getState()) > firstCount,
      }));
    });

  const onTourPress = () => {
    trackEvent("walkthrough_info_clicked");
    startTour();
  };

  const onSavePress = () =>
    saving.run(async () => {
      // The order matters: nothing is saved without a current picture, and a failed save does not
      // navigate. isInFront comes last because the user may have moved on during the save, and
      // navigating then would pull them away.
      if (!currentId || !(await saveImage(currentId)) || !isInFront()) return;
      navigate("AfterSaveScreen", {
        savedImageId: currentId,
        originalImageId: selectInputImageId(getState()),
        savedImageUrl: imageUrl(currentId, "original"),
      });
    });

  // The photo list is mounted only while shown, so each opening starts with fresh state.
  return (
    <Row justify="space-between" style={styles.header}>
      <Row gap={8}>
        <IconButton icon="chevron-left" label="Back" tone="white" size={38} onPress={backPressOnWorkspace} />
        <IconButton icon="information" label="Take the tour" tone="white" size={38} onPress={onTourPress} />
      </Row>
      <Row gap={8}>
        <PillButton
          icon="images-outline"
          label="See All"
          disabled={!currentId}
          onPress={() => setShowsAllPhotos(true)}
        />
        <PillButton icon="download" label="Save" disabled={!currentId} onPress={() => void onSavePress()} />
      </Row>
      {showsAllPhotos && (
        <AllPhotosModal
          isOpen
          onClose={() => setShowsAllPhotos(false)}
          onImagePress={(imageId) => {
            dispatch(setRenovationGridCurrentOutput(imageId));
            setShowsAllPhotos(false);
          }}
        />
      )}
      <AfterRenderFeedback count={count} firstCount={firstCount} />
    </Row>
  );
}

/**
 * The picture comes after the header in the workspace, so without the zIndex it would be drawn
 * over it where they overlap.
 */
const styles = createStyles(({ spacing }) => ({
  header: view({ zIndex: 1000, paddingHorizontal: spacing.base, paddingVertical: spacing.sm }),
}));
