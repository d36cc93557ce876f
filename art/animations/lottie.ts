// Small words for vector animation documents: shapes, keyed values, layers. Numbers are canvas pixels, frames and
// percents; colours are "#RRGGBB". Only what this folder's drawings use is here.

export type Point = readonly [number, number];
type Value = number | readonly number[];
export type Keyed = { a: 1; k: object[] };
export type Animatable<V extends Value> = V | Keyed;
type Handles = { leave: Point; arrive: Point };

export const linear: Handles = { leave: [0, 0], arrive: [1, 1] };
export const smooth: Handles = { leave: [0.42, 0], arrive: [0.58, 1] };

const round = (value: number) => Math.round(value * 1000) / 1000;
const list = (value: Value) => (typeof value === "number" ? [value] : [...value]).map(round);
const isKeyed = (value: Animatable<Value>): value is Keyed => typeof value === "object" && "k" in value;
const property = (value: Animatable<Value>) =>
  isKeyed(value) ? value : { a: 0, k: typeof value === "number" ? round(value) : list(value) };

function easing({ leave, arrive }: Handles) {
  return { o: { x: [leave[0]], y: [leave[1]] }, i: { x: [arrive[0]], y: [arrive[1]] } };
}

/** A value that moves through `[frame, value]` steps. */
export function keys<V extends Value>(steps: readonly (readonly [number, V])[], handles = smooth): Keyed {
  return { a: 1, k: steps.map(([t, value]) => ({ t, s: list(value), ...easing(handles) })) };
}

/** The same, from a start, out to a far value and back again: the usual seamless loop. */
export const thereAndBack = <V extends Value>(from: V, to: V, frames: number, start = 0) =>
  keys<V>([
    [start, from],
    [start + frames / 2, to],
    [start + frames, from],
  ]);

export function color(hex: string, alpha = 1): number[] {
  return [...[1, 3, 5].map((at) => round(parseInt(hex.slice(at, at + 2), 16) / 255)), alpha];
}

// Shapes

export type Outline = { c: boolean; v: Point[]; i: Point[]; o: Point[] };

/** Reads "M x y", "L x y", "C x1 y1 x2 y2 x y" and "Z", absolute, into an outline with relative tangents. */
export function outline(drawing: string): Outline {
  const result: Outline = { c: false, v: [], i: [], o: [] };
  const add = (at: Point, arriving: Point = [0, 0]) => {
    result.v.push(at);
    result.i.push(arriving);
    result.o.push([0, 0]);
  };
  for (const [, command, rest] of drawing.matchAll(/([MLCZ])([^MLCZ]*)/g)) {
    const n = (rest?.match(/-?[\d.]+/g) ?? []).map(Number) as [
      number,
      number,
      number,
      number,
      number,
      number,
    ];
    if (command === "Z") result.c = true;
    else if (command === "C") {
      const last = result.v.length - 1;
      const [fromX, fromY] = result.v[last] as Point;
      result.o[last] = [round(n[0] - fromX), round(n[1] - fromY)];
      add([n[4], n[5]], [round(n[2] - n[4]), round(n[3] - n[5])]);
    } else add([n[0], n[1]]);
  }
  return closeCurve(result);
}

/** A closed curve that ends on its first point holds that point once. */
function closeCurve(shape: Outline): Outline {
  const [first, last] = [shape.v[0], shape.v.at(-1)];
  if (!shape.c || shape.v.length < 2 || first?.[0] !== last?.[0] || first?.[1] !== last?.[1]) return shape;
  return {
    c: true,
    v: shape.v.slice(0, -1),
    i: [shape.i.at(-1)!, ...shape.i.slice(1, -1)],
    o: shape.o.slice(0, -1),
  };
}

export const path = (shape: string | Outline) => ({
  ty: "sh",
  ks: { a: 0, k: typeof shape === "string" ? outline(shape) : shape },
});

/** A path that changes its form. Every outline has the same number of points. */
export const morph = (steps: readonly (readonly [number, Outline])[], handles = smooth) => ({
  ty: "sh",
  ks: { a: 1, k: steps.map(([t, shape]) => ({ t, s: [shape], ...easing(handles) })) },
});

export const ellipse = (size: Animatable<Point>, at: Animatable<Point> = [0, 0]) => ({
  ty: "el",
  s: property(size),
  p: property(at),
});
export const circle = (diameter: number, at: Animatable<Point> = [0, 0]) => ellipse([diameter, diameter], at);

