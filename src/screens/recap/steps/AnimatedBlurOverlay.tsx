import { BlurView } from "expo-blur";
import { StyleSheet } from "react-native";
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useOnMount } from "@/core/useOnMount";

/** A veil for the change of a slide: it lifts when it is mounted, and falls again when it is removed. */
export function AnimatedBlurOverlay({ duration = 500 }: { duration?: number }) {
  const { top } = useSafeAreaInsets();
  const opacity = useSharedValue(1);
  useOnMount(() => opacity.set(withTiming(0, { duration })));
  const lifting = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View exiting={FadeIn.duration(duration)} style={[styles.veil, { top: top * 2 }, lifting]}>
      <BlurView intensity={100} tint="light" style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: { position: "absolute", left: 0, right: 0, bottom: 0, zIndex: 100, pointerEvents: "none" },
});
