// Loaders: things that turn, pulse or shimmer while the user waits. Each is drawn on a canvas of 100 by 100.
import {
  animation,
  circle,
  color,
  ellipse,
  fill,
  gradient,
  group,
  keys,
  layer,
  linear,
  path,
  rectangle,
  stroke,
  thereAndBack,
  trim,
  type Point,
} from "./lottie";
import { AMBER, CYAN, GREY, INDIGO, PINK, SILVER } from "./palette";

const CENTER: Point = [50, 50];
/**
 * Whole turns end at the angle where they began, and the linear pace keeps the speed even across
 * the loop. A negative count turns anticlockwise.
 */
const turn = (frames: number, turns = 1) =>
  keys(
    [
      [0, 0],
      [frames, 360 * turns],
    ],
    linear,
  );
/**
 * The layers are listed from front to back, so a backdrop has to come last.
 */
const draw = (frames: number, layers: object[]) => animation({ frames, size: [100, 100], layers });

type Spinner = { paint: string; track?: string; width: number; frames?: number };

/** A round arc that grows and shrinks while it turns; wide lines stay legible at the size of a letter. */
export function spinner({ paint, track, width, frames = 60 }: Spinner) {
  // The stroke straddles the circle, so the outer edge is 92 across at any width: a width of 15
  // gives a circle of 77, and 77 + 15 = 92. That leaves a margin of 4 on each side.
  const size = 92 - width;
  // Trim and rotation share the same number of frames, so both are back at their start when the
  // loop closes.
  const arc = layer(
    "arc",
    [group([circle(size), stroke(paint, width), trim(thereAndBack(22, 70, frames))])],
    { position: CENTER, rotation: turn(frames) },
  );
  // The track comes after the arc and so lies beneath it; without a track colour there is no such
  // layer.
  const rail = track
    ? [layer("track", [group([circle(size), stroke(track, width)])], { position: CENTER })]
    : [];
  return draw(frames, [arc, ...rail]);
}

/** Three petals that circle each other: bright enough for a dark button and a pale tile alike. */
export function chipLoading() {
  const petals = [AMBER, PINK, CYAN].map((paint, index) => {
    // A third of a circle apart, starting at the top: -90, 30 and 150 degrees.
    const angle = (index / 3) * 2 * Math.PI - Math.PI / 2;
    const at = (radius: number): Point => [Math.cos(angle) * radius, Math.sin(angle) * radius];
    // Each petal moves along its own ray, from 27 out to 14 out and back. The first goes from [0,
    // -27] to [0, -14], measured from the layer's centre.
    return group([circle(28, thereAndBack<Point>(at(27), at(14), 60)), fill(paint)]);
  });
  const placing = {
    position: CENTER,
    rotation: keys<number>([
      [0, 0],
      [60, 240],
    ]),
  };
  return draw(60, [layer("petals", petals, placing)]);
}

/** Dots in a row that swell (or only brighten) one after another. */
export function dots(paint: string, swell: boolean) {
  const layers = [20, 50, 80].map((x, index) => {
    // The dots start 10 frames apart and one full cycle early. The middle one starts at -50, 10
    // and 70, so within the loop it peaks at 28 and rests again at 46.
    const start = index * 10 - 60;
    // Generic so that the same timing drives both scale, a pair, and opacity, a number; the two
    // can't drift apart.
    const wave = <V extends number | Point>(rest: V, peak: V) =>
      keys<V>(
        [0, 60, 120].flatMap((turnStart): [number, V][] => [
          [start + turnStart, rest],
          [start + turnStart + 18, peak],
          [start + turnStart + 36, rest],
        ]),
      );
    // Without swelling the dots keep their full size, and the opacity alone carries the wave.
    const scale = swell ? wave<Point>([60, 60], [110, 110]) : ([100, 100] as const);
    return layer(`dot-${index + 1}`, [group([circle(20), fill(paint)])], {
      position: [x, 50],
      scale,
      opacity: wave(35, 100),
    });
  });
  return draw(60, layers);
}

