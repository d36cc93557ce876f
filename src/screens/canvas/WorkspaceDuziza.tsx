// The workspace screen: a picture on its way to become a project, then that project's canvas.
import { StatusBar } from "expo-status-bar";
import { View } from "react-native";
import type { RouteParams } from "@/core/routes";
import { useProjectJobs } from "@/flows/workspace/renovation/useProjectJobs";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceImageAnalyzerLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { Canvas } from "./Canvas";
import { useCanvasEvents } from "./hooks/useCanvasEvents";
import { usePromptHistory } from "./hooks/usePromptHistory";
import { useLandscape } from "@/components/pictures/landscape/useLandscape";
import { RenovationLoadingOverlay } from "./RenovationLoadingOverlay";

type WorkspaceDuzizaProps = { route: { params: RouteParams["MobileWorkspaceScreen"] } };

export function WorkspaceDuziza({ route }: WorkspaceDuzizaProps) {
  // The params may be absent altogether, which counts as not returning.
  const isReturning = route.params?.isReturning ?? false;
  // These hooks stand above the branch below, so they run during an upload too, when no canvas is
  // mounted.
  useProjectJobs();
  usePromptHistory();
  useCanvasEvents({ isReturning });
  const landscape = useLandscape();
  const isUploading = useAppSelector(selectWorkspaceImageAnalyzerLoading);
  const projectId = useAppSelector(selectWorkspaceCollectionId);

  // The upload takes the whole screen in place of the canvas. Whatever the canvas keeps in its own
  // state is therefore gone once an upload starts, and a fresh canvas is mounted when it ends. The
  // overlay reads the same flag from the store, so it needs no props.
  if (isUploading) {
    return (
      <View style={styles.upload}>
        <StatusBar style="light" />
        <RenovationLoadingOverlay />
      </View>
    );
  }
  // Another project starts on a canvas of its own, without what was begun on the last.
  return <Canvas key={projectId} isReturning={isReturning} landscape={landscape} />;
}

/**
 * The dark ground fills the screen behind the overlay, which only lays itself over its parent and
 * has no size of its own.
 */
const styles = createStyles((theme) => ({
  upload: view({ flex: 1, backgroundColor: theme.colors.gray[900] }),
}));
