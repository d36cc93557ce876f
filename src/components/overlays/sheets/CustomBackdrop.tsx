import type { BottomSheetBackdropProps } from "@gorhom/bottom-sheet";
import Animated, { interpolate, useAnimatedStyle } from "react-native-reanimated";

/** Behind a sheet of two heights: darker the higher it stands. A press on it does nothing. */
export function CustomBackdrop({ animatedIndex, style }: BottomSheetBackdropProps) {
  const shade = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [-1, 0, 1], [0, 0.4, 0.7], "clamp"),
  }));
  return <Animated.View aria-hidden style={[style, { backgroundColor: "black" }, shade]} />;
}
