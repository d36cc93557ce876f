// Draws the mask of a selection: white inside the outline, black around it, one pixel for each point of the box. Pure,
// so that the mask is the same whatever a view shows.
import { bytesToBase64 } from "@/core/utils/base64";
import type { Point, Size } from "@/core/utils/geometry";
import { encodeBitmap } from "./encodeBitmap";
import type { SelectionBounds } from "./selectionGeometry";

/** A PNG picture. The outline closes by itself; where it crosses itself, everything it runs around is inside. */
export function drawMask(outline: Point[], box: Size): Uint8Array {
  const width = Math.round(box.width);
  const height = Math.round(box.height);
  const stride = Math.ceil(width / 8);
  const rows = new Uint8Array(stride * height);
  for (let y = 0; y < height; y += 1) {
    for (const [start, end] of spansAt(outline, y + 0.5)) {
      // A pixel is inside when its middle is.
      const last = Math.min(width, Math.ceil(end - 0.5));
      for (let x = Math.max(0, Math.ceil(start - 0.5)); x < last; x += 1) {
        rows[y * stride + (x >> 3)]! |= 0x80 >> (x & 7);
      }
    }
  }
  return encodeBitmap(rows, width, height);
}

export const maskUri = (outline: Point[], box: Size) =>
  `data:image/png;base64,${bytesToBase64(drawMask(outline, box))}`;

/** How much of a part of the box lies inside the outline, in square points. */
export function areaInside(outline: Point[], part: SelectionBounds): number {
  let area = 0;
  for (let y = part.y; y < part.y + part.height; y += 1) {
    for (const [start, end] of spansAt(outline, y + 0.5)) {
      area += Math.max(0, Math.min(end, part.x + part.width) - Math.max(start, part.x));
    }
  }
  return area;
}

/** The stretches of a horizontal line that lie inside. */
function spansAt(outline: Point[], y: number): [start: number, end: number][] {
  const crossings: { x: number; turn: 1 | -1 }[] = [];
  outline.forEach((from, index) => {
    const to = outline[(index + 1) % outline.length]!;
    if (from.y <= y === to.y <= y) return;
    const x = from.x + ((y - from.y) / (to.y - from.y)) * (to.x - from.x);
    crossings.push({ x, turn: to.y > from.y ? 1 : -1 });
  });
  crossings.sort((one, other) => one.x - other.x);

  const spans: [number, number][] = [];
  let turns = 0;
  let start = 0;
  for (const { x, turn } of crossings) {
    if (turns === 0) start = x;
    turns += turn;
    if (turns === 0) spans.push([start, x]);
  }
  return spans;
}
