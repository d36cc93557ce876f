/*
 * Lays its children over the whole parent and animates their opacity on a shared value whenever
 * `visible` turns. Leaving the tree is up to the parent, which has to keep it mounted until the
 * fade out is over.
 */
import { type ReactNode, useEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import type { TooltipConfig } from "./tooltipConfig";

type AnimatedBackdropProps = {
  visible: boolean;
  config: Pick<TooltipConfig, "enterDuration" | "exitDuration">;
  color?: string;
  children?: ReactNode;
};

/** Fades in and out with the tooltip and takes no touches. */
export function AnimatedBackdrop({ visible, config, color, children }: AnimatedBackdropProps) {
  const { enterDuration, exitDuration } = config;
  // Starts at 0, so that one mounted as visible still fades in.
  const opacity = useSharedValue(0);
  useEffect(() => {
    const move = visible
      ? { duration: enterDuration, easing: Easing.out(Easing.ease) }
      : { duration: exitDuration, easing: Easing.in(Easing.ease) };
    // Runs from the present opacity, so a turn halfway does not jump.
    opacity.set(withTiming(visible ? 1 : 0, move));
  }, [visible, enterDuration, exitDuration, opacity]);
  const animatedStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { backgroundColor: color, pointerEvents: "none" }, animatedStyle]}
    >
      {children}
    </Animated.View>
  );
}
