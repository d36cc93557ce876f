// The workspace that lists a project's renders, under a sheet with the settings of the next.
import type BottomSheet from "@gorhom/bottom-sheet";
import { useRef } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { LayoutSwitchIcon } from "@/components/buttons/LayoutSwitchIcon";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useOnMount } from "@/core/useOnMount";
import { useProjectJobs } from "@/flows/workspace/renovation/useProjectJobs";
import { useWorkspaceBack } from "@/flows/workspace/useWorkspaceBack";
import { WorkspaceToastManager } from "@/flows/workspace/WorkspaceToastManager";
import { useCreationParams } from "@/screens/earlier/classic/config/useCreationParams";
import { dark } from "@/screens/earlier/classic/shared/dark";
import { LightStatusBar } from "@/screens/earlier/classic/shared/LightStatusBar";
import { WaitingOverlays } from "@/screens/earlier/classic/shared/WaitingOverlays";
import { AnalyzerContainer } from "@/screens/earlier/loaders/AnalyzerContainer";
import { WorkspaceCopilot } from "@/screens/earlier/styles/WorkspaceCopilot";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getAppAssets } from "@/store/session/appThunks";
import { selectImageUploadLoading, selectShowAnalyzerContainer } from "@/store/workspace/progressSelectors";
import { selectWorkspaceLayout } from "@/store/workspace/screenSelectors";
import { resetWorkspaceOperation, setWorkspaceLayout } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { useCloseProjectOnLeave } from "../shared/useCloseProjectOnLeave";
import { ExpandableWorkspaceConfig } from "./ExpandableWorkspaceConfig";
import { RenderGroupList } from "./RenderGroupList";

/**
 * The hooks stand here and not in Studio, because Studio is unmounted whenever the analyser takes
 * its place. Were useCloseProjectOnLeave called there, that swap would count as leaving and close
 * the open project.
 */
export function RenovationStudio() {
  const dispatch = useAppDispatch();
  const { isProjectCreation } = useCreationParams();
  // The analyser needs all three conditions below. A project that is just being created goes
  // straight to Studio even while its picture uploads, so its settings and placeholders are there
  // from the start.
  const hasNothing = useAppSelector(selectShowAnalyzerContainer);
  // The analyser has no controls, and without an upload nothing to show.
  const isAnalyzing = useAppSelector(selectImageUploadLoading) && hasNothing && !isProjectCreation;

  useProjectJobs();
  useCloseProjectOnLeave();
  // The void keeps the promise from being returned, since what this callback returns is taken as
  // the cleanup for leaving.
  useOnMount(() => void dispatch(getAppAssets()));

  // One of the two is mounted at a time, so the sheet's stop and the list's scroll position start
  // afresh when Studio comes back. The dark ground lies outside both and does not flicker in the
  // change.
  return <View style={styles.ground}>{isAnalyzing ? <AnalyzerContainer /> : <Studio />}</View>;
}

/**
 * Joins the list and the sheet, which do not know each other: the list reports a scroll down, and
 * the ref made here passes it on to the sheet.
 */
function Studio() {
  const dispatch = useAppDispatch();
  // Any other value, or none, counts as two columns.
  const isSingleColumn = useAppSelector(selectWorkspaceLayout) === "single-column";
  // Empty until the sheet has mounted, hence the optional call below. Collapsing takes the sheet
  // to its lowest stop, where the handle remains to open it again.
  const sheet = useRef<BottomSheet>(null);
  const onBackPress = useWorkspaceBack(() => dispatch(resetWorkspaceOperation()));

  // The animation is asked for before the dispatch, as it concerns the layout that the new number
  // of columns brings about.
  function onLayoutSwitchPress() {
    animateNextLayout();
    dispatch(setWorkspaceLayout(isSingleColumn ? "double-column" : "single-column"));
  }

  // Later siblings are drawn over earlier ones, so the sheet covers the list and the waiting
  // overlays cover both. Screen pads the top edge alone; the list and the sheet add the bottom
  // inset themselves, so their content can run to the lower edge.
  return (
    <>
      <LightStatusBar />
      <WorkspaceCopilot />
      <WorkspaceToastManager />
      <Screen edges={["top"]}>
        <Row justify="space-between" style={styles.header}>
          <IconButton icon="close" label="Close" iconSize={26} color={dark.ink} onPress={onBackPress} />
          <LayoutSwitchIcon singleColumn={isSingleColumn} onPress={onLayoutSwitchPress} />
        </Row>
        <RenderGroupList columns={isSingleColumn ? 1 : 2} onScrolledDown={() => sheet.current?.collapse()} />
      </Screen>
      <ExpandableWorkspaceConfig bottomSheetModalRef={sheet} />
      <WaitingOverlays />
    </>
  );
}

const styles = createStyles(({ spacing }) => ({
  ground: view({ flex: 1, overflow: "hidden", backgroundColor: dark.ground }),
  header: view({ paddingHorizontal: spacing.sm, paddingVertical: spacing.xs }),
}));
