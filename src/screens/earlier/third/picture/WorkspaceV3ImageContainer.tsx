/*
 * Shows the current picture as large as the layout allows, with the results beneath it and two
 * buttons at its side. The size is found in two passes: the window's width and the picture's ratio
 * give the wanted height, then the measured height of the frame limits it. The zoom view and the
 * picture must get the same size, so both take the outcome. The buttons only dispatch to the
 * store, and the other components here read what comes of it from there.
 */
import { useState } from "react";
import { Keyboard, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { ZoomableView } from "@/components/pictures/zoom/ZoomableView";
import { Text } from "@/components/text/Text";
import { windowWidth } from "@/core/constants";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { containedSize } from "@/core/utils/geometry";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getHighResolutionAsyncThunk } from "@/store/workspace/outputThunks";
import { selectWorkspaceFullScreenLoading } from "@/store/workspace/progressSelectors";
import {
  selectSelectedGridOutputWithProperties,
  selectWorkspaceImageRatio,
} from "@/store/workspace/projectSelectors";
import { setWorkspaceControl } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { renderShownPicture, selectIsRendering } from "../rendering";
import { TourAnchor } from "../tour/TourHost";
import { ComparablePicture } from "./ComparablePicture";
import { WorkspaceV3ImageOutputs } from "./WorkspaceV3ImageOutputs";

/** The picture with its two side buttons, above the strip of results. */
export function WorkspaceV3ImageContainer() {
  const dispatch = useAppDispatch();
  const ratio = useAppSelector(selectWorkspaceImageRatio);
  // The ratio is width over height: a window 390 wide and a ratio of 1.5 ask for a height of 260.
  // While the ratio is unknown the height is 0, which also avoids a division without a number.
  const wanted = { width: windowWidth, height: ratio ? windowWidth / ratio : 0 };
  // A tall picture gets less than it wants: the strip must stay clear of the footer.
  const [granted, setGranted] = useState<number>();
  // Until the first layout is measured, the wanted height stands in for the granted one. The
  // frame's own height is set from `wanted` and not from this size, so the measurement does not
  // feed back into the layout it came from.
  const size = containedSize(wanted, { width: wanted.width, height: granted ?? wanted.height });

  /** Sees every touch first, and leaves it to whoever it is for. */
  const closePanels = () => {
    Keyboard.dismiss();
    dispatch(setWorkspaceControl(undefined));
    // Returning true would make this container the responder and keep the touch from the zoom
    // view, the picture and the buttons.
    return false;
  };

  return (
    <View onStartShouldSetResponderCapture={closePanels} style={styles.container}>
      <View
        onLayout={({ nativeEvent }) => setGranted(nativeEvent.layout.height)}
        style={[styles.frame, { height: wanted.height }]}
      >
        <ZoomableView imageWidth={size.width} imageHeight={size.height} style={styles.zoom}>
          <ComparablePicture size={size} />
        </ZoomableView>
      </View>
      <WorkspaceV3ImageOutputs />
      <SideButtons />
    </View>
  );
}

function SideButtons() {
  const dispatch = useAppDispatch();
  const output = useAppSelector(selectSelectedGridOutputWithProperties);
  const isRendering = useAppSelector(selectIsRendering);
  const isUpscaling = useAppSelector(selectWorkspaceFullScreenLoading);
  // An upscaled result keeps the button disabled and turns it white with black letters, so that it
  // also serves as a mark.
  const isUpscaled = Boolean(output?.upscaled);

  const on4KPress = () => {
    // The button's `disabled` does not look at a missing output, so a press can arrive without
    // one.
    if (!output) return;
    runHaptic();
    animateNextLayout();
    void dispatch(getHighResolutionAsyncThunk({ imageId: output.imageId }));
  };

  return (
    <View style={[styles.side, (isRendering || !output) && styles.resting]}>
      <TourAnchor name="4k">
        <Press
          haptic={false}
          disabled={isUpscaled || isRendering || isUpscaling}
          onPress={on4KPress}
          style={[styles.button, isUpscaled && styles.upscaled]}
        >
          <Text style={[styles.label, { color: isUpscaled ? "black" : "white" }]}>4K</Text>
        </Press>
      </TourAnchor>
      <TourAnchor name="similarResults">
        <Press
          accessibilityLabel="Similar results"
          disabled={isRendering}
          onPress={() => dispatch(renderShownPicture({ similarResults: true }))}
          style={styles.button}
        >
          <Icon name="refresh" size={20} color="white" />
        </Press>
      </TourAnchor>
    </View>
  );
}

/**
 * `flexShrink` lets the frame become lower than its set height, which is how the measured height
 * can fall below the wanted one.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily }) => ({
  container: view({ flex: 1, justifyContent: "center" }),
  frame: view({ flexShrink: 1, overflow: "hidden" }),
  zoom: view({ alignItems: "center", justifyContent: "center" }),
  side: view({ position: "absolute", right: spacing.sm, bottom: "47%", gap: spacing.sm }),
  resting: view({ opacity: 0.5 }),
  button: view({
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: colors.overlay,
  }),
  upscaled: view({ backgroundColor: "white" }),
  label: text({ fontSize: 13, fontFamily: fontFamily.bold }),
}));
