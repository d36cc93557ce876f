// The 3D props of the transform tool: a few pieces of furniture made of blocks and drums, as OBJ text and as pictures.
import sharp from "sharp";
import { offerPicture } from "../pictures/pictureStore";

/** In metres; y points up and z towards the viewer. */
type Point = [x: number, y: number, z: number];
/** Its corners, anticlockwise as seen from outside. */
type Face = Point[];

/** The solid between two rings of corners. */
const between = (foot: Point[], head: Point[]): Face[] => [
  ...foot.map((corner, turn) => {
    const next = (turn + 1) % foot.length;
    return [corner, foot[next]!, head[next]!, head[turn]!];
  }),
  head,
  foot.toReversed(),
];

/** Standing on the point. */
function block([x, y, z]: Point, [width, height, depth]: Point): Face[] {
  const ring = (level: number) =>
    (
      [
        [-1, 1],
        [1, 1],
        [1, -1],
        [-1, -1],
      ] as const
    ).map(([across, along]): Point => [x + (across * width) / 2, level, z + (along * depth) / 2]);
  return between(ring(y), ring(y + height));
}

function drum(y: number, height: number, radius: number, topRadius = radius): Face[] {
  const ring = (level: number, reach: number) =>
    Array.from({ length: 20 }, (_, step): Point => [
      reach * Math.sin((step * Math.PI) / 10),
      level,
      reach * Math.cos((step * Math.PI) / 10),
    ]);
  return between(ring(y, radius), ring(y + height, topRadius));
}

const SIDES = [-1, 1];
const legs = (width: number, height: number, depth: number) =>
  SIDES.flatMap((z) => SIDES.map((x) => block([(x * width) / 2, 0, (z * depth) / 2], [0.05, height, 0.05])));

const seating = (seats: number) => [
  ...legs(seats * 0.6 + 0.2, 0.12, 0.7),
  block([0, 0.12, -0.34], [seats * 0.6, 0.72, 0.17]),
  block([-seats * 0.3 - 0.08, 0.12, 0], [0.16, 0.5, 0.85]),
  block([0, 0.12, 0.08], [seats * 0.6, 0.18, 0.67]),
  ...Array.from({ length: seats }, (_, seat) =>
    block([(seat - (seats - 1) / 2) * 0.6, 0.3, 0.09], [0.57, 0.14, 0.68]),
  ),
  block([seats * 0.3 + 0.08, 0.12, 0], [0.16, 0.5, 0.85]),
];

/** Solids are listed from far to near and from the floor up, which is the order to draw them in. */
const rows: [name: string, category: string, colour: string, solids: Face[][]][] = [
  ["sofa", "Seating", "#66808a", seating(3)],
  ["armchair", "Seating", "#b0603c", seating(1)],
  ["stool", "Seating", "#c69a45", [drum(0, 0.03, 0.2), drum(0.03, 0.55, 0.03), drum(0.58, 0.08, 0.2)]],
  ["coffee_table", "Tables", "#a97c50", [...legs(1, 0.36, 0.5), block([0, 0.36, 0], [1.15, 0.05, 0.62])]],
  ["round_table", "Tables", "#d9cfbd", [drum(0, 0.7, 0.3, 0.1), drum(0.7, 0.04, 0.55)]],
  [
    "bed",
    "Bedroom",
    "#cfc4b1",
    [
      block([0, 0, -1], [1.7, 1.05, 0.08]),
      block([0, 0.08, 0.02], [1.6, 0.42, 1.95]),
      ...SIDES.map((side) => block([side * 0.4, 0.5, -0.72], [0.62, 0.12, 0.4])),
    ],
  ],
  [
    "dresser",
    "Bedroom",
    "#8a6240",
    [
      ...legs(0.9, 0.14, 0.35),
      block([0, 0.14, 0], [1, 0.72, 0.45]),
      ...[0.17, 0.4, 0.63].map((y) => block([0, y, 0.24], [0.92, 0.2, 0.03])),
    ],
  ],
  [
    "floor_lamp",
    "Lighting",
    "#e6d3a8",
    [drum(0, 0.03, 0.16), drum(0.03, 1.2, 0.015), drum(1.2, 0.32, 0.24, 0.15)],
  ],
];

/** The app turns a prop about its origin, so that is its middle. */
function centred(faces: Face[]): Face[] {
  const middle = Math.max(...faces.flat().map(([, y]) => y)) / 2;
  return faces.map((face) => face.map(([x, y, z]) => [x, y - middle, z]));
}

export const props = rows.map(([name, category, colour, solids]) => ({
  id: `prop_${name}`,
  category,
  colour,
  faces: centred(solids.flat()),
}));

export const findProp = (id: unknown) => props.find((prop) => prop.id === id);

function normalOf([a, b, c]: Face): Point {
  const [u, v] = [b!, c!].map((corner) => corner.map((value, axis) => value - a![axis]!)) as [Point, Point];
  const cross = [u[1] * v[2] - u[2] * v[1], u[2] * v[0] - u[0] * v[2], u[0] * v[1] - u[1] * v[0]];
  return cross.map((value) => value / Math.hypot(...cross)) as Point;
}

/** Each face counts its corners back from the last one written. */
export function objText(faces: Face[]): string {
  const line = (kind: string, point: Point) =>
    `${kind} ${point.map((value) => value.toFixed(3)).join(" ")}\n`;
  return faces
    .map((face) => {
      const corners = face.map((_, turn) => `${turn - face.length}//-1`).join(" ");
      return `${face.map((corner) => line("v", corner)).join("")}${line("vn", normalOf(face))}f ${corners}\n`;
    })
    .join("");
}

/** From a little to the right and above. */
function seen([x, y, z]: Point): Point {
  const [across, near] = [x * 0.87 - z * 0.5, x * 0.5 + z * 0.87];
  return [across, y * 0.94 - near * 0.34, y * 0.34 + near * 0.94];
}

function preview(faces: Face[], colour: string): Promise<Buffer> {
  const turned = faces.map((face) => face.map(seen));
  const reach = Math.max(...turned.flat().flatMap(([x, y]) => [Math.abs(x), Math.abs(y)])) * 1.2;
  const shapes = turned
    .filter((face) => normalOf(face)[2] > 0)
    .map((face) => {
      const [x, y] = normalOf(face);
      const points = face.map(([across, up]) => `${across},${-up}`).join(" ");
      return `<polygon points="${points}" fill="${colour}"/><polygon points="${points}" opacity="${0.2 + x * 0.16 - y * 0.2}"/>`;
    });
  const box = [-reach, -reach, reach * 2, reach * 2].join(" ");
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="${box}">${shapes.join("")}</svg>`;
  return sharp(Buffer.from(svg)).png().toBuffer();
}

for (const { id, faces, colour } of props) offerPicture(id, () => preview(faces, colour));
