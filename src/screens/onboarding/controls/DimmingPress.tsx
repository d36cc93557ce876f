/*
 * Wraps a pressable so that its face fades and shrinks while held, driven by one shared value that
 * runs from 0 at rest to 1 when pressed.
 */
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { Press, type PressProps } from "@/components/buttons/Press";

type DimmingPressProps = PressProps & { heldOpacity?: number; heldScale?: number };

const timing = { duration: 75, easing: Easing.inOut(Easing.ease) };

/** The onboarding's controls dim while held. `style` is that of the face, which fills the control. */
export function DimmingPress({
  heldOpacity = 0.8,
  heldScale = 0.98,
  style,
  children,
  ...props
}: DimmingPressProps) {
  // With the defaults, halfway through the press gives opacity 0.9 and scale 0.99, and a full hold
  // gives 0.8 and 0.98.
  const held = useSharedValue(0);
  const feedback = useAnimatedStyle(() => ({
    opacity: 1 - (1 - heldOpacity) * held.get(),
    transform: [{ scale: 1 - (1 - heldScale) * held.get() }],
  }));
  return (
    <Press
      {...props}
      activeScale={1}
      onPressIn={() => held.set(withTiming(1, timing))}
      onPressOut={() => held.set(withTiming(0, timing))}
    >
      <Animated.View style={[style, feedback]}>{children}</Animated.View>
    </Press>
  );
}
