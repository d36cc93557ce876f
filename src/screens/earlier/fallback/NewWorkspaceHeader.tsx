/*
 * Lays a transparent bar over the top of the workspace and picks its buttons from the state of the
 * store. Outputs that wait for confirmation take away the drawer's button and the menu's option
 * for saved images. An open saved view, of images or of estimates, puts a close button in the
 * menu's place. Closing goes back through the store, where the body reads the same two flags to
 * decide what it shows.
 */
import { useIsFocused } from "@react-navigation/native";
import { StatusBar } from "expo-status-bar";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "@/components/buttons/IconButton";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { resetHelpers } from "@/core/device/flags";
import { ExtraOptions } from "@/flows/workspace/menu/ExtraOptions";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectTempOutputsToConfirm } from "@/store/workspace/projectSelectors";
import {
  selectWorkspaceShowSavedEstimates,
  selectWorkspaceShowSavedImages,
} from "@/store/workspace/screenSelectors";
import {
  setShowSavedEstimates,
  setShowSavedImages,
  setShowWorkspaceDrawer,
} from "@/store/workspace/workspaceActions";
import { createStyles, view } from "@/theme/createStyles";

/** Below the status bar. */
export const HEADER_HEIGHT = 52;

/** Floats over the top of the body: the drawer's button, and the menu or the way out of a saved view. */
export function NewWorkspaceHeader() {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  // A screen below another in the stack can stay mounted, so the status bar's style is set only
  // while this one has the focus.
  const isFocused = useIsFocused();
  const hasWaiting = useAppSelector((state) => selectTempOutputsToConfirm(state).length > 0);
  const showsImages = useAppSelector(selectWorkspaceShowSavedImages);
  const showsEstimates = useAppSelector(selectWorkspaceShowSavedEstimates);

  // The animation has to be requested before the dispatches, since it applies to the next change
  // of layout. Both flags are checked, as both can be set for a moment.
  const closeSavedViews = () => {
    animateNextLayout();
    if (showsImages) dispatch(setShowSavedImages(false));
    if (showsEstimates) dispatch(setShowSavedEstimates(false));
  };

  // With box-none the bar itself takes no touches, so the body can be used between the buttons. A
  // top inset of 47 makes it 99 high, with 52 left below the padding. The plain View around the
  // drawer's button stays when the button goes: it keeps the other side pushed to the right.
  return (
    <View pointerEvents="box-none" style={[styles.bar, { paddingTop: top, height: top + HEADER_HEIGHT }]}>
      {isFocused && <StatusBar style="dark" />}
      <View>
        {!hasWaiting && (
          <IconButton
            icon="menu"
            label="Open menu"
            size={32}
            iconSize={20}
            color="black"
            onPress={() => dispatch(setShowWorkspaceDrawer(true))}
            onLongPress={resetHelpers}
            style={styles.drawer}
          />
        )}
      </View>
      {showsImages || showsEstimates ? (
        <IconButton icon="x" label="Close" size={32} iconSize={24} color="black" onPress={closeSavedViews} />
      ) : (
        <ExtraOptions showSavedImagesOption={!hasWaiting} isFromOldWorkspace />
      )}
    </View>
  );
}

const styles = createStyles(({ spacing, borderRadius, colors }) => ({
  bar: view({
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    zIndex: 200,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: spacing.base,
  }),
  drawer: view({ borderRadius: borderRadius.base, backgroundColor: colors.gray[300] }),
}));
