// Zooms an image inside a screen with two fingers. One finger is left to the content, which may hold a comparison
// slider or a press-and-hold of its own.
import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { type SharedValue, useAnimatedReaction } from "react-native-reanimated";
import { useZoomPan, type ZoomRules } from "./useZoomPan";

const rules: ZoomRules = { min: 1, max: 8, about: "centre", pan: "twoFingers", give: 1, shrinks: true };

/** A pinch let go below this scale asks to leave. */
const CLOSE_BELOW = 0.65;

type ZoomableViewProps = {
  /** The content's size while it is not zoomed. */
  imageWidth: number;
  imageHeight: number;
  onZoomOut?: () => void;
  /** Follows the scale. */
  zoomValue?: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function ZoomableView({
  imageWidth,
  imageHeight,
  onZoomOut,
  zoomValue,
  style,
  children,
}: ZoomableViewProps) {
  const zoom = useZoomPan({
    rules,
    content: { width: imageWidth, height: imageHeight },
    onPinchEnd: (scale) => {
      if (scale < CLOSE_BELOW) onZoomOut?.();
    },
  });
  const { scale } = zoom;
  useAnimatedReaction(
    () => scale.get(),
    (now) => zoomValue?.set(now),
  );
  return (
    <GestureDetector gesture={zoom.gesture}>
      <View {...zoom.frame} style={[{ flex: 1, width: "100%" }, style]}>
        <Animated.View style={zoom.contentStyle}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}
