/*
 * Shows a pulsing bubble while the store says that a response is loading. The outer component
 * keeps the space and mounts the bubble only for the wait, so each wait starts its animation
 * afresh.
 */
import { useEffect } from "react";
import { View } from "react-native";
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { selectResponseLoading } from "@/store/designerGpt/designerGptSelectors";
import { useAppSelector } from "@/store/hooks";
import { createStyles, view } from "@/theme/createStyles";

const PULSE_MS = 2000;

/** Its room is kept while nothing is awaited, so that the messages do not jump. */
export function TypingIndicator() {
  const isWaiting = useAppSelector(selectResponseLoading);
  return <View style={styles.room}>{isWaiting && <Bubble />}</View>;
}

function Bubble() {
  const bounce = useSharedValue(0);
  const pulse = useSharedValue(1);
  useEffect(() => {
    bounce.set(withSpring(1, { duration: 600, dampingRatio: 0.5 }));
    // The -1 repeats without end and the true runs every second round backwards: from 1 to 0.7 in
    // two seconds, then back in two more.
    pulse.set(withRepeat(withTiming(0.7, { duration: PULSE_MS }), -1, true));
    // The endless repeat has to be stopped by hand; the spring comes to rest by itself.
    return () => cancelAnimation(pulse);
  }, [bounce, pulse]);
  // The product lets the bubble spring up while it already pulses: 0.5 and 0.9 give a scale of
  // 0.45. Once the spring rests at 1, the pulse alone decides.
  const motion = useAnimatedStyle(() => ({ transform: [{ scale: bounce.get() * pulse.get() }] }));
  return (
    <Animated.View role="progressbar" aria-label="Divezoz is writing" style={motion}>
      <AnimationView source={Animations.CenterBubble} style={styles.room} />
    </Animated.View>
  );
}

const styles = createStyles(() => ({ room: view({ width: 40, height: 40 }) }));
