/*
 * Runs the held look as an animated style: one shared value, moved by the press events, drives
 * either the scale or the ground colour.
 */
import { type GestureResponderEvent, Pressable } from "react-native";
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from "react-native-reanimated";
import { HIGHLIGHT_OFF, HIGHLIGHT_ON, type PressSurfaceProps } from "./types";

/**
 * Created once, outside the component: a new component type on each render would remount the
 * control.
 */
const ScalingPressable = Animated.createAnimatedComponent(Pressable);

export function PressSurface({ style, activeScale, highlight, ...props }: PressSurfaceProps) {
  /** 0 at rest, 1 while held. */
  const held = useSharedValue(0);
  // Halfway held, an `activeScale` of 0.97 gives 1 - 0.03 * 0.5 = 0.985.
  const animatedStyle = useAnimatedStyle(() =>
    highlight
      ? { backgroundColor: interpolateColor(held.get(), [0, 1], [HIGHLIGHT_OFF, HIGHLIGHT_ON]) }
      : { transform: [{ scale: 1 + (activeScale - 1) * held.get() }] },
  );

  // Builds a handler that starts the spring and then passes the event on to the caller's own
  // handler, if there is one.
  const spring = (to: number, then?: ((event: GestureResponderEvent) => void) | null) => {
    return (event: GestureResponderEvent) => {
      held.set(withSpring(to, { duration: 250, dampingRatio: 0.8 }));
      then?.(event);
    };
  };

  // The wrapped handlers must follow the spread, or the caller's would replace them and nothing
  // would move.
  return (
    <ScalingPressable
      {...props}
      onPressIn={spring(1, props.onPressIn)}
      onPressOut={spring(0, props.onPressOut)}
      style={[style, animatedStyle]}
    />
  );
}
