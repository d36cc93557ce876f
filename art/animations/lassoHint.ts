// A finger that draws a line around an armchair, which then lights up.
import {
  animation,
  fill,
  group,
  keys,
  layer,
  linear,
  path,
  type Point,
  rectangle,
  stroke,
  trim,
} from "./lottie";
import { hand } from "./hints";
import { INDIGO, INK, SILVER, WHITE } from "./palette";

/** Below the line there is room for the hand. */
const middle: Point = [90, 35];
const [start, end, frames] = [8, 74, 110];
const steps = 24;

/** Clockwise from the upper right; a drawn line is never quite round. */
const loop = Array.from({ length: steps + 1 }, (_, step): Point => {
  // The canvas has y pointing down, so a growing angle goes clockwise and -0.9 radians is at the
  // upper right. With `steps + 1` points the last one falls on the first and closes the loop.
  const angle = -0.9 + (step / steps) * 2 * Math.PI;
  // Three waves per round, 5 percent in or out: the 46 pixels across vary between 43.7 and 48.3.
  const wobble = 1 + 0.05 * Math.sin(angle * 3);
  return [middle[0] + 46 * wobble * Math.cos(angle), middle[1] + 30 * wobble * Math.sin(angle)];
});
const line = loop.map(([x, y], index) => `${index ? "L" : "M"} ${x} ${y}`).join(" ");
/**
 * Spreads the steps evenly over the drawing time, 2.75 frames each: step 0 is at 8, step 12 at 41,
 * step 24 at 74. The trim of the line runs between the same two frames.
 */
const frameOf = (step: number) => start + (step / steps) * (end - start);

const armchair = (paint: string) => [
  group([rectangle([34, 26], 7, [0, -8]), fill(paint)]),
  group([rectangle([12, 24], 5, [-20, 4]), rectangle([12, 24], 5, [20, 4]), fill(paint)]),
  group([rectangle([30, 12], 4, [0, 8]), stroke(WHITE, 2), fill(paint)]),
  group([path("M -17 16 L -19 22"), path("M 17 16 L 19 22"), stroke(INK, 3)]),
];

/**
 * Full from `from + 12` to ten frames before the end, so `from` has to leave room for both: 74
 * gives 86 and 100.
 */
const appearing = (from: number) =>
  keys([
    [from, 0],
    [from + 12, 100],
    [frames - 10, 100],
    [frames, 0],
  ]);

/**
 * The coloured chair lies exactly over the silver one, which never fades. When line and colour
 * vanish together at the end, the plain chair is left, as at the start of the loop.
 */
export const lassoHint = () =>
  animation({
    frames,
    size: [180, 100],
    layers: [
      layer("finger", [hand({ body: INK, line: WHITE }, 0.4)], {
        position: keys<Point>(
          loop.map((at, step) => [frameOf(step), at] as const),
          linear,
        ),
        opacity: keys([
          [end, 100],
          [end + 10, 0],
        ]),
      }),
      layer(
        "line",
        [
          group([
            path(line),
            stroke(INDIGO, 4),
            trim(
              keys(
                [
                  [start, 0],
                  [end, 100],
                ],
                linear,
              ),
            ),
          ]),
        ],
        {
          opacity: keys([
            [frames - 10, 100],
            [frames, 0],
          ]),
        },
      ),
      layer("chosen", armchair(INDIGO), { position: [90, 35], opacity: appearing(end) }),
      layer("armchair", armchair(SILVER), { position: [90, 35] }),
    ],
  });
