// A full-screen view whose content the user zooms with a pinch, a double tap or the wheel, and moves while zoomed.
import { type ReactNode, useEffect, useState } from "react";
import { Dimensions, Platform, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { type SharedValue, useAnimatedReaction } from "react-native-reanimated";
import type { Size } from "@/core/utils/geometry";
import { createStyles, view } from "@/theme/createStyles";
import { useZoomPan, type ZoomRules } from "./useZoomPan";

export const MIN_ZOOM = 1;
export const MAX_ZOOM = 3;

export const zoomableRules: ZoomRules = {
  min: MIN_ZOOM,
  max: MAX_ZOOM,
  doubleTap: MAX_ZOOM * 0.5,
  about: "fingers",
  pan: "whenZoomed",
  give: 0.1,
  shrinks: false,
  spring: { damping: 10, mass: 0.5, stiffness: 100, overshootClamping: false },
};

type ZoomableProps = {
  /** The content's size on screen while it is not zoomed. */
  contentSize: Size;
  /** Follows the scale. */
  zoomValue?: SharedValue<number>;
  children?: ReactNode;
};

export function Zoomable({ contentSize, zoomValue, children }: ZoomableProps) {
  const zoom = useZoomPan({ rules: zoomableRules, content: contentSize });
  const { scale } = zoom;
  const screen = useWholeScreen();
  useAnimatedReaction(
    () => scale.get(),
    (now) => zoomValue?.set(now),
  );

  return (
    <GestureDetector gesture={zoom.gesture}>
      <View {...zoom.frame} style={[styles.frame, screen]}>
        <Animated.View style={[styles.content, zoom.contentStyle]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

// The whole screen, not the window: the content keeps its place while system bars come and go. A browser's screen
// is the monitor, of which the app has only a part.
const whole = Platform.OS === "web" ? "window" : "screen";

/** Follows a phone that is unfolded, and a tablet that is turned. */
function useWholeScreen() {
  const [{ width, height }, setSize] = useState(() => Dimensions.get(whole));
  useEffect(() => {
    const subscription = Dimensions.addEventListener("change", (sizes) => setSize(sizes[whole]));
    return () => subscription.remove();
  }, []);
  return { width, height };
}

const styles = createStyles(() => ({
  frame: view({ overflow: "hidden" }),
  content: view({ flex: 1, alignItems: "center", justifyContent: "center" }),
}));
