import type { Size } from "@/core/utils/geometry";

const usualRatio = 4 / 3;

/** As wide as the window; on a wide tablet that would be too tall, and the window's height decides. */
export function feedImageSize(aspectRatio: number | undefined, window: Size, isTablet: boolean): Size {
  // A feed item without a size gives no number.
  const ratio = aspectRatio && Number.isFinite(aspectRatio) ? aspectRatio : usualRatio;
  if (!isTablet || window.width <= 900) return { width: window.width, height: window.width / ratio };
  const height = window.height * (ratio > 1.2 ? 0.4 : 0.7);
  return { width: height * ratio, height };
}
