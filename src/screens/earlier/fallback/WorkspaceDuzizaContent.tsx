// The workspace as it was before the canvas: the renders under a floating header, the styles, and the prompt.
import { useEffect, useRef, useState } from "react";
import { Keyboard, Platform, View } from "react-native";
import { coveredIf } from "@/components/overlays/coveredIf";
import type { SheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { ProjectSavedEstimates } from "@/flows/cost/ProjectSavedEstimates";
import { RatingDialog } from "@/flows/rating/RatingDialog";
import { WorkspaceDrawer } from "@/flows/workspace/drawer/WorkspaceDrawer";
import { selectTopLayer } from "@/flows/workspace/layers/WorkspaceLayer";
import { useProjectJobs } from "@/flows/workspace/renovation/useProjectJobs";
import { ProjectSavedImages } from "@/flows/workspace/savedImages/ProjectSavedImages";
import { SavedImageView } from "@/flows/workspace/savedImages/SavedImageView";
import { useScreenshotEvent } from "@/flows/workspace/useScreenshotEvent";
import { WorkspaceToastManager } from "@/flows/workspace/WorkspaceToastManager";
import { WorkspaceCopilot } from "@/screens/earlier/styles/WorkspaceCopilot";
import { AnalyzerContainer } from "@/screens/earlier/loaders/AnalyzerContainer";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceCollection } from "@/store/workspace/collectionSelectors";
import { selectImageUploadLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceCollectionId, selectWorkspaceSavedImageId } from "@/store/workspace/projectSelectors";
import {
  selectWorkspaceShowSavedEstimates,
  selectWorkspaceShowSavedImages,
} from "@/store/workspace/screenSelectors";
import { setShowSavedEstimates } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { useCloseProjectOnLeave } from "../shared/useCloseProjectOnLeave";
import { RenovationInputFooter } from "./footer/RenovationInputFooter";
import { WorkspaceRenovationGrid } from "./grid/WorkspaceRenovationGrid";
import { HEADER_HEIGHT, NewWorkspaceHeader } from "./NewWorkspaceHeader";
import { NewWorkspaceSubViewController } from "./NewWorkspaceSubViewController";
import { WorkspaceBottomSheet } from "./sheet/WorkspaceBottomSheet";
import { WorkspaceFloatingInput } from "./WorkspaceFloatingInput";

type BodyProps = { isReturning?: boolean };

export function WorkspaceDuzizaContent({ isReturning = false }: BodyProps) {
  const isUploading = useAppSelector(selectImageUploadLoading);
  const projectId = useAppSelector(selectWorkspaceCollectionId);
  const collection = useAppSelector(selectWorkspaceCollection);

  useProjectJobs();
  useScreenshotEvent((state) => ({ is_enlarged: Boolean(selectWorkspaceSavedImageId(state)) }));
  useEffect(() => animateNextLayout(), [collection]);
  useCloseProjectOnLeave();

  if (isUploading) return <AnalyzerContainer />;
  return (
    <View style={styles.frame}>
      {/* Another project starts without what was begun on the last. */}
      <Body key={projectId} isReturning={isReturning} />
      <WorkspaceFloatingInput />
      <SavedImageView />
      <WorkspaceDrawer />
      <RatingDialog />
    </View>
  );
}

/**
 * Hears a touch that no control wants, and leaves it alone: a view that took it would keep Android's lists inside it
 * from scrolling. In a browser a click beside a field leaves it anyway, and one inside it would be heard here too.
 */
function dismissKeyboard() {
  if (Platform.OS !== "web") Keyboard.dismiss();
  return false;
}

function Body({ isReturning }: BodyProps) {
  const dispatch = useAppDispatch();
  const [selectedControl, setSelectedControl] = useState(0);
  const bottomSheetModalRef = useRef<SheetHandle>(null);
  const showsImages = useAppSelector(selectWorkspaceShowSavedImages);
  const showsEstimates = useAppSelector(selectWorkspaceShowSavedEstimates);
  const topLayer = useAppSelector(selectTopLayer);
  const showsSavedView = showsImages || showsEstimates;

  // The images win, and would take no touches under estimates that count as open.
  useEffect(() => {
    if (showsImages && showsEstimates) dispatch(setShowSavedEstimates(false));
  }, [dispatch, showsImages, showsEstimates]);

  return (
    <View
      onStartShouldSetResponder={dismissKeyboard}
      {...coveredIf(topLayer === "drawer" || topLayer === "image")}
      style={styles.body}
    >
      <WorkspaceCopilot />
      <WorkspaceToastManager />
      <NewWorkspaceHeader />
      {showsSavedView ? (
        <View style={styles.savedView}>
          {showsImages ? <ProjectSavedImages isClosedByHost /> : <ProjectSavedEstimates isClosedByHost />}
        </View>
      ) : (
        <>
          <WorkspaceRenovationGrid />
          <NewWorkspaceSubViewController
            bottomSheetModalRef={bottomSheetModalRef}
            setSelectedControl={setSelectedControl}
          />
          <RenovationInputFooter isReturning={isReturning} />
        </>
      )}
      <WorkspaceBottomSheet bottomSheetModalRef={bottomSheetModalRef} selectedControl={selectedControl} />
    </View>
  );
}

const styles = createStyles(() => ({
  frame: view({ flex: 1, backgroundColor: "white" }),
  // The header and the footer stack within it, under whatever covers the body.
  body: view({ flex: 1, zIndex: 0 }),
  savedView: view({ flex: 1, marginTop: HEADER_HEIGHT }),
}));
