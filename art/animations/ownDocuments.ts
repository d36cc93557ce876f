// The seven documents drawn for this app alone.
import {
  animation,
  color,
  ellipse,
  fill,
  gradient,
  group,
  keys,
  layer,
  linear,
  morph,
  path,
  rectangle,
  stroke,
  trim,
  type Outline,
  type Point,
} from "./lottie";
import { blob, curveThrough } from "./outlines";

// A hand-drawn arrow: a curl down to the tip, then the head as wing, tip, wing.
export function arrowDown() {
  const body: Point[] = [
    [22.65, 4.5],
    [12.65, 141.5],
    [100.65, 206.5],
    [126.98, 188.19],
    [128.77, 175.57],
    [122.88, 170.06],
    [99.82, 169.34],
    [61.46, 213.46],
    [59.13, 292.24],
    [96.65, 370.51],
  ];
  const head: Point[] = [
    [98.65, 288.51],
    [96.65, 370.51],
    [37.65, 327.51],
  ];
  const curve = curveThrough(body);
  const still: Point[] = head.map(() => [0, 0]);
  const arrow: Outline = {
    c: false,
    v: [...body, ...head],
    i: [...curve.i, ...still],
    o: [...curve.o, ...still],
  };
  const drawn = keys(
    [
      [0, 0],
      [66, 100],
    ],
    { leave: [0.5, 0], arrive: [0.27, 1] },
  );
  const line = group([path(arrow), stroke("#3B8CDE", 9)], { scale: [75, 75] });
  return animation({
    version: "5.6.6",
    frames: 50,
    size: [134, 375],
    layers: [layer("arrow", [line, trim(drawn)], { scale: [133.09, 133.33] }, 264)],
  });
}

const CHEVRON: Outline = {
  c: true,
  v: [
    [37.506, 24.983],
    [32.204, 22.891],
    [0.006, -7.762],
    [-32.197, 22.907],
    [-42.803, 22.907],
    [-42.803, 12.807],
    [-5.303, -22.907],
    [5.303, -22.907],
    [42.803, 12.807],
    [42.803, 22.907],
  ],
  i: [
    [1.919, 0],
    [1.465, 1.395],
    [0, 0],
    [0, 0],
    [2.93, 2.79],
    [-2.93, 2.79],
    [0, 0],
    [-2.93, -2.79],
    [0, 0],
    [2.93, -2.79],
  ],
  o: [
    [-1.919, 0],
    [0, 0],
    [0, 0],
    [-2.93, 2.79],
    [-2.93, -2.79],
    [0, 0],
    [2.93, -2.79],
    [0, 0],
    [2.93, 2.79],
    [-1.465, 1.395],
  ],
};

/** Four chevrons that rise and fade one after another, each in a cycle of three seconds. */
export function arrowsUp(paint: string) {
  const cycle = 180;
  const handles = { leave: [0.55, 0], arrive: [0.1, 1] } as const;
  const chevrons = [353, 308, 263, 218].map((y, index) => {
    const first = 18 - index * 6;
    // One cycle before the first frame and one after the last: the loop has no seam.
    const starts = [-1, 0, 1, 2].map((turn) => first + turn * cycle);
    const opacity = starts.flatMap((t): [number, number][] => [
      [t, 0],
      [t + 90, 100],
      [t + 179, 0],
    ]);
    const position = starts.flatMap((t): [number, Point][] => [
      [t, [256, y]],
      [t + 179, [256, y - 60]],
    ]);
    const placing = { opacity: keys(opacity, handles), position: keys(position, handles) };
    return layer(`arrow-${4 - index}`, [group([path(CHEVRON), fill(paint)])], placing);
  });
  return animation({
    name: "pressure-high",
    version: "4.8.0",
    frames: 360,
    size: [512, 512],
    layers: chevrons,
  });
}

