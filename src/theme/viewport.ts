// The window's size when the app started. A view that follows rotations reads `useScreenDimensions`.
import { Dimensions } from "react-native";

export const { width: WIDTH, height: HEIGHT } = Dimensions.get("window");

/** Lengths drawn for a window of 375 by 812, as whole points of this one. On its side, each side takes the other's measure. */
export function scalingFor(width: number, height: number) {
  const across = { size: width, drawnFor: 375 };
  const down = { size: height, drawnFor: 812 };
  const [short, long] = height > width ? [across, down] : [down, across];
  const by = (side: typeof short) => (length: number) => Math.round((length * side.size) / side.drawnFor);
  const followsShort =
    short.size === short.drawnFor ? long.size === long.drawnFor : long.size >= long.drawnFor;
  return { vp: by(short), vph: by(long), vpa: by(followsShort ? short : long) };
}

export const { vp, vph, vpa } = scalingFor(WIDTH, HEIGHT);
