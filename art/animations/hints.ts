// Hints that show a gesture, and small signs. Hands point up: screens turn them towards what to touch.
import {
  animation,
  circle,
  fill,
  group,
  keys,
  layer,
  linear,
  path,
  rectangle,
  stroke,
  thereAndBack,
  trim,
  type Animatable,
  type Point,
} from "./lottie";
import { AMBER, CYAN, INDIGO, INK, PINK, SILVER, WHITE } from "./palette";

const draw = (frames: number, layers: object[]) => animation({ frames, size: [100, 100], layers });

// A hand with its index finger up; the tip of the finger is at 0, 0.
const HAND =
  "M 0 -6 C 4.5 -6 7.5 -3 7.5 1.5 L 7.5 22 C 9 20.5 11 20 13 20.5 C 15.5 21 17 22.5 17.8 24.5 C 19.5 23.2 21.5 23 23.5 23.7 C 26 24.5 27.3 26.3 27.8 28.5 C 29.3 27.8 31 27.8 32.6 28.6 C 35 29.8 36 32 36 35 L 36 45 C 36 58 28 66 15.5 66 L 11 66 C 2.5 66 -3.5 62.5 -8 56 L -20.5 38 C -22.8 34.6 -22.4 31.2 -19.8 29.2 C -17 27 -13.6 27.5 -11 30.4 L -7.5 34.4 L -7.5 1.5 C -7.5 -3 -4.5 -6 0 -6 Z";
/**
 * The folds between the fingers. They share the coordinates of HAND, so a change to that outline
 * has to be followed here.
 */
const KNUCKLES = ["M 7.5 22 L 7.5 33", "M 17.8 25 L 17.8 35", "M 27.8 29 L 27.8 37"];

type HandPaint = { body: string; line: string };
const DARK: HandPaint = { body: INK, line: WHITE };
const LIGHT: HandPaint = { body: WHITE, line: INK };

/**
 * Within a group the first item is on top, so the folds stand before the body, which would
 * otherwise cover them. Since the fingertip is the origin, scaling leaves it in place, and a
 * layer's `position` is the point that the finger touches.
 */
export const hand = ({ body, line }: HandPaint, scale = 1) =>
  group(
    [
      ...KNUCKLES.map((knuckle) => group([path(knuckle), stroke(line, 2, 55)])),
      group([path(HAND), fill(body)]),
    ],
    {
      scale: [scale * 100, scale * 100],
    },
  );

/** A ring that spreads from the touched point. */
const ripple = (paint: string, at: Animatable<Point>, start: number) =>
  layer("ripple", [group([circle(30), stroke(paint, 4)])], {
    position: at,
    scale: keys<Point>([
      [start, [20, 20]],
      [start + 32, [130, 130]],
    ]),
    opacity: keys([
      [start - 1, 0],
      [start, 90],
      [start + 32, 0],
    ]),
  });

/** A hand that taps. */
export function handMark(paint: HandPaint = DARK) {
  // The hand reaches its target at frame 22, the frame at which the ripple is told to start, and
  // rests there until 34. Move one and the other has to follow. The first and last keys are equal,
  // so the loop has no jump.
  const press = keys<Point>([
    [0, [46, 36]],
    [22, [44, 26]],
    [34, [44, 26]],
    [60, [46, 36]],
    [80, [46, 36]],
  ]);
  return draw(80, [
    layer("hand", [hand(paint, 0.92)], { position: press }),
    ripple(paint.body, [44, 22], 22),
  ]);
}

export const handMarkWhite = () => handMark(LIGHT);

/** A hand that moves to the left, and the trail it leaves. */
export function swipeLeft(paint: HandPaint = DARK, withTrail = true) {
  // The hand is invisible from frame 70 to the end and again at frame 0. That hides its jump from
  // the left back to the right when the loop starts over.
  const fade = keys([
    [0, 0],
    [10, 100],
    [56, 100],
    [70, 0],
    [84, 0],
  ]);
  const way = keys<Point>([
    [10, [72, 30]],
    [56, [26, 30]],
  ]);
  // The path runs from right to left, so the trim follows the hand. The line's front arrives at
  // frame 56 together with the hand, while its tail sets out at 30 and catches up at 66. From then
  // on both are at 100 and nothing is drawn, so the trail needs no fade.
  const trail = group([
    path("M 76 24 L 26 24"),
    stroke(paint.body, 6, 35),
    trim(
      keys([
        [14, 0],
        [56, 100],
      ]),
      keys([
        [30, 0],
        [66, 100],
      ]),
    ),
  ]);
  return draw(84, [
    layer("hand", [hand(paint, 0.8)], { position: way, opacity: fade }),
    ...(withTrail ? [layer("trail", [trail])] : []),
  ]);
}