/** A large soft blob that slowly changes its shape. */
export function centerBubble() {
  // Left, top, right and bottom of each shape, and how far each of its seven points leans in or out.
  const shapes = [
    { at: 0, box: [-468, -588, 526, 503], lean: [0, 6, -5, 4, -3, 7, -4] },
    { at: 118, box: [-507, -556, 489, 524], lean: [5, -4, 6, -6, 4, -2, 3] },
    { at: 240, box: [-589, -487, 517, 530], lean: [-4, 5, 2, 5, -6, 3, 6] },
    { at: 360, box: [-564, -521, 505, 538], lean: [6, -3, -5, 6, 3, -6, 2] },
    { at: 480, box: [-532, -545, 494, 487], lean: [-5, 3, 6, -4, 6, 2, -6] },
  ] as const;
  const steps = shapes.map(({ at, box, lean }): [number, Outline] => [at, blob(lean, box)]);
  const handles = { leave: [0.167, 0.167], arrive: [0.833, 0.833] } as const;
  const paint = gradient(
    [-247.109, -374.219],
    [455.609, 340.812],
    [
      { at: 0.004, color: "#E3E305" },
      { at: 0.501, color: "#FF8286" },
      { at: 0.998, color: "#96E1ED" },
    ],
  );
  const body = group([morph([...steps, [599, steps[0]![1]]], handles), paint]);
  return animation({
    name: "IMG_BLOB_YELLOW_RED",
    version: "4.8.0",
    frames: 600,
    size: [1500, 1500],
    layers: [layer("blob", [body], { position: [750, 750] }, 610)],
  });
}

/** Four dots that hop one after another, swing out and then rest. */
export function mobileDotsAnimation() {
  const shift: Point = [-167.432, -17.432];
  const dots = [
    { x: 378.6, paint: "#F8E152", hop: [13, 17, 21], start: 0 },
    { x: 286.6, paint: "#FEF5BD", hop: [9, 13, 17], start: -359.00001462237 },
    { x: 197.6, paint: "#897D29", hop: [4, 9, 13], start: 0 },
    { x: 109.6, paint: "#FF8E3A", hop: [0, 4, 9], start: 0 },
  ] as const;
  const layers = dots.map(({ x, paint, hop, start }, index) => {
    const at = (height: number): Point => [x - shift[0], 248.6 - height - shift[1]];
    const [up, top, down] = hop;
    const position = keys<Point>(
      [
        [up, at(0)],
        [top, at(66)],
        [down, at(0)],
        [down + 2, at(-8)],
        [down + 5, at(3)],
        [down + 9, at(0)],
      ],
      { leave: [0.167, 0], arrive: [0.833, 1] },
    );
    const dot = group([ellipse([45.137, 45.137]), stroke(paint, 8), fill(paint)], { position: shift });
    return { ...layer(`dot-${4 - index}`, [dot], { position }), st: start };
  });
  return animation({
    name: "Loading",
    version: "5.7.8",
    rate: 29.9700012207031,
    frames: 30.0000012219251,
    size: [500, 500],
    layers,
  });
}

/** Discs that grow out of the centre one after another, paling on the way, like ripples. */
export function pulseLoading() {
  const steps = [
    { radius: 50, paint: "#A9A9F5", opacity: 0 },
    { radius: 140, paint: "#A9A9F5", opacity: 100 },
    { radius: 230, paint: "#D3D3F9", opacity: 100 },
    { radius: 320, paint: "#E7E7FC", opacity: 100 },
    { radius: 320, paint: "#E7E7FC", opacity: 0 },
  ];
  const layers = steps.map((_, first) => {
    // Each layer starts one step ahead of the one above it, so at every key the five hold the five steps.
    const turn = [0, 1, 2, 3, 4, 5].map((step) => ({
      t: step * 18,
      ...steps[(first + step) % steps.length]!,
    }));
    const disc = group(
      [
        morph(
          turn.map(({ t, radius }) => [t, disk(radius)]),
          linear,
        ),
        fill(
          keys(
            turn.map(({ t, paint }) => [t, color(paint)]),
            linear,
          ),
          keys(
            turn.map(({ t, opacity }) => [t, opacity]),
            linear,
          ),
        ),
      ],
      {
        anchor: keys<Point>(
          turn.map(({ t, radius }) => [t, [radius, radius]]),
          linear,
        ),
        position: [400, 400],
      },
    );
    const frame = group([rectangle([800, 800]), fill("#000000", 0)]);
    return layer(`ripple-${first + 1}`, [disc, frame], {}, 91);
  });
  return animation({ name: "newScene", rate: 30, frames: 90.18000358482823, size: [800, 800], layers });
}

/** A circle of four curves that touches both axes. */
function disk(r: number): Outline {
  const bend = r * 0.552;
  return {
    c: true,
    v: [
      [r, 0],
      [2 * r, r],
      [r, 2 * r],
      [0, r],
    ],
    i: [
      [-bend, 0],
      [0, -bend],
      [bend, 0],
      [0, bend],
    ],
    o: [
      [bend, 0],
      [0, bend],
      [-bend, 0],
      [0, -bend],
    ],
  };
}
