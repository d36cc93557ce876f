/*
 * Draws the round microphone button, with two rings spreading from it while it can be pressed.
 * When a render starts, the rings are unmounted, which also stops their animations, and the button
 * turns grey and disabled. Each ring runs one shared value through time and derives both its size
 * and its opacity from that.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";

/**
 * All in milliseconds: a ring spreads for 1200, rests for the remaining 800 of its 2000, and the
 * second ring follows the first by 600.
 */
const RIPPLE = { lasts: 1200, every: 2000, apart: 600 };
const easeOut = Easing.out(Easing.quad);

export const RecordButton = ({ isGenerating, onPress }: { isGenerating: boolean; onPress: () => void }) => (
  <View style={styles.area}>
    {!isGenerating && [0, RIPPLE.apart].map((delay) => <Ripple key={delay} delay={delay} />)}
    <Press
      accessibilityLabel="Record an instruction"
      disabled={isGenerating}
      onPress={onPress}
      style={[styles.circle, isGenerating && styles.busy]}
    >
      <Icon name="mic" size={32} color={isGenerating ? colors.gray400 : colors.black} />
    </Press>
  </View>
);

function Ripple({ delay }: { delay: number }) {
  /** Milliseconds of the round; the ring rests for what is left of it. */
  const time = useSharedValue(0);
  useEffect(() => {
    // Linear, so that the value equals the time passed. The easing is applied later, to the
    // visible part alone.
    const round = withTiming(RIPPLE.every, { duration: RIPPLE.every, easing: Easing.linear });
    // The delay stands outside the endless repeat and is waited for once, so the rings keep their
    // distance in every round.
    time.set(withDelay(delay, withRepeat(round, -1)));
    return () => cancelAnimation(time);
  }, [delay, time]);
  const ring = useAnimatedStyle(() => {
    // At 600 ms half of the spread is over, which eases to 0.75 and a scale of 1.225. From 1200 ms
    // on progress stays at 1, where the opacity is 0, so the resting ring cannot be seen.
    const progress = easeOut(Math.min(1, time.get() / RIPPLE.lasts));
    return {
      opacity: interpolate(progress, [0, 0.3, 1], [0.4, 0.2, 0]),
      transform: [{ scale: 1 + 0.3 * progress }],
    };
  });
  return <Animated.View style={[styles.ripple, ring]} />;
}

const styles = createStyles((theme) => ({
  area: view({ width: 90, height: 90, alignItems: "center", justifyContent: "center" }),
  ripple: view({
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderColor: colors.error,
    borderRadius: theme.borderRadius.full,
    pointerEvents: "none",
  }),
  circle: view({
    width: 70,
    height: 70,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
    backgroundColor: colors.white,
    boxShadow: "0px 4px 14px 0px rgba(16, 24, 40, 0.2)",
  }),
  busy: view({ backgroundColor: colors.gray200, opacity: 0.6 }),
}));