/** Cards that follow the finger to the left. */
export function swipeCards() {
  // Same frames and easing as the hand below, and the same distance: the hand goes from 66 to 22,
  // the cards from 50 to 6 and from 100 to 56, 44 pixels each. With any difference the cards would
  // slide under the finger.
  const slide = (from: number, to: number) =>
    keys<Point>([
      [10, [from, 40]],
      [56, [to, 40]],
    ]);
  const fade = keys([
    [0, 0],
    [10, 100],
    [56, 100],
    [70, 0],
    [84, 0],
  ]);
  const card = (name: string, paint: string, from: number, to: number) =>
    layer(name, [group([rectangle([44, 56], 8), fill(paint)])], { position: slide(from, to), opacity: fade });
  return draw(84, [
    layer("hand", [hand(DARK, 0.6)], {
      position: keys<Point>([
        [10, [66, 48]],
        [56, [22, 48]],
      ]),
      opacity: fade,
    }),
    card("first", INDIGO, 50, 6),
    card("second", SILVER, 100, 56),
  ]);
}

/** A finger that paints a stroke. */
export function fingerBrush() {
  // These are the points at which the curves of `line` begin and end. The finger goes straight
  // from one to the next while the stroke bends, so the two stay close only as long as both lists
  // agree.
  const stops: [number, Point][] = [
    [6, [16, 40]],
    [26, [42, 20]],
    [46, [52, 40]],
    [66, [78, 22]],
  ];
  const drawn = keys(
    [
      [6, 0],
      [66, 100],
    ],
    linear,
  );
  const line = path("M 16 40 C 24 30 34 18 42 20 C 50 22 44 38 52 40 C 60 42 70 30 78 22");
  // Shared by finger and stroke, so that both are gone at frame 84, before the loop puts the
  // finger back and empties the stroke.
  const fade = keys([
    [70, 100],
    [84, 0],
  ]);
  return draw(84, [
    layer("finger", [hand(DARK, 0.62)], { position: keys(stops, linear), opacity: fade }),
    layer("stroke", [group([line, stroke(INDIGO, 14, 60), trim(drawn)])], { opacity: fade }),
  ]);
}

/** Two fingertips that move apart, with arrows that point the way. */
export function pinch() {
  // Both tips move along the diagonal through the centre, 15 pixels each way, and are farthest
  // apart at frame 45, halfway through the loop.
  const tip = (name: string, near: Point, far: Point) =>
    layer(name, [group([circle(20), stroke(WHITE, 3), fill(INDIGO)])], {
      position: thereAndBack(near, far, 90),
    });
  // Drawn for the upper right around 0, 0, which the layer puts at the centre of the canvas. Half
  // a turn therefore gives the lower left arrow.
  const arrow = (turned: number) =>
    group([path("M 22 -22 L 38 -38 M 26 -38 L 38 -38 L 38 -26"), stroke(INK, 5)], { rotation: turned });
  return draw(90, [
    tip("upper", [57, 43], [72, 28]),
    tip("lower", [43, 57], [28, 72]),
    layer("way", [group([path("M 32 68 L 68 32"), stroke(SILVER, 4)])]),
    layer("arrows", [arrow(0), arrow(180)], { position: [50, 50], opacity: thereAndBack(30, 100, 90) }),
  ]);
}

