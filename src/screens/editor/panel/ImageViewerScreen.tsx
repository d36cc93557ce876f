// One tool on one picture. Whoever opens it has put both into the workspace's panel, and closing it empties that.
import { useEffect } from "react";
import { View } from "react-native";
import { Screen } from "@/components/layout/Screen";
import { resetEditorState } from "@/store/editor/editorSlice";
import { useAppDispatch } from "@/store/hooks";
import { clearPanelState, setImageViewer } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { useHintsLeaveWithScreen } from "../hintToasts";
import { PanelImageLoading } from "../PanelImageLoading";
import { useTransformRefs } from "../transform/transformRefs";
import { ControlPanel } from "./ControlPanel";
import { PanelHeader } from "./PanelHeader";
import { PanelImageContainer } from "./PanelImageContainer";

export function ImageViewerScreen() {
  const dispatch = useAppDispatch();
  const refs = useTransformRefs();
  useHintsLeaveWithScreen();
  useEffect(
    () => () => {
      dispatch(clearPanelState());
      // Wall paints and upscales leave their pictures on the editor's history, here too.
      dispatch(resetEditorState());
      dispatch(setImageViewer({ isModalVisible: false }));
    },
    [dispatch],
  );

  return (
    <View style={styles.screen}>
      <Screen edges={["top"]}>
        <PanelHeader />
        <PanelImageContainer {...refs} />
        <ControlPanel {...refs} />
      </Screen>
      <PanelImageLoading />
    </View>
  );
}

const styles = createStyles(({ colors }) => ({
  screen: view({ flex: 1, overflow: "hidden", backgroundColor: colors.background }),
}));
