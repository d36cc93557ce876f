import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";

/** The last child of a `Screen`: it grows with the keyboard, so that what stands above it stays in sight. */
export function KeyboardSpacer() {
  const keyboard = useKeyboardHeight();
  const { bottom } = useSafeAreaInsets();
  const room = useAnimatedStyle(() => ({ height: Math.max(0, keyboard.get() - bottom) }));
  return <Animated.View style={room} />;
}
