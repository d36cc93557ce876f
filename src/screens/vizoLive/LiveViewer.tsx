/*
 * Shows the current picture and the original as two stacked layers in a zoomable region, and tells
 * the parent when its controls should show. A tap toggles them, zooming past a threshold hides
 * them and zooming back returns them, and a new picture or a change of comparing resets the zoom
 * and shows them. While a render runs, zoom and tap are off and the picture pulses.
 */
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { useRestingWindow } from "@/components/layout/useRestingWindow";
import { Picture } from "@/components/pictures/Picture";
import { useZoomPan, type ZoomRules } from "@/components/pictures/zoom/useZoomPan";
import { createStyles, view } from "@/theme/createStyles";

/**
 * Kept outside the component so that each render passes the same object to the zoom hook.
 */
const rules: ZoomRules = {
  min: 1,
  max: 5,
  pinchRange: { min: 0.5, max: Infinity },
  doubleTap: 3,
  tapPull: 1 / 3,
  about: "fingers",
  pan: "whenZoomed",
  give: 0.01,
  slack: 0.2,
  glide: 0.25,
  shrinks: true,
  spring: { damping: 15, mass: 1, stiffness: 100 },
};

/** Past this scale the controls make way. */
const CLOSE_LOOK = 1.2;

type LiveViewerProps = {
  imageId: string;
  /** Lies ready over the picture, so that a comparison shows at once. */
  originalId: string;
  isComparing: boolean;
  isGenerating: boolean;
  /** Only a screen in front pulses. */
  isFocused: boolean;
  /**
   * Accepts an updater besides a plain value, because the tap flips whatever the state is at that
   * moment.
   */
  setControlsShown: (change: boolean | ((isShown: boolean) => boolean)) => void;
};

export function LiveViewer({
  imageId,
  originalId,
  isComparing,
  isGenerating,
  isFocused,
  setControlsShown,
}: LiveViewerProps) {
  const window = useRestingWindow();
  const imageContainerHeight = window.height * 0.7;
  const zoom = useZoomPan({ rules, enabled: !isGenerating });
  const { scale } = zoom;
  const breathingOpacityVal = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ opacity: breathingOpacityVal.get() }));

  useEffect(() => {
    if (!isGenerating || !isFocused) return;
    // Runs without end and in both directions: one second down to 0.3, one second back to 1.
    breathingOpacityVal.set(withRepeat(withTiming(0.3, { duration: 1000 }), -1, true));
    // Setting a plain value also cancels the endless animation, so the picture is fully opaque
    // again when the render ends or the screen loses focus.
    return () => breathingOpacityVal.set(1);
  }, [isGenerating, isFocused, breathingOpacityVal]);

  // An effect event sees the latest zoom without making it a dependency. As a dependency, a new
  // zoom object could run the effect again and throw away the user's zoom.
  const reset = useEffectEvent(() => {
    zoom.reset(0);
    setControlsShown(true);
  });
  // The two values are triggers and are not read inside. The effect also runs once on mount.
  useEffect(() => reset(), [imageId, isComparing]);

  useAnimatedReaction(
    () => scale.get() > CLOSE_LOOK,
    (isClose, wasClose) => {
      // The previous value is null on the first run, so mounting reports nothing. After that only
      // a crossing counts: going from 1.1 to 1.3 hides the controls, from 1.3 to 1.5 does nothing.
      // The reaction runs on the UI thread, so the setter has to be scheduled on the React Native
      // one.
      if (wasClose !== null && isClose !== wasClose) scheduleOnRN(setControlsShown, !isClose);
    },
  );

  // Waits until a double tap has failed; otherwise the first tap of a double tap would already
  // toggle the controls.
  const tap = Gesture.Tap()
    .enabled(!isGenerating)
    .maxDuration(250)
    .maxDistance(10)
    .requireExternalGestureToFail(zoom.doubleTap)
    .runOnJS(true)
    .onEnd((_, isRecognised) => {
      if (isRecognised) setControlsShown((isShown) => !isShown);
    });

  // Shared by both layers, so that the two pictures are fitted by the same rules when they are
  // swapped.
  const picture = { contentFit: "contain", placeholder: null, style: StyleSheet.absoluteFill } as const;
  return (
    <View style={[styles.content, { height: window.height }]}>
      <GestureDetector gesture={Gesture.Simultaneous(zoom.gesture, tap)}>
        <View {...zoom.frame} style={[styles.region, { height: imageContainerHeight }]}>
          <Animated.View style={[StyleSheet.absoluteFill, zoom.contentStyle, pulse]}>
            <View aria-hidden={isComparing} style={[StyleSheet.absoluteFill, isComparing && styles.unseen]}>
              <Picture source={imageId} alt="Your room" {...picture} />
            </View>
            <View aria-hidden={!isComparing} style={[StyleSheet.absoluteFill, !isComparing && styles.unseen]}>
              <Picture source={originalId} alt="Your room before" {...picture} />
            </View>
          </Animated.View>
        </View>
      </GestureDetector>
    </View>
  );
}

const styles = createStyles(() => ({
  content: view({ justifyContent: "center", paddingTop: 40, paddingBottom: 120 }),
  region: view({ overflow: "hidden" }),
  unseen: view({ opacity: 0, pointerEvents: "none" }),
}));
