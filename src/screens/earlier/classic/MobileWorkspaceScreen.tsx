// The workspace that shows one result at a time, above the settings of the next.
import { useEffect, useRef } from "react";
import { ScrollView, View } from "react-native";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Screen } from "@/components/layout/Screen";
import { appAnalytics } from "@/core/services/analytics/appAnalytics";
import { useOnMount } from "@/core/useOnMount";
import { MobileWorkspaceImageViewer } from "@/flows/workspace/outputViewer/MobileWorkspaceImageViewer";
import { useProjectJobs } from "@/flows/workspace/renovation/useProjectJobs";
import { useAppSelector } from "@/store/hooks";
import {
  selectImageUploadLoading,
  selectWorkspaceOperationLoading,
} from "@/store/workspace/progressSelectors";
import { selectFocusedImage } from "@/store/workspace/projectSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { MobileWorkspaceBottomSheet } from "./config/MobileWorkspaceBottomSheet";
import { RenovateButton, useRenovateBarHeight } from "./config/RenovateButton";
import { dark } from "./shared/dark";
import { LightStatusBar } from "./shared/LightStatusBar";
import { ToolkitTiles } from "./shared/ToolkitTiles";
import { WaitingOverlays } from "./shared/WaitingOverlays";
import { MobileWorkspaceHeader } from "./single/MobileWorkspaceHeader";
import { MobileWorkspaceImageContainer } from "./single/MobileWorkspaceImageContainer";

export function MobileWorkspaceScreen() {
  const isRendering = useAppSelector(selectWorkspaceOperationLoading);
  const isUploading = useAppSelector(selectImageUploadLoading);
  const barHeight = useRenovateBarHeight();
  const column = useRef<ScrollView>(null);
  useProjectJobs();
  useOnMount(() => void appAnalytics.logEvent("workspace_screen_viewed"));
  // The settings may have pushed the picture out of sight.
  useEffect(() => {
    if (isRendering) column.current?.scrollTo({ y: 0 });
  }, [isRendering]);

  return (
    <View style={styles.ground}>
      <LightStatusBar />
      <Screen edges={["top"]}>
        <MobileWorkspaceHeader />
        <View style={[styles.fill, { paddingBottom: barHeight }]}>
          <ScrollView ref={column} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
            <MobileWorkspaceImageContainer />
            <MobileWorkspaceFooter />
            <View style={styles.settings}>
              <MobileWorkspaceBottomSheet />
            </View>
          </ScrollView>
          <RenovateButton loading={isRendering} initialLoading={isUploading} />
        </View>
        <KeyboardSpacer />
      </Screen>
      <MobileWorkspaceImageViewer />
      <WaitingOverlays />
    </View>
  );
}

function MobileWorkspaceFooter() {
  const image = useAppSelector(selectFocusedImage);
  return <ToolkitTiles image={image} ink={dark.ink} dimsEraser style={styles.footer} />;
}

const styles = createStyles(({ spacing, borderRadius }) => ({
  ground: view({ flex: 1, backgroundColor: dark.ground }),
  fill: view({ flex: 1 }),
  column: view({ flexGrow: 1, gap: spacing.sm }),
  footer: view({ borderRadius: borderRadius.xl, backgroundColor: dark.sheet }),
  settings: view({
    flexGrow: 1,
    paddingTop: spacing.lg,
    borderTopLeftRadius: borderRadius.xxl,
    borderTopRightRadius: borderRadius.xxl,
    backgroundColor: dark.sheet,
  }),
}));
