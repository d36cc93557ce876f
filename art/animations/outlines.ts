// Outlines that are reckoned instead of drawn by hand.
import type { Outline, Point } from "./lottie";

const round = (value: number) => Math.round(value * 100) / 100;

/** A smooth open or closed curve through the points. */
export function curveThrough(points: readonly Point[], closed = false, tension = 1 / 6): Outline {
  const count = points.length;
  // A closed curve wraps round, so index -1 means the last point. An open one clamps, so an end
  // point is its own missing neighbour and its tangent on that side becomes zero.
  const at = (index: number) =>
    points[closed ? (index + count) % count : Math.min(Math.max(index, 0), count - 1)]!;
  const result: Outline = { c: closed, v: [...points], i: [], o: [] };
  points.forEach((point, index) => {
    const [before, after] = [at(index - 1), at(index + 1)];
    const along = [after[0] - before[0], after[1] - before[1]] as const;
    // Where both neighbours coincide `along` is zero; the fallback of 1 avoids 0 / 0 and leaves
    // flat tangents.
    const reach = Math.hypot(...along) || 1;
    // Tangents follow the nearer neighbour, so that close points do not loop.
    const lean = (other: Point) =>
      (Math.hypot(other[0] - point[0], other[1] - point[1]) / reach) * 2 * tension;
    // Tangents are offsets from their own point. For points at 0, 10 and 20 on a line, the middle
    // one has `along` 20 and lean 10 / 20 * 2 / 6 = 1/6, so its handles are -3.33 and 3.33.
    result.i.push([round(-along[0] * lean(before)), round(-along[1] * lean(before))]);
    result.o.push([round(along[0] * lean(after)), round(along[1] * lean(after))]);
  });
  return result;
}

/** A closed soft shape whose curve exactly fills the box [left, top, right, bottom]; `lean` is in percent. */
export function blob(lean: readonly number[], box: readonly [number, number, number, number]): Outline {
  const circle = lean.map((percent, index): Point => {
    const angle = (index / lean.length) * 2 * Math.PI - Math.PI / 2;
    const radius = 1 + percent / 100;
    // The working radius of 1000 keeps the rounding to two decimals in `curveThrough` negligible
    // before the shape is scaled to the box.
    return [radius * Math.cos(angle) * 1000, radius * Math.sin(angle) * 1000];
  });
  const shape = curveThrough(circle, true, 0.176);
  // Measured on the curve itself, because it can bulge beyond its points.
  const [left, top, right, bottom] = extent(shape);
  const scaleX = (box[2] - box[0]) / (right - left);
  const scaleY = (box[3] - box[1]) / (bottom - top);
  // Tangents are offsets, so they are scaled but not moved.
  const stretch = ([x, y]: Point): Point => [round(x * scaleX), round(y * scaleY)];
  return {
    c: true,
    v: shape.v.map(([x, y]) => [round(box[0] + (x - left) * scaleX), round(box[1] + (y - top) * scaleY)]),
    i: shape.i.map(stretch),
    o: shape.o.map(stretch),
  };
}

function extent(shape: Outline): [number, number, number, number] {
  const xs: number[] = [];
  const ys: number[] = [];
  shape.v.forEach((from, index) => {
    const next = (index + 1) % shape.v.length;
    const [to, out, into] = [shape.v[next]!, shape.o[index]!, shape.i[next]!];
    // Added steps of 0.01 may miss t = 1 exactly; that point is still sampled, as t = 0 of the
    // next curve.
    for (let t = 0; t <= 1; t += 0.01) {
      const along = (axis: 0 | 1) =>
        (1 - t) ** 3 * from[axis] +
        3 * (1 - t) ** 2 * t * (from[axis] + out[axis]) +
        3 * (1 - t) * t ** 2 * (to[axis] + into[axis]) +
        t ** 3 * to[axis];
      xs.push(along(0));
      ys.push(along(1));
    }
  });
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
}
