import { containedSize, type Size } from "@/core/utils/geometry";

const usualRatio = 4 / 3;

export function feedImageSize(aspectRatio: number | undefined, room: Size): Size {
  // A feed item without a size gives no number.
  const ratio = aspectRatio && Number.isFinite(aspectRatio) ? aspectRatio : usualRatio;
  return containedSize({ width: ratio, height: 1 }, room);
}
