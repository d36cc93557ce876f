/*
 * Draws a small ring whose brighter quarter goes round once a second for as long as it is mounted.
 * The colour comes from the caller.
 */
import { useEffect } from "react";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import Svg, { Circle, Path } from "react-native-svg";

const SIZE = 16;
const TURN_MS = 1000;

/** A faint ring with a quarter that goes round. */
export function AnimatedSpinner({ color }: { color: string }) {
  const angle = useSharedValue(0);
  useEffect(() => {
    // The -1 repeats without end. Each turn starts again from 0, which looks the same as 360, and
    // the linear easing keeps the speed even, so the seam does not show.
    angle.set(withRepeat(withTiming(360, { duration: TURN_MS, easing: Easing.linear }), -1));
  }, [angle]);
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  return (
    <Animated.View aria-hidden style={turning}>
      <Svg width={SIZE} height={SIZE} viewBox="0 0 24 24" fill="none">
        <Circle cx={12} cy={12} r={10} stroke={color} strokeWidth={2} opacity={0.25} />
        <Path d="M12 2a10 10 0 0 1 10 10" stroke={color} strokeWidth={2} opacity={0.75} />
      </Svg>
    </Animated.View>
  );
}
