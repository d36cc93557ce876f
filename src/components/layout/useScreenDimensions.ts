import { useWindowDimensions } from "react-native";

/** The window's size, and the point that things open around: the middle, a little higher. */
export function useScreenDimensions() {
  const { width, height } = useWindowDimensions();
  return { width, height, center: { x: width / 2, y: height / 2 - 100 } };
}
