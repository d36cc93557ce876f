// One picture, changed step by step with several tools. Whoever opens it has called `setEditorImage`; closing it drops
// whatever was not saved.
import { useEffect } from "react";
import { Keyboard, View } from "react-native";
import { Screen } from "@/components/layout/Screen";
import { resetEditorState } from "@/store/editor/editorSlice";
import { useAppDispatch } from "@/store/hooks";
import { clearPanelState } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { useHintsLeaveWithScreen } from "../hintToasts";
import { PanelImageLoading } from "../PanelImageLoading";
import { EditorImageContainer } from "./EditorImageContainer";
import { Footer } from "./Footer";
import { Header } from "./Header";
import { StatusBar } from "./StatusBar";

/**
 * Lays out the editor: status bar and header on top, the picture in the middle, the tools below,
 * and the loading view drawn last so that it lies over them. The parts get no props and meet only
 * through the store, which is why that state has to be cleared when the screen goes.
 */
export function ImageEditor() {
  const dispatch = useAppDispatch();
  useHintsLeaveWithScreen();
  // The effect does nothing on mounting and only returns its cleanup. Resetting at the start
  // instead would wipe the picture that the opener has just put in the store.
  useEffect(
    () => () => {
      dispatch(resetEditorState());
      dispatch(clearPanelState());
    },
    [dispatch],
  );

  return (
    <View style={styles.screen}>
      <Screen edges={["top"]}>
        <View onTouchStart={Keyboard.dismiss} style={styles.top}>
          <StatusBar />
          <Header />
        </View>
        <Editor />
        <Footer />
      </Screen>
      <PanelImageLoading />
    </View>
  );
}

const Editor = () => (
  <View onTouchStart={Keyboard.dismiss} style={styles.editor}>
    <EditorImageContainer />
  </View>
);

const styles = createStyles(() => ({
  screen: view({ flex: 1, overflow: "hidden", backgroundColor: "white" }),
  top: view({ backgroundColor: "white" }),
  editor: view({ flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" }),
}));
