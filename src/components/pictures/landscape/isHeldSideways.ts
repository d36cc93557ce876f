import { Orientation } from "expo-screen-orientation";
import { Dimensions } from "react-native";

/** A window that is wider than high, as in a split screen, passes for a turned device. The screen's own sides do not lie. */
export function isHeldSideways(orientation: Orientation) {
  const { width, height } = Dimensions.get("screen");
  return (
    width > height &&
    (orientation === Orientation.LANDSCAPE_LEFT || orientation === Orientation.LANDSCAPE_RIGHT)
  );
}
