/*
 * Plays a one-time entrance for its children, from transparent and optionally displaced, by
 * handing AnimatedPresence a starting pose and a timing.
 */
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";

/**
 * Offsets from the resting place. Negative Y is upwards, so content from above starts 25 higher
 * and moves down.
 */
const origins = {
  nowhere: {},
  above: { translateY: -25 },
  below: { translateY: 25 },
  belowLeft: { translateX: -60, translateY: 60, rotate: "-90deg" },
};

type FadeInProps = {
  from?: keyof typeof origins;
  duration: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const FadeIn = ({ from = "nowhere", duration, delay, ...props }: FadeInProps) => (
  <AnimatedPresence
    visible
    initial={{ opacity: 0, ...origins[from] }}
    animate={{ transition: { duration, delay } }}
    {...props}
  />
);
