/*
 * Shows one panel at a time, looked up by the control id in the store. The footer's buttons write
 * that id, and this side reads it and clears it on the back action, so the two need no props
 * between them.
 */
import type { ReactElement } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { windowHeight } from "@/core/constants";
import { PreserveManagerV3 } from "@/screens/earlier/preserve/PreserveManagerV3";
import { NewStyleManagerV3 } from "@/screens/earlier/styles/NewStyleManagerV3";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectWorkspaceSelectedControl } from "@/store/workspace/screenSelectors";
import { setWorkspaceControl } from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";
import { RenovationLevelView } from "./RenovationLevelView";
import { StylesControlView } from "./StylesControlView";

/**
 * These elements are made once, when the module loads, and take nothing from the controller.
 */
const panels: Record<string, ReactElement> = {
  styles: <StylesControlView />,
  referenceImage: <NewStyleManagerV3 />,
  preserve: <PreserveManagerV3 defaultShowShadeViewer={false} />,
  renovationLevel: <RenovationLevelView />,
};

/** The panel of the control that is open, under the footer. The back action closes it before it closes the project. */
export function SubSectionController() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  // With no open control, or an id without an entry, panel is undefined: the dismiss key is told
  // false and nothing is drawn.
  const panel = panels[useAppSelector(selectWorkspaceSelectedControl) ?? ""];
  useDismissKey(Boolean(panel), () => dispatch(setWorkspaceControl(undefined)));
  return panel ? <View style={[styles.box, { paddingBottom: bottom }]}>{panel}</View> : null;
}

const styles = createStyles(({ colors }) => ({
  box: view({ height: windowHeight / 2.8, overflow: "hidden", backgroundColor: colors.surface }),
}));
