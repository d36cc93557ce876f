// The geometry of the canvas's picture area.
import { containedSize, type Size } from "@/core/utils/geometry";
import { theme } from "@/theme/tokens";

const LAYOUT_CONFIG = { padding: 16, heightRatio: 0.7375, heightOffset: 48 };
export const AREA_MARGIN = theme.spacing.base;

/** The box that the picture is fitted into and that a selection covers. */
export const areaBox = (window: Size, topInset: number): Size => ({
  width: window.width - 2 * LAYOUT_CONFIG.padding,
  height: window.height * LAYOUT_CONFIG.heightRatio - LAYOUT_CONFIG.heightOffset - topInset,
});

const FALLBACK_SCALE = 1.2;

/** The scale at which the picture, fitted into the box, fills the area's frame, which is a little wider. */
export function coverScaleOf(picture: Size, box: Size, frameWidth: number) {
  if (!(picture.width > 0 && picture.height > 0)) return FALLBACK_SCALE;
  const fitted = containedSize(picture, box);
  return Math.max(frameWidth / fitted.width, box.height / fitted.height);
}