/** A large sparkle with two small ones that twinkle in turn. */
export function aiLoading() {
  // Drawn around [0, 0], so that scaling keeps the star centred on its position. It reaches 30
  // each way, hence a scale of 110 makes it 66 wide.
  const star = "M 0 -30 C 4 -9 9 -4 30 0 C 9 4 4 9 0 30 C -4 9 -9 4 -30 0 C -9 -4 -4 -9 0 -30 Z";
  const paint = gradient(
    [-24, -24],
    [24, 24],
    [
      { at: 0, color: INDIGO },
      { at: 1, color: PINK },
    ],
  );
  // The starts lie a third of the 90-frame cycle apart, and none is above zero, so each sparkle
  // has a value from the first frame on.
  const sparkles = [
    { at: [42, 56], big: 110, small: 78, start: 0 },
    { at: [78, 26], big: 52, small: 16, start: -30 },
    { at: [80, 80], big: 36, small: 10, start: -60 },
  ] as const;
  return draw(
    90,
    sparkles.map(({ at, big, small, start }, index) => {
      const [low, high]: Point[] = [
        [small, small],
        [big, big],
      ];
      // Two full cycles cover the loop even for the earliest start: -60 runs on to 120. That
      // sparkle peaks at -15 and 75, so frames 0 and 90 show the same phase.
      const scale = keys<Point>([
        [start, low!],
        [start + 45, high!],
        [start + 90, low!],
        [start + 135, high!],
        [start + 180, low!],
      ]);
      return layer(`sparkle-${index + 1}`, [group([path(star), paint])], { position: at, scale });
    }),
  );
}

/** Four tiles whose light travels round. */
export function gridImageLoading() {
  // Clockwise from the top left. The order matters, since each tile's delay comes from its index.
  const tiles: Point[] = [
    [28, 28],
    [72, 28],
    [72, 72],
    [28, 72],
  ];
  return draw(
    80,
    tiles.map((at, index) => {
      // Each tile dims 20 frames after the one before. The last starts at -20 and is dimmest at
      // frames 0 and 80, so its dip straddles the seam; the extra rounds supply the keys on both
      // sides.
      const start = index * 20 - 80;
      const glow = keys(
        [0, 80, 160].flatMap((round): [number, number][] => [
          [start + round, 100],
          [start + round + 20, 35],
          [start + round + 40, 100],
        ]),
      );
      return layer(`tile-${index + 1}`, [group([rectangle([38, 38], 8), fill(SILVER)])], {
        position: at,
        opacity: glow,
      });
    }),
  );
}

/** Four boxes that change places clockwise. */
export function boxLoading() {
  const corners: Point[] = [
    [30, 30],
    [70, 30],
    [70, 70],
    [30, 70],
  ];
  const layers = [INDIGO, PINK, AMBER, CYAN].map((paint, index) => {
    // The fifth key wraps to the first corner, which closes the loop. Pink goes [70, 30], [70,
    // 70], [30, 70], [30, 30] and back. As all boxes step together, no two head for the same
    // corner.
    const way = [0, 1, 2, 3, 4].map((step): [number, Point] => [step * 24, corners[(index + step) % 4]!]);
    return layer(`box-${index + 1}`, [group([rectangle([32, 32], 7), fill(paint)])], { position: keys(way) });
  });
  return draw(96, layers);
}

/** Three thin arcs that circle at their own pace. */
export function linesCircling() {
  // Turns have to be whole numbers for the rings to meet their first frame again after 180 frames.
  // The length is the percentage of the circle that is drawn.
  const rings = [
    { size: 84, paint: INDIGO, turns: 1, length: 62 },
    { size: 62, paint: PINK, turns: -2, length: 48 },
    { size: 40, paint: AMBER, turns: 3, length: 55 },
  ];
  const layers = rings.map(({ size, paint, turns, length }, index) =>
    layer(`line-${index + 1}`, [group([circle(size), stroke(paint, 5), trim(length)])], {
      position: CENTER,
      rotation: turn(180, turns),
    }),
  );
  return draw(180, layers);
}

