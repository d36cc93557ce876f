// The geometry of the canvas's picture area.
import { containedSize, type Size } from "@/components/zoom/zoomBounds";
import { theme } from "@/theme/tokens";

const LAYOUT_CONFIG = { padding: 16, heightRatio: 0.7375, heightOffset: 48 };
export const AREA_MARGIN = theme.spacing.base;

/** The box that the picture is fitted into and that a selection covers. */
export const areaBox = (window: Size, topInset: number): Size => ({
  width: window.width - 2 * LAYOUT_CONFIG.padding,
  height: window.height * LAYOUT_CONFIG.heightRatio - LAYOUT_CONFIG.heightOffset - topInset,
});

const FALLBACK_SCALE = 1.2;

/** The fitted picture, and the scale at which it fills the area's frame to its edges. */
export function restingPicture(picture: Size, box: Size, frameWidth: number) {
  const fitted = containedSize(picture, box);
  const coverScale = Math.max(frameWidth / fitted.width, box.height / fitted.height);
  const isKnown = picture.width > 0 && picture.height > 0;
  return isKnown ? { fitted, coverScale } : { fitted: box, coverScale: FALLBACK_SCALE };
}
