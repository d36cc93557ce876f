/*
 * Drives a bubble's opacity, scale and shift through shared values that begin hidden. The effect
 * moves them to rest while the bubble is visible and away again when it is not, and the returned
 * style reads them. The bubble must stay mounted until the exit has run, or the way out is not
 * seen.
 */
import { useEffect } from "react";
import { Easing, useAnimatedStyle, useSharedValue, withSpring, withTiming } from "react-native-reanimated";
import type { Side } from "./placement";
import type { TooltipAnimation, TooltipConfig } from "./tooltipConfig";

const HIDDEN_SCALE = 0.85;
const SHIFT = 6;
const easeOut = Easing.out(Easing.ease);
const easeIn = Easing.in(Easing.ease);

/** A bubble starts this far towards its anchor. */
const hiddenShift = (side: Side) => ({
  x: side === "left" ? SHIFT : side === "right" ? -SHIFT : 0,
  y: side === "top" ? SHIFT : side === "bottom" ? -SHIFT : 0,
});

/** Share of the enter time in which the bubble becomes opaque. */
const fadeShare = { fade: 1, scale: 0.7, shift: 0.6, none: 0 };

type BubbleMotion = {
  visible: boolean;
  animation: TooltipAnimation;
  side: Side;
  config: Pick<TooltipConfig, "enterDuration" | "exitDuration">;
};

/** The style that brings a bubble in when it is first drawn and takes it out when `visible` turns false. */
export function useBubbleAnimation({ visible, animation, side, config }: BubbleMotion) {
  const { enterDuration, exitDuration } = config;
  const start = hiddenShift(side);
  const opacity = useSharedValue(0);
  const scale = useSharedValue(animation === "scale" ? HIDDEN_SCALE : 1);
  const x = useSharedValue(start.x);
  const y = useSharedValue(start.y);

  useEffect(() => {
    const out = { duration: exitDuration, easing: easeIn };
    if (animation === "none") {
      opacity.set(visible ? 1 : 0);
      // Both start shifted whatever the animation, so they are zeroed here, and on entering with a
      // fade or a scale too.
      x.set(0);
      y.set(0);
    } else if (visible) {
      // With 180 ms to enter, a scaled bubble is opaque after 126 ms, while its spring runs on by
      // its own physics.
      const duration = Math.round(enterDuration * fadeShare[animation]);
      opacity.set(withTiming(1, { duration, easing: easeOut }));
      scale.set(animation === "scale" ? withSpring(1, { damping: 18, stiffness: 280, mass: 1 }) : 1);
      // The easing overshoots 0 a little before it settles.
      const settle = () => withTiming(0, { duration: enterDuration, easing: Easing.out(Easing.back(1.5)) });
      x.set(animation === "shift" ? settle() : 0);
      y.set(animation === "shift" ? settle() : 0);
    } else {
      // Worked out in here because hiddenShift returns a new object on each call, which as a
      // dependency would run the effect again after each render.
      const away = hiddenShift(side);
      opacity.set(withTiming(0, out));
      if (animation === "scale") scale.set(withTiming(HIDDEN_SCALE, out));
      if (animation === "shift") {
        x.set(withTiming(away.x, out));
        y.set(withTiming(away.y, out));
      }
    }
  }, [visible, animation, side, enterDuration, exitDuration, opacity, scale, x, y]);

  return useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }, { translateY: y.get() }, { translateX: x.get() }],
  }));
}
