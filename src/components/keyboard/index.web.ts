import { useEffect } from "react";
import { useSharedValue, withTiming } from "react-native-reanimated";
import type * as Types from "./types";
import { coveredHeight, watchKeyboard } from "./viewportKeyboard";

export const KeyboardProvider: Types.KeyboardProvider = ({ children }) => children;

/** Browsers tell of a keyboard once it stands, so the way there is drawn here. */
export const useKeyboardHeight: Types.UseKeyboardHeight = () => {
  const height = useSharedValue(coveredHeight());
  useEffect(() => watchKeyboard(() => height.set(withTiming(coveredHeight(), { duration: 160 }))), [height]);
  return height;
};