/** A chevron pair that runs ahead: "next". */
export function chevrons(paint: string, turned: number, count: number) {
  // Each chevron starts 9 frames after the one before, and the row is centred on 50: two stand at
  // 38 and 62. Up to three fit into the 60 frames, as the third is gone at 18 + 40 = 58; a fourth
  // would need 67.
  const layers = Array.from({ length: count }, (_, index) => {
    const start = index * 9;
    const x = 50 + (index - (count - 1) / 2) * 24;
    return layer(`chevron-${index + 1}`, [group([path("M -9 -20 L 11 0 L -9 20"), stroke(paint, 9)])], {
      position: keys<Point>([
        [start, [x - 8, 50]],
        [start + 36, [x + 6, 50]],
        [60, [x + 6, 50]],
      ]),
      opacity: keys([
        [start, 0],
        [start + 14, 100],
        [start + 28, 100],
        [start + 40, 0],
      ]),
    });
  });
  // `parent` refers to a layer's `ind`, which `animation` gives out by position from 1. The pivot
  // has to stay last to be number `count + 1`. It draws nothing; turning it about the centre turns
  // the direction of the movement along with the shapes.
  const turnable = layers.map((one) => ({ ...one, parent: count + 1 }));
  const pivot = layer("pivot", [], { anchor: [50, 50], position: [50, 50], rotation: turned });
  return draw(60, [...turnable, pivot]);
}

/** A question mark in a ring, which nods now and then. */
export function help() {
  const mark = "M -9 -8 C -9 -15 -5 -19 1 -19 C 7 -19 11 -15 11 -9.5 C 11 -2 1 -2 1 7";
  // Each swing is smaller than the one before, and from frame 48 to 120 the mark rests. The dot is
  // in the same layer as the hook and so nods with it, while the ring stays still.
  const nod = keys([
    [0, 0],
    [12, -14],
    [26, 12],
    [38, -6],
    [48, 0],
    [120, 0],
  ]);
  return draw(120, [
    layer("mark", [group([path(mark), stroke(INDIGO, 8)]), group([circle(9, [1, 19.5]), fill(INDIGO)])], {
      position: [50, 50],
      rotation: nod,
    }),
    layer("ring", [group([circle(84), stroke(INDIGO, 7)])], { position: [50, 50] }),
  ]);
}

/** A present whose lid hops. */
export function giftbox() {
  // A high hop and a small one after it, then rest. At 42 the lid's lower edge is at 49, exactly
  // where the box begins; `tilt` is back to 0 at frame 28, when the lid first lands.
  const hop = keys<Point>([
    [0, [50, 42]],
    [14, [50, 28]],
    [28, [50, 42]],
    [36, [50, 37]],
    [44, [50, 42]],
    [90, [50, 42]],
  ]);
  const tilt = keys([
    [0, 0],
    [14, -8],
    [28, 0],
    [90, 0],
  ]);
  const bow = "M 0 -7 C -4 -20 -20 -20 -18 -11 C -17 -6 -6 -6 0 -7 C 6 -6 17 -6 18 -11 C 20 -20 4 -20 0 -7 Z";
  return draw(90, [
    layer(
      "lid",
      [
        group([path(bow), stroke(AMBER, 5)]),
        group([rectangle([12, 14]), fill(AMBER)]),
        group([rectangle([72, 14], 4), fill(INDIGO)]),
      ],
      { position: hop, rotation: tilt },
    ),
    layer("box", [
      group([rectangle([12, 40], 0, [50, 69]), fill(AMBER)]),
      group([rectangle([62, 40], 5, [50, 69]), fill("#7F7DFF")]),
    ]),
  ]);
}

/** A painter's palette whose colours swell in turn. */
export function palette() {
  const board =
    "M 50 12 C 74 12 92 28 92 48 C 92 62 82 68 70 66 C 62 64.5 57 69 60 76 C 63 83 58 88 50 88 C 27 88 8 71 8 50 C 8 29 27 12 50 12 Z";
  const wells = [
    { at: [30, 42], paint: PINK },
    { at: [46, 28], paint: AMBER },
    { at: [66, 32], paint: CYAN },
    { at: [32, 62], paint: INDIGO },
  ] as const;
  // A colour starts to swell one frame after the previous one was largest. The fourth runs from 45
  // to 73, inside the 90 frames. The circles are drawn around 0, 0 and placed by the layer, so
  // they grow from their own centres.
  const swelling = wells.map(({ at, paint }, index) => {
    const start = index * 15;
    return layer(`colour-${index + 1}`, [group([circle(15), fill(paint)])], {
      position: at,
      scale: keys<Point>([
        [start, [100, 100]],
        [start + 14, [135, 135]],
        [start + 28, [100, 100]],
      ]),
    });
  });
  return draw(90, [
    ...swelling,
    layer("board", [group([path(board), fill("#F1E3D3"), stroke("#D9C3A9", 3)])]),
  ]);
}

