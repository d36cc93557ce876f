import { useState } from "react";
import { useWindowDimensions } from "react-native";
import { useGetKeyboardVisibility } from "@/components/keyboard/useGetKeyboardVisibility";

/** The window's size as it is without the on-screen keyboard, for what must not move when that opens. */
export function useRestingWindow() {
  const { width, height } = useWindowDimensions();
  const isKeyboardVisible = useGetKeyboardVisibility();
  const [resting, setResting] = useState({ width, height });
  const isTurned = width !== resting.width;
  if (isTurned || (!isKeyboardVisible && height !== resting.height)) setResting({ width, height });
  return resting;
}
