// How the pieces of the bubble workspace come, go and float.
import { Easing, useSharedValue, withDelay, withRepeat, withTiming } from "react-native-reanimated";
import { useOnMount } from "@/core/useOnMount";

/** The diameter of a round bubble. */
export const BUBBLE_SIZE = 60;

/** For `AnimatedPresence`: overshoots a little, as a spring does. */
export const springy = (duration = 400, delay = 0) => ({
  transition: { duration, delay, easing: Easing.out(Easing.back(1.4)) },
});

export const fadeIn = (duration: number, delay = 0) => ({
  visible: true,
  initial: { opacity: 0 },
  animate: { transition: { duration, delay } },
});

const sway = (reach: number) =>
  withRepeat(withTiming(Math.random() * reach, { duration: 1500, easing: Easing.linear }), -1, true);

/** Wanders for ever within a box of at most that size. */
export function useDrift(reach: number) {
  const driftX = useSharedValue(0);
  const driftY = useSharedValue(0);
  useOnMount(() => {
    driftX.set(sway(reach));
    driftY.set(withDelay(500, sway(reach)));
  });
  return { driftX, driftY };
}
