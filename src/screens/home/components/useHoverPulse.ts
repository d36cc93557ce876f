/*
 * Turns a yes or no into an animated background style: one shared value runs between 0 and 1, and
 * the colour follows it.
 */
import { useEffect } from "react";
import {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";

const restColor = "rgba(255, 255, 255, 0.1)";
const peakColor = "rgba(255, 255, 255, 0.2)";
const change = { duration: 1500, easing: Easing.out(Easing.cubic) };

/** A background that breathes while a file hangs over the page. */
export function useHoverPulse(isHovering: boolean) {
  const light = useSharedValue(0);
  useEffect(() => {
    // Repeats without end and reverses each time, so a full breath takes 3 seconds. Leaving fades
    // from the brightness just reached, without a jump.
    light.set(isHovering ? withRepeat(withTiming(1, change), -1, true) : withTiming(0, change));
  }, [isHovering, light]);
  return useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(light.get(), [0, 1], [restColor, peakColor]),
  }));
}
