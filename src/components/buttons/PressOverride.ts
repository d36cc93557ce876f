// How a menu's trigger takes over the pressable that it holds.
import { createContext } from "react";

type PressOverride = {
  /** The content only draws: the trigger around it is the control. */
  inert?: boolean;
  /** Used by pressables that have no long press of their own. */
  onLongPress?: () => void;
};

export const PressOverride = createContext<PressOverride | undefined>(undefined);
