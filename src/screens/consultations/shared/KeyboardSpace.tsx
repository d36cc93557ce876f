import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";

/** The last child of a column that keeps clear of the bottom inset already: it lifts the rest above the keyboard. */
export function KeyboardSpace() {
  const keyboard = useKeyboardHeight();
  const { bottom } = useSafeAreaInsets();
  const style = useAnimatedStyle(() => ({ height: Math.max(0, keyboard.get() - bottom) }));
  return <Animated.View style={style} />;
}
