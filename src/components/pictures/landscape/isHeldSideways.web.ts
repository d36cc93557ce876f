import { Orientation } from "expo-screen-orientation";

/** A computer's screen always lies on its side: only what is held in the hand counts. */
export const isHeldSideways = (orientation: Orientation) =>
  (orientation === Orientation.LANDSCAPE_LEFT || orientation === Orientation.LANDSCAPE_RIGHT) &&
  matchMedia("(pointer: coarse)").matches;
