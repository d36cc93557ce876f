import { LinearGradient } from "expo-linear-gradient";
import { useEffect } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { HOME_SCREEN_BEZIER } from "../homeAnimation";

/** Lets the home fade out towards its lower edge. */
export function BottomOverlay() {
  const third = useWindowDimensions().height / 3;
  const height = useSharedValue(0);
  useEffect(
    () => height.set(withTiming(third, { duration: 2000, easing: HOME_SCREEN_BEZIER })),
    [height, third],
  );
  const grown = useAnimatedStyle(() => ({ height: height.get() }));
  return (
    <Animated.View aria-hidden style={[styles.strip, grown]}>
      <LinearGradient
        colors={["rgba(247, 247, 247, 0)", "rgba(247, 247, 247, 1)"]}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  strip: { position: "absolute", left: 0, right: 0, bottom: 0, zIndex: 10, pointerEvents: "none" },
});
