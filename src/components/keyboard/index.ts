/*
 * Fulfils the keyboard types with react-native-keyboard-controller; the height hook needs the
 * provider above it.
 */
import { createElement } from "react";
import {
  KeyboardProvider as NativeProvider,
  useReanimatedKeyboardAnimation,
} from "react-native-keyboard-controller";
import { useDerivedValue } from "react-native-reanimated";
import type * as Types from "./types";

export const KeyboardProvider: Types.KeyboardProvider = (props) => createElement(NativeProvider, props);

export const useKeyboardHeight: Types.UseKeyboardHeight = () => {
  const { height } = useReanimatedKeyboardAnimation();
  // The library reports an open keyboard as a negative height: -300 becomes 300.
  return useDerivedValue(() => Math.abs(height.get()));
};
