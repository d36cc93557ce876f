// What the user draws, and the black-and-white picture of it. Pure, so that the picture is the same on every screen.
import type { Point, Size } from "@/core/utils/geometry";

/**
 * From the middle of the sheet, in shares of its shorter side: a drawing keeps its shape when the sheet becomes larger, or
 * takes that of a photo.
 */
export type Stroke = { points: Point[]; width: number; erases: boolean };

/** One bit for each pixel, highest first; every row starts on a new byte. */
export type Bitmap = Size & { rows: Uint8Array };

const strideOf = ({ width }: Size) => Math.ceil(width / 8);

export const emptyBitmap = ({ width, height }: Size): Bitmap => ({
  width,
  height,
  rows: new Uint8Array(strideOf({ width, height }) * height),
});

export const hasInk = ({ rows }: Bitmap) => rows.some(Boolean);

type Line = Omit<Stroke, "erases">;

/** A stroke in the points or pixels of a sheet of that size. */
export function placeStroke({ points, width }: Line, sheet: Size): Line {
  const side = Math.min(sheet.width, sheet.height);
  return {
    points: points.map(({ x, y }) => ({ x: sheet.width / 2 + x * side, y: sheet.height / 2 + y * side })),
    width: width * side,
  };
}

/** The other way around. */
export function liftStroke({ points, width }: Line, sheet: Size): Line {
  const side = Math.min(sheet.width, sheet.height);
  return {
    points: points.map(({ x, y }) => ({ x: (x - sheet.width / 2) / side, y: (y - sheet.height / 2) / side })),
    width: width / side,
  };
}

/** A copy of the bitmap with the strokes on it, in their order. */
export function paintStrokes(beneath: Bitmap, strokes: Stroke[]): Bitmap {
  const bitmap = { ...beneath, rows: beneath.rows.slice() };
  for (const stroke of strokes) {
    const { points, width } = placeStroke(stroke, bitmap);
    points.forEach((to, index) => paintLine(bitmap, points[index - 1] ?? to, to, width / 2, !stroke.erases));
  }
  return bitmap;
}

/** A line with round ends is convex: each row meets it once, between the outermost points of its ends and sides. */
function paintLine(bitmap: Bitmap, from: Point, to: Point, radius: number, isInk: boolean) {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const across = radius / (Math.hypot(dx, dy) || 1);
  const top = Math.max(0, Math.round(Math.min(from.y, to.y) - radius));
  const bottom = Math.min(bitmap.height, Math.round(Math.max(from.y, to.y) + radius));
  const ends = [from, to];
  const sides = [across, -across].map((side) => ({ x: from.x - dy * side, y: from.y + dx * side }));

  for (let row = top; row < bottom; row += 1) {
    const y = row + 0.5;
    let left = Infinity;
    let right = -Infinity;
    for (const end of ends) {
      const reach = Math.sqrt(radius ** 2 - (y - end.y) ** 2);
      if (end.x - reach < left) left = end.x - reach;
      if (end.x + reach > right) right = end.x + reach;
    }
    for (const side of sides) {
      const part = (y - side.y) / dy;
      if (!(part >= 0 && part <= 1)) continue;
      left = Math.min(left, side.x + dx * part);
      right = Math.max(right, side.x + dx * part);
    }
    fillRow(bitmap, row, Math.round(left), Math.round(right), isInk);
  }
}

/** Sets or clears the pixels from `start` up to `end`, a byte at a time. */
export function fillRow(bitmap: Bitmap, row: number, start: number, end: number, isInk: boolean) {
  const first = row * strideOf(bitmap);
  const last = Math.min(end, bitmap.width);
  for (let x = Math.max(0, start); x < last; x = (x | 7) + 1) {
    const bits = (0xff >> (x & 7)) & ~(0xff >> Math.min(8, last - (x & ~7)));
    if (isInk) bitmap.rows[first + (x >> 3)]! |= bits;
    else bitmap.rows[first + (x >> 3)]! &= ~bits;
  }
}