export const rectangle = (size: Animatable<Point>, radius = 0, at: Animatable<Point> = [0, 0]) => ({
  ty: "rc",
  s: property(size),
  p: property(at),
  r: property(radius),
});

// Paint

const paintColor = (value: string | Keyed) => property(typeof value === "string" ? color(value) : value);

export const fill = (value: string | Keyed, opacity: Animatable<number> = 100) => ({
  ty: "fl",
  c: paintColor(value),
  o: property(opacity),
  r: 1,
});

export const stroke = (
  value: string | Keyed,
  width: Animatable<number>,
  opacity: Animatable<number> = 100,
) => ({
  ty: "st",
  c: paintColor(value),
  w: property(width),
  o: property(opacity),
  lc: 2,
  lj: 2,
  ml: 4,
});

export type Stop = { at: number; color: string; alpha?: number };

export function gradient(from: Point, to: Point, stops: Stop[]) {
  const colors = stops.flatMap((stop) => [stop.at, ...color(stop.color).slice(0, 3)]);
  const alphas = stops.some((stop) => stop.alpha !== undefined)
    ? stops.flatMap((stop) => [stop.at, stop.alpha ?? 1])
    : [];
  return {
    ty: "gf",
    o: property(100),
    r: 1,
    t: 1,
    s: property(from),
    e: property(to),
    g: { p: stops.length, k: { a: 0, k: [...colors, ...alphas] } },
  };
}

export const trim = (
  end: Animatable<number>,
  start: Animatable<number> = 0,
  offset: Animatable<number> = 0,
) => ({
  ty: "tm",
  s: property(start),
  e: property(end),
  o: property(offset),
  m: 1,
});

// Placing

export type Transform = {
  anchor?: Animatable<Point>;
  position?: Animatable<Point>;
  scale?: Animatable<Point>;
  rotation?: Animatable<number>;
  opacity?: Animatable<number>;
};

/** Players place layers in three dimensions and reckon with a missing depth as not a number. */
function withDepth(value: Animatable<Point>, depth: number): Animatable<Value> {
  if (!isKeyed(value)) return [...value, depth];
  return {
    ...value,
    k: value.k.map((key) => ("s" in key ? { ...key, s: [...(key.s as number[]), depth] } : key)),
  };
}

const transform = ({ anchor, position, scale, rotation, opacity }: Transform) => ({
  a: property(withDepth(anchor ?? [0, 0], 0)),
  p: property(withDepth(position ?? [0, 0], 0)),
  s: property(withDepth(scale ?? [100, 100], 100)),
  r: property(rotation ?? 0),
  o: property(opacity ?? 100),
});

export const group = (items: object[], placing: Transform = {}) => ({
  ty: "gr",
  it: [...items, { ty: "tr", ...transform(placing), sk: property(0), sa: property(0) }],
});

export type Layer = { ty: number; nm: string; ip: number; op: number; st: number; ks: object };

/** A layer of shapes. The document fills in the last frame when it is left out. */
export const layer = (name: string, shapes: object[], placing: Transform = {}, frames?: number) => ({
  ddd: 0,
  ty: 4,
  nm: name,
  sr: 1,
  ks: transform(placing),
  ao: 0,
  shapes,
  ip: 0,
  st: 0,
  ...(frames !== undefined && { op: frames }),
});

export const imageLayer = (name: string, asset: string, placing: Transform, frames: number) => ({
  ddd: 0,
  ty: 2,
  nm: name,
  refId: asset,
  sr: 1,
  ks: transform(placing),
  ao: 0,
  ip: 0,
  op: frames,
  st: 0,
});

export type DocumentOptions = {
  name?: string;
  version?: string;
  rate?: number;
  frames: number;
  size: Point;
  layers: object[];
  assets?: object[];
};

/** Layers are drawn with the first one on top. */
export function animation({
  name,
  version = "5.7.0",
  rate = 60,
  frames,
  size,
  layers,
  assets = [],
}: DocumentOptions) {
  return {
    v: version,
    fr: rate,
    ip: 0,
    op: frames,
    w: size[0],
    h: size[1],
    ...(name !== undefined && { nm: name }),
    ddd: 0,
    assets,
    layers: layers.map((one, index) => ({ ind: index + 1, op: frames, ...one })),
    markers: [],
  };
}
