import type { Size } from "@/core/utils/geometry";

type Device = { windowWidth: number; isTablet: boolean; isLandscape: boolean };

function fullWidth(ratio: number, { windowWidth, isTablet, isLandscape }: Device) {
  if (ratio >= 1) return windowWidth * (!isTablet ? 1 : ratio === 1 || isLandscape ? 0.45 : 0.75);
  return windowWidth * (!isTablet ? 0.75 : isLandscape ? 0.3 : 0.5) - 60;
}

/** The picture's place in the grid. On a short screen it gives way, or it would lie under the controls. */
export function imageAreaSize(ratio: number, device: Device, maxHeight = Infinity): Size {
  if (!ratio) return { width: fullWidth(ratio, device), height: 0 };
  const width = Math.floor(Math.min(fullWidth(ratio, device), maxHeight * ratio));
  return { width, height: width / ratio };
}
