import { type ReactNode, useEffect } from "react";
import type { StyleProp, ViewProps, ViewStyle } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";

type PopInProps = Omit<ViewProps, "style"> & {
  /** Where it comes from: a little smaller, or this many points higher or lower. */
  from?: { scale?: number; translateY?: number };
  /** Milliseconds before it starts. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Fades in and grows to its place. Its size stays free, which the ready-made entrances freeze in a browser. */
export function PopIn({ from = { scale: 0.94 }, delay = 0, style, ...props }: PopInProps) {
  const progress = useSharedValue(0);
  const { scale = 1, translateY = 0 } = from;

  useEffect(() => {
    progress.set(withDelay(delay, withTiming(1, { duration: 200, easing: Easing.out(Easing.cubic) })));
  }, [progress, delay]);

  const entrance = useAnimatedStyle(() => {
    const left = 1 - progress.get();
    return {
      opacity: progress.get(),
      transform: [{ translateY: translateY * left }, { scale: 1 - (1 - scale) * left }],
    };
  });
  return <Animated.View {...props} style={[style, entrance]} />;
}
