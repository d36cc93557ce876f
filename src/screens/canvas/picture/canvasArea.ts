// The geometry of the canvas's picture area.
import { middleOf } from "@/components/marking/selection/selectionGeometry";
import { containedSize, type Size } from "@/core/utils/geometry";
import type { MarkedArea } from "@/store/workspace/workspaceState";
import { theme } from "@/theme/tokens";
import { FOOTER_MARGIN, footerBoxHeight } from "../footer/footerSize";

const LAYOUT_CONFIG = { padding: 16, heightRatio: 0.7375, heightOffset: 48 };
export const AREA_MARGIN = theme.spacing.base;

/** The box that the picture is fitted into and that a selection covers. On a low screen it gives way to the prompt. */
export function areaBox({ width, height }: Size, { top, bottom }: { top: number; bottom: number }): Size {
  const { padding, heightRatio, heightOffset } = LAYOUT_CONFIG;
  const footer = footerBoxHeight(height, bottom) + FOOTER_MARGIN + bottom;
  const lowerEdge = Math.min(height * heightRatio, height - footer - 2 * AREA_MARGIN);
  return { width: width - 2 * padding, height: lowerEdge - heightOffset - top };
}

const FALLBACK_SCALE = 1.2;

/** The scale at which the picture, fitted into the box, fills the area's frame, which is a little wider. */
export function coverScaleOf(picture: Size, box: Size, frameWidth: number) {
  if (!(picture.width > 0 && picture.height > 0)) return FALLBACK_SCALE;
  const fitted = containedSize(picture, box);
  return Math.max(frameWidth / fitted.width, box.height / fitted.height);
}

/** The outline of a marked area. In a box of another size than it was drawn in, it stays on its part of the picture. */
export function outlineIn(
  box: Size,
  picture: Size,
  { currentPathData: path, box: drawnIn = box }: MarkedArea,
) {
  const before = middleOf(drawnIn, containedSize(picture, drawnIn));
  const after = middleOf(box, containedSize(picture, box));
  const scale = after.width / before.width;
  const [right, down] = [after.x - before.x * scale, after.y - before.y * scale];
  return path?.replace(
    /([-\d.e]+) ([-\d.e]+)/g,
    (_, x: string, y: string) => `${Number(x) * scale + right} ${Number(y) * scale + down}`,
  );
}
