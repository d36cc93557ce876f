// The gestures on a result. A tap, a double tap or a pinch opens the full view; a tap, a drag up or down, or a pinch
// below the picture's size leaves it.
import { useEffect, useEffectEvent, useState } from "react";
import { useWindowDimensions } from "react-native";
import { Gesture } from "react-native-gesture-handler";
import { useAnimatedReaction, useAnimatedStyle } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { EPSILON, useZoomPan, type ZoomRules } from "@/components/pictures/zoom/useZoomPan";
import { clamp, type Size } from "@/core/utils/geometry";
import { setTapOnImage } from "@/store/bubble/bubbleActions";
import { selectTapOnImage } from "@/store/bubble/bubbleSelectors";
import { useAppDispatch, useAppSelector } from "@/store/hooks";

const ZOOMED_FROM = 1.05;
const MAX_ZOOM = 8;
/** A drag of the window's height divided by this begins to fade the picture; at twice that it closes. */
const FADE_DIVISOR = 15;

const rules: ZoomRules = {
  min: 1,
  max: MAX_ZOOM,
  doubleTap: 2,
  about: "fingers",
  pan: "whenZoomed",
  give: 1,
  slack: 1,
  shrinks: false,
};
const fullViewRules: ZoomRules = { ...rules, pinchRange: { min: 0.7, max: MAX_ZOOM } };

export function useFullView(content: Size, enabled: boolean) {
  const dispatch = useAppDispatch();
  const isFullView = useAppSelector(selectTapOnImage);
  const { height } = useWindowDimensions();
  const [isZoomed, setZoomed] = useState(false);
  const handleImageTap = (isOn: boolean) => void dispatch(setTapOnImage(isOn));

  const zoom = useZoomPan({
    rules: isFullView ? fullViewRules : rules,
    content,
    enabled,
    // Outside the full view a drag turns the page.
    pans: isFullView,
    onPinchEnd: (reached) => reached < 1 && handleImageTap(false),
    onSlackEnd: (dragged) => Math.abs(dragged) > (2 * height) / FADE_DIVISOR && handleImageTap(false),
  });
  const { scale, y } = zoom;

  const onZoom = (isPast: boolean) => {
    setZoomed(isPast);
    if (isPast) handleImageTap(true);
  };
  useAnimatedReaction(
    () => scale.get() > ZOOMED_FROM,
    (isPast, before) => {
      if (before !== null && isPast !== before) scheduleOnRN(onZoom, isPast);
    },
  );

  const reset = useEffectEvent(() => zoom.reset(300));
  useEffect(() => {
    if (!isFullView) reset();
  }, [isFullView]);

  const tap = Gesture.Tap()
    .enabled(enabled)
    .maxDistance(10)
    .requireExternalGestureToFail(zoom.doubleTap)
    .runOnJS(true)
    .onEnd((_, isRecognised) => {
      if (isRecognised) handleImageTap(!isFullView);
    });

  const dragStyle = useAnimatedStyle(() => {
    const dragged = Math.abs(scale.get() - 1) < EPSILON ? Math.abs(y.get()) : 0;
    const opacity = Math.min(1, height / Math.max(1, dragged * FADE_DIVISOR));
    return { opacity, transform: [{ scale: clamp(opacity, 0.9, 1) }] };
  });

  return {
    isFullView,
    isZoomed: isZoomed && isFullView,
    handleImageTap,
    gesture: Gesture.Simultaneous(zoom.gesture, tap),
    frame: zoom.frame,
    zoomStyle: zoom.contentStyle,
    dragStyle,
  };
}
