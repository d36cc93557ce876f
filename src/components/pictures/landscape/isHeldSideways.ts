import { Orientation } from "expo-screen-orientation";

export const isHeldSideways = (orientation: Orientation) =>
  orientation === Orientation.LANDSCAPE_LEFT || orientation === Orientation.LANDSCAPE_RIGHT;
