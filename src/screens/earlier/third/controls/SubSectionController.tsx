import type { ReactElement } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { windowHeight } from "@/core/constants";
import { PreserveManagerV3 } from "@/screens/earlier/preserve/PreserveManagerV3";
import { NewStyleManagerV3 } from "@/screens/earlier/styles/NewStyleManagerV3";
import { useAppSelector } from "@/store/hooks";
import { selectWorkspaceSelectedControl } from "@/store/workspace/screenSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { RenovationLevelView } from "./RenovationLevelView";
import { StylesControlView } from "./StylesControlView";

const panels: Record<string, ReactElement> = {
  styles: <StylesControlView />,
  referenceImage: <NewStyleManagerV3 />,
  preserve: <PreserveManagerV3 defaultShowShadeViewer={false} />,
  renovationLevel: <RenovationLevelView />,
};

/** The panel of the control that is open, under the footer. */
export function SubSectionController() {
  const { bottom } = useSafeAreaInsets();
  const panel = panels[useAppSelector(selectWorkspaceSelectedControl) ?? ""];
  return panel ? <View style={[styles.box, { paddingBottom: bottom }]}>{panel}</View> : null;
}

const styles = createStyles(({ colors }) => ({
  box: view({ height: windowHeight / 2.8, overflow: "hidden", backgroundColor: colors.surface }),
}));
