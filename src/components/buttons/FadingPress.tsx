import type { StyleProp, ViewStyle } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Press, type PressProps } from "./Press";

/** A large control that dims a little under a finger, and keeps its size. */
export function FadingPress({ frameStyle, ...props }: PressProps & { frameStyle?: StyleProp<ViewStyle> }) {
  const opacity = useSharedValue(1);
  const dimmed = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const dimTo = (value: number) => () => opacity.set(withTiming(value, { duration: 75 }));
  return (
    <Animated.View style={[frameStyle, dimmed]}>
      <Press activeScale={1} onPressIn={dimTo(0.9)} onPressOut={dimTo(1)} {...props} />
    </Animated.View>
  );
}