/** A picture's outline, hills and sun, with a light that passes over it. It fills a small tile. */
export function imagePlaceholder() {
  const hills =
    "M 18 74 L 40 46 C 42 43.5 45 43.5 47 46 L 58 60 L 64 53 C 66 50.8 69 50.8 71 53 L 84 70 L 84 76 C 84 80 82 82 78 82 L 24 82 C 20 82 18 80 18 76 Z";
  // Hills and sun share this paint and so change shade in step; the first and last keys are equal
  // for the loop.
  const paint = keys([
    [0, color(GREY)],
    [45, color(SILVER)],
    [90, color(GREY)],
  ]);
  // The tilted bar starts and ends wholly outside the tile, so its jump back to the left is
  // unseen. From frame 70 to 90 it waits there, a pause between two passes.
  const sweep = layer("light", [group([rectangle([26, 150]), fill("#FFFFFF", 45)], { rotation: 20 })], {
    position: keys<Point>([
      [0, [-40, 50]],
      [70, [140, 50]],
      [90, [140, 50]],
    ]),
  });
  return draw(90, [
    sweep,
    layer("hills", [group([path(hills), fill(paint)])]),
    layer("sun", [group([circle(16, [66, 30]), fill(paint)])]),
    layer("tile", [group([rectangle([100, 100], 0, CENTER), fill("#EDEFF2")])]),
  ]);
}

/** Wide soft colours that drift behind a screen. */
export function background() {
  const clouds = [
    { paint: "#FFD9C7", from: [30, 30], to: [62, 40], size: [90, 76] },
    { paint: "#D9D8FF", from: [78, 44], to: [46, 66], size: [84, 92] },
    { paint: "#CDEFF3", from: [40, 84], to: [64, 62], size: [96, 70] },
  ] as const;
  // Each cloud is back at `from` after 480 frames, the length of the loop.
  const layers = clouds.map(({ paint, from, to, size }, index) =>
    layer(`cloud-${index + 1}`, [group([ellipse(size), fill(paint, 75)])], {
      position: thereAndBack<Point>(from, to, 480),
    }),
  );
  // The ground fills the whole canvas, so it must stay behind the clouds.
  return draw(480, [
    ...layers,
    layer("ground", [group([rectangle([100, 100], 0, CENTER), fill("#FBF7F4")])]),
  ]);
}

/** A band of light that sweeps over a photo, with a bright leading edge, down and up again. */
export function fullScan() {
  // This one has a canvas of its own and therefore calls `animation` directly instead of `draw`.
  const [width, height] = [400, 300];
  // The band's origin is its leading edge. The glow trails behind the movement: from -90 to 0 when
  // going down, from 0 to 90 when going up, and it is strongest at the edge.
  const band = (down: boolean) => {
    const glow = gradient(
      [0, down ? -90 : 90],
      [0, 0],
      [
        { at: 0, color: "#FFFFFF", alpha: 0 },
        { at: 1, color: "#C9C8FF", alpha: 0.55 },
      ],
    );
    // The line fades out over the outer fifth at each end, 80 of its 400 units.
    const edge = gradient(
      [-width / 2, 0],
      [width / 2, 0],
      [
        { at: 0, color: "#FFFFFF", alpha: 0 },
        { at: 0.2, color: "#FFFFFF", alpha: 1 },
        { at: 0.8, color: "#FFFFFF", alpha: 1 },
        { at: 1, color: "#FFFFFF", alpha: 0 },
      ],
    );
    return [
      group([rectangle([width, 3]), edge]),
      group([rectangle([width, 90], 0, [0, down ? -45 : 45]), glow]),
    ];
  };
  // `ys` holds the first and last height, not a point. Opacity is zero at both ends of the 60
  // frames, so a band is invisible outside its own half of the loop.
  const sweep = (name: string, from: number, ys: Point, down: boolean) =>
    layer(name, band(down), {
      position: keys<Point>([
        [from, [width / 2, ys[0]]],
        [from + 60, [width / 2, ys[1]]],
      ]),
      opacity: keys(
        [
          [from - 1, 0],
          [from, 0],
          [from + 8, 100],
          [from + 52, 100],
          [from + 60, 0],
        ],
        linear,
      ),
    });
  // The second sweep starts at frame 60 and at the bottom, just when and where the first one ends.
  const layers = [sweep("down", 0, [0, height], true), sweep("up", 60, [height, 0], false)];
  return animation({ frames: 120, size: [width, height], layers });
}
