import { useScreenDimensions } from "./useScreenDimensions";

/** Half of an upright window, so that the second card is cut off and shows that the row goes on; no wider on a large screen. */
export function useSwimlaneCardWidth() {
  const { width, height } = useScreenDimensions();
  return Math.min(width, height, 680) / 2;
}
