import { clamp, type Point, type Size } from "@/core/utils/geometry";

/** A selection's bounding box, or one that callers are told: see `reportedBounds`. */
export type SelectionBounds = { x: number; y: number; width: number; height: number };

/** Callers get bounds in thirds of a point, whatever the screen's density. */
const REPORTED_SCALE = 3;
/** Share of the box above which a selection is refused. */
const LARGEST_SHARE = 0.7;

export function boundsOf(points: Point[]): SelectionBounds {
  "worklet";
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const { x, y } of points) {
    left = Math.min(left, x);
    top = Math.min(top, y);
    right = Math.max(right, x);
    bottom = Math.max(bottom, y);
  }
  return { x: left, y: top, width: right - left, height: bottom - top };
}

export function isTooLarge({ width, height }: Size, box: Size) {
  "worklet";
  return width * height > box.width * box.height * LARGEST_SHARE;
}

export function pointInside(point: Point, box: Size): Point {
  "worklet";
  return { x: clamp(point.x, 0, box.width), y: clamp(point.y, 0, box.height) };
}

/** Where something smaller lies in the middle of the box. */
export const middleOf = (box: Size, { width, height }: Size): SelectionBounds => ({
  x: (box.width - width) / 2,
  y: (box.height - height) / 2,
  width,
  height,
});

export const cornersOf = ({ x, y, width, height }: SelectionBounds): Point[] => [
  { x, y },
  { x: x + width, y },
  { x: x + width, y: y + height },
  { x, y: y + height },
];

export const reportedBounds = ({ x, y, width, height }: SelectionBounds): SelectionBounds => ({
  x: x * REPORTED_SCALE,
  y: y * REPORTED_SCALE,
  width: width * REPORTED_SCALE,
  height: height * REPORTED_SCALE,
});
