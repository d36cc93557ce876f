/*
 * Wraps `Press` in an animated view whose opacity follows a shared value, so dimming needs no
 * render.
 */
import type { StyleProp, ViewStyle } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Press, type PressProps } from "./Press";

/**
 * `frameStyle` is for the outer view that fades; `style` goes to the pressable within.
 */
type FadingPressProps = PressProps & { frameStyle?: StyleProp<ViewStyle>; heldOpacity?: number };

/** A control that dims under a finger, and keeps its size. */
export function FadingPress({ frameStyle, heldOpacity = 0.9, ...props }: FadingPressProps) {
  const opacity = useSharedValue(1);
  const dimmed = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // Returns a handler, so the fade starts on the press event and not during render.
  const dimTo = (value: number) => () => opacity.set(withTiming(value, { duration: 75 }));
  // The spread comes last: a caller's own `onPressIn` or `onPressOut` takes the place of the fade.
  return (
    <Animated.View style={[frameStyle, dimmed]}>
      <Press activeScale={1} onPressIn={dimTo(heldOpacity)} onPressOut={dimTo(1)} {...props} />
    </Animated.View>
  );
}
