/*
 * Shows the settings of the next render and switches on whether the workspace is a sketch. A
 * sketch gets only its description field. Otherwise the style ideas, the areas to preserve and the
 * style and colour tone pickers stand one above the other. No props come in and nothing is handed
 * back.
 */
import { View } from "react-native";
import { PreserveAreasContainer } from "@/screens/earlier/preserve/PreserveAreasContainer";
import { usePreservedObjects } from "@/screens/earlier/third/usePreservedObjects";
import { useAppSelector } from "@/store/hooks";
import { selectIsSketch } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { dark } from "../shared/dark";
import { MobileWorkspaceStylesWidget } from "./MobileWorkspaceStylesWidget";
import { SketchGuidance } from "./SketchGuidance";
import { WorkspaceCustomStyleList } from "./WorkspaceCustomStyleList";

/** The settings of the next render. The sheet or the column that they stand in is the caller's. */
export function MobileWorkspaceBottomSheet() {
  // Called for its effect alone, before the branch, so it runs for sketches too; hooks must keep
  // the same order on each render.
  usePreservedObjects();
  const isSketch = useAppSelector(selectIsSketch);
  return (
    <View style={styles.body}>
      {isSketch ? (
        <SketchGuidance />
      ) : (
        <>
          <WorkspaceCustomStyleList />
          <PreserveAreasContainer isOnDark />
          <View style={styles.divider} />
          <MobileWorkspaceStylesWidget />
        </>
      )}
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  body: view({ gap: spacing.base, paddingHorizontal: spacing.base, paddingBottom: spacing.base }),
  divider: view({ height: 1, backgroundColor: dark.line }),
}));
