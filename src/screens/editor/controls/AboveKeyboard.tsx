import type { ReactNode } from "react";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";

/** The white block at a screen's bottom. It keeps clear of the system's bar, and rides on the keyboard as a whole. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const lift = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, keyboard.get() - bottom) }],
  }));
  return (
    <Animated.View style={[{ width: "100%", paddingBottom: bottom, backgroundColor: "white" }, lift]}>
      {children}
    </Animated.View>
  );
}
