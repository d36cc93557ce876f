// Shows and hides its children with an entrance and an exit, and keeps them until the exit has ended. A change of
// `visible` halfway turns round from where the animation stands.
import { type ReactNode, useEffect, useEffectEvent, useId, useState } from "react";
import type { StyleProp, ViewProps, ViewStyle } from "react-native";
import Animated, {
  type EasingFunction,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { BEHIND } from "@/components/overlays/toasts/freePlace";

type Transition = { duration?: number; delay?: number; easing?: EasingFunction };

type Pose = {
  opacity?: number;
  translateY?: number;
  translateX?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  /** Degrees, as in "15deg". */
  rotate?: string;
};

type MovingPose = Pose & { transition?: Transition };
type Phase = "entering" | "entered" | "exiting" | "exited";

type AnimatedPresenceProps = Omit<ViewProps, "style"> & {
  visible?: boolean;
  initial?: Pose;
  animate?: MovingPose;
  exit?: MovingPose;
  children?: ReactNode;
  onTransitionComplete?: (phase: Phase) => void;
  style?: StyleProp<ViewStyle>;
};

const neutral = { opacity: 1, translateY: 0, translateX: 0, scale: 1, scaleX: 1, scaleY: 1, rotate: 0 };

type Values = typeof neutral;

/** Every value of a pose; what it leaves open comes from the next one, and at last from the neutral pose. */
function fullPose(...poses: (Pose | undefined)[]): Values {
  const full = { ...neutral };
  for (const pose of poses.toReversed()) {
    if (!pose) continue;
    for (const key of Object.keys(neutral) as (keyof Values)[]) {
      const value = pose[key];
      if (value !== undefined) full[key] = typeof value === "string" ? parseFloat(value) || 0 : value;
    }
  }
  return full;
}

export function AnimatedPresence({
  visible = false,
  initial,
  animate,
  exit,
  onTransitionComplete,
  style,
  ...props
}: AnimatedPresenceProps) {
  const leavingId = `${BEHIND}${useId()}`;
  const [mounted, setMounted] = useState(visible);
  const pose = useSharedValue(fullPose(initial));
  if (visible && !mounted) setMounted(true);

  const end = useEffectEvent((phase: "entered" | "exited") => {
    if (phase === "exited") setMounted(false);
    onTransitionComplete?.(phase);
  });

  const start = useEffectEvent(() => {
    const target = visible ? fullPose(animate) : fullPose(exit, initial, { opacity: 0 });
    const {
      duration = 250,
      delay = 0,
      easing = Easing.inOut(Easing.quad),
    } = (visible ? animate : exit)?.transition ?? {};
    const ended = visible ? "entered" : "exited";
    onTransitionComplete?.(visible ? "entering" : "exiting");
    const report = () => end(ended);
    pose.set(
      withDelay(
        delay,
        withTiming(target, { duration, easing }, (finished) => {
          if (finished) scheduleOnRN(report);
        }),
      ),
    );
  });

  useEffect(() => {
    if (mounted) start();
  }, [visible, mounted]);

  const animatedStyle = useAnimatedStyle(() => {
    const { opacity, translateY, translateX, scale, scaleX, scaleY, rotate } = pose.get();
    return {
      opacity,
      transform: [
        { translateY },
        { translateX },
        { scale },
        { scaleX },
        { scaleY },
        { rotate: `${rotate}deg` },
      ],
    };
  });

  if (!mounted) return null;
  // A toast need not make way for what is leaving.
  return <Animated.View {...props} id={visible ? props.id : leavingId} style={[animatedStyle, style]} />;
}
