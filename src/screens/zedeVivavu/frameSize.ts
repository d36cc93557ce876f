import { containedSize, type Size } from "@/core/utils/geometry";

function widthOf(ratio: number, windowWidth: number, isTablet: boolean) {
  if (ratio < 1) return (isTablet ? 0.38 : 0.85) * windowWidth - 60;
  if (!isTablet) return windowWidth;
  return (ratio === 1 ? 0.45 : 0.52) * windowWidth;
}

/** The picture's size in `room`, which is as wide as the window. One that is too high shrinks, so that all of it can be marked. */
export function frameSize(ratio: number, room: Size, isTablet: boolean): Size {
  const width = widthOf(ratio, room.width, isTablet);
  const height = ratio && width ? width / ratio : 0;
  return height > room.height ? containedSize({ width, height }, room) : { width, height };
}
