import { containedSize, type Size } from "@/core/utils/geometry";

/** The picture's size in `room`, which is as wide as the window. One that is too high shrinks, so that all of it can be marked. */
export function frameSize(ratio: number, room: Size): Size {
  const width = ratio < 1 ? 0.85 * room.width - 60 : room.width;
  const height = ratio && width ? width / ratio : 0;
  return height > room.height ? containedSize({ width, height }, room) : { width, height };
}
