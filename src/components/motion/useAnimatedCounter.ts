/*
 * Moves a number from one value to another in a shared value that the caller reads. It starts on
 * mount and again when `to` or `autoStart` changes, going on from the number reached, since only
 * `reset` returns to `from`.
 */
import { useEffect, useEffectEvent } from "react";
import { cancelAnimation, Easing, useSharedValue, withDelay, withTiming } from "react-native-reanimated";

type CounterOptions = { to: number; from?: number; duration?: number; delay?: number; autoStart?: boolean };

/** A number that counts up to `to`, fast at first. */
export function useAnimatedCounter({
  to,
  from = 0,
  duration = 1500,
  delay = 0,
  autoStart = true,
}: CounterOptions) {
  const animatedValue = useSharedValue(from);
  const start = () =>
    animatedValue.set(withDelay(delay, withTiming(to, { duration, easing: Easing.bezier(0.4, 0, 0.15, 1) })));
  const reset = () => {
    cancelAnimation(animatedValue);
    animatedValue.set(from);
  };

  // Reads the latest duration and delay, though a change of these alone restarts nothing.
  const startItself = useEffectEvent(start);
  useEffect(() => {
    if (autoStart) startItself();
  }, [to, autoStart]);

  return { animatedValue, start, reset };
}
