// What lies over the workspace: its images, its estimates, one image enlarged, the drawer. They belong to the
// workspace's screen, so a screen opened from one of them covers it, and it is still there on return.
import { type ReactNode, useEffect } from "react";
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { coveredIf } from "@/components/overlays/coveredIf";
import { focusIn } from "@/components/overlays/focusIn";
import { useCovering } from "@/components/overlays/toasts/ToastLayer";
import { useDismissKey } from "@/components/overlays/useDismissKey";
import { useFocusReturn } from "@/components/overlays/useFocusReturn";
import { useAppSelector } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { selectWorkspaceSavedImageId } from "@/store/workspace/projectSelectors";
import {
  selectShowWorkspaceDrawer,
  selectWorkspaceShowSavedEstimates,
  selectWorkspaceShowSavedImages,
} from "@/store/workspace/screenSelectors";

/** From the top down. */
const layers = [
  ["drawer", selectShowWorkspaceDrawer],
  ["image", selectWorkspaceSavedImageId],
  ["estimates", selectWorkspaceShowSavedEstimates],
  ["images", selectWorkspaceShowSavedImages],
] as const;

export const selectTopLayer = (state: RootState) => layers.find(([, isShown]) => isShown(state))?.[0];

type WorkspaceLayerProps = {
  name: (typeof layers)[number][0];
  /** What a screen reader calls it. */
  label: string;
  /** The system's back, while nothing lies above. */
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function WorkspaceLayer({ name, label, onClose, style, children }: WorkspaceLayerProps) {
  const isTop = useAppSelector(selectTopLayer) === name;
  useDismissKey(isTop, onClose);
  useFocusReturn();
  useEffect(() => Keyboard.dismiss(), []);
  return (
    <View
      {...useCovering()}
      ref={focusIn}
      tabIndex={-1}
      role="region"
      aria-label={label}
      {...coveredIf(!isTop)}
      style={[StyleSheet.absoluteFill, style]}
    >
      {children}
    </View>
  );
}
