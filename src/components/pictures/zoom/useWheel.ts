import type { RefObject } from "react";
import type { View } from "react-native";

export type WheelTurn = {
  /** How much larger (above 1) or smaller the turn asks for. */
  growth: number;
  /** Where the pointer stands in the view. */
  x: number;
  y: number;
};

/** A phone has no wheel. */
export function useWheel(_view: RefObject<View | null>, _onTurn: (turn: WheelTurn) => void) {}
