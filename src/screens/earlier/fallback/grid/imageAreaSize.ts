import type { Size } from "@/core/utils/geometry";

/** The picture's place in the grid. On a short screen it gives way, or it would lie under the controls. */
export function imageAreaSize(ratio: number, windowWidth: number, maxHeight = Infinity): Size {
  const fullWidth = ratio >= 1 ? windowWidth : windowWidth * 0.75 - 60;
  if (!ratio) return { width: fullWidth, height: 0 };
  const width = Math.floor(Math.min(fullWidth, maxHeight * ratio));
  return { width, height: width / ratio };
}
