// The pressable under `Press`, with the look of being held.
import type { ReactNode, Ref } from "react";
import type { PressableProps, StyleProp, View, ViewStyle } from "react-native";

export type PressSurfaceProps = Omit<PressableProps, "style" | "children"> & {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** How far it shrinks while held. */
  activeScale: number;
  /** Darkens its ground while held: for a row of a list, which does not shrink. */
  highlight?: boolean;
};

export const HIGHLIGHT_OFF = "rgba(16, 24, 40, 0)";
export const HIGHLIGHT_ON = "rgba(16, 24, 40, 0.08)";