/** A roller that lays a band of colour. */
export function paintLoading() {
  // The end of the trim. It runs on the same frames as the roller's way to the right, so the
  // paint's edge stays at the roller. `clear` is the trim's start: at frame 88 both are at 100,
  // and the band is as empty as at frame 0.
  const band = keys([
    [0, 0],
    [40, 100],
    [70, 100],
  ]);
  const clear = keys([
    [48, 0],
    [88, 100],
  ]);
  const roll = keys<Point>([
    [0, [16, 34]],
    [40, [84, 34]],
    [48, [84, 34]],
    [88, [16, 34]],
  ]);
  return draw(88, [
    layer(
      "roller",
      [
        group([rectangle([12, 40], 5), fill(INK)]),
        group([path("M 0 22 L 0 30 L 0 36"), stroke(SILVER, 5)]),
        group([rectangle([9, 22], 4, [0, 46]), fill(AMBER)]),
      ],
      { position: roll },
    ),
    layer("paint", [group([path("M 16 34 L 84 34"), { ...stroke(INDIGO, 32), lc: 1 }, trim(band, clear)])]),
  ]);
}

/** A drop of paint that falls and spreads where it lands. */
export function paintTap() {
  const drop = "M 0 -16 C 5 -7 10 -1 10 6 C 10 12 5.5 16 0 16 C -5.5 16 -10 12 -10 6 C -10 -1 -5 -7 0 -16 Z";
  const gone = keys([
    [24, 100],
    [28, 0],
    [80, 0],
  ]);
  // The drop gathers speed and lands at frame 26. The splash already opens at 24, while the drop
  // is still visible, so there is no empty moment between them. It is squeezed to 62 percent in
  // height, as a puddle seen from the side.
  return draw(80, [
    layer("drop", [group([path(drop), fill(INDIGO)])], {
      position: keys<Point>(
        [
          [0, [50, 12]],
          [26, [50, 56]],
        ],
        { leave: [0.5, 0], arrive: [1, 1] },
      ),
      opacity: gone,
    }),
    layer("splash", [group([circle(56), fill(INDIGO)])], {
      position: [50, 64],
      scale: keys<Point>(
        [
          [24, [0, 0]],
          [48, [100, 62]],
        ],
        { leave: [0.1, 0.6], arrive: [0.3, 1] },
      ),
      opacity: keys([
        [24, 85],
        [50, 85],
        [76, 0],
      ]),
    }),
  ]);
}

/** A pencil that draws a line and starts anew. */
export function pencilLoading() {
  const wave = "M 10 78 C 17 66 22 66 27 78 C 32 90 38 90 43 78 C 47 69 52 68 58 74";
  // The pencil's point is at 0, 0, so these are places on `wave`: the ends of its curves, and at
  // frames 12 and 36 about the top and bottom of the bends. It takes 60 frames, like the trim of
  // the line, then goes back while the line fades.
  const way = keys<Point>(
    [
      [0, [10, 78]],
      [12, [18.5, 69]],
      [24, [27, 78]],
      [36, [35, 87]],
      [48, [43, 78]],
      [60, [58, 74]],
      [84, [10, 78]],
    ],
    linear,
  );
  const pencil = [
    group([path("M 0 0 L 3 -11 L 11 -3 Z"), fill(INK)]),
    group([path("M 3 -11 L 29 -37 L 37 -29 L 11 -3 Z"), fill(AMBER)]),
    group([path("M 29 -37 L 34 -42 L 42 -34 L 37 -29 Z"), fill(PINK)]),
  ];
  const line = group([
    path(wave),
    stroke(INDIGO, 5),
    trim(
      keys(
        [
          [0, 0],
          [60, 100],
        ],
        linear,
      ),
    ),
  ]);
  return draw(84, [
    layer("pencil", pencil, { position: way }),
    layer("line", [line], {
      opacity: keys([
        [60, 100],
        [84, 0],
      ]),
    }),
  ]);
}
