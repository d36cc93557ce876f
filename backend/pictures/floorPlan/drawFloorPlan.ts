// Draws a home's floors on one square sheet: in line, or in colour when it should be vivid.
import sharp from "sharp";
import {
  planFloors,
  ROOM_KINDS,
  type Floor,
  type FloorPlanWish,
  type PlacedRoom,
  type RoomKind,
} from "./planFloors";

const SHEET = 1400;
const INK = "#26282c";
/** Each floor is drawn this wide, and then scaled to its place on the sheet. */
const WIDTH = 1000;

/** In a square of 100 whose top lies at the outer wall: [left, top, width, height, colour, corner radius]. */
type Thing = [number, number, number, number, string, number?];

const [WOOD, CLOTH, WHITE, STEEL] = ["#b98b5a", "#6f8f9a", "#ffffff", "#aeb4b8"];

/**
 * The order within a room is the order of painting, so later things cover earlier ones: the
 * kitchen's table comes last and hides the near edge of its two stools. A new room kind needs an
 * entry here to compile.
 */
const THINGS: Record<RoomKind, Thing[]> = {
  livingRoom: [
    [12, 36, 76, 54, "#f1e9da"],
    [14, 0, 72, 30, CLOTH, 4],
    [21, 8, 29, 22, CLOTH, 3],
    [50, 8, 29, 22, CLOTH, 3],
    [32, 48, 36, 22, WOOD, 11],
  ],
  kitchen: [
    [0, 0, 100, 24, STEEL],
    [10, 5, 24, 14, WHITE, 3],
    [62, 6, 12, 12, INK, 6],
    [78, 6, 12, 12, INK, 6],
    [30, 68, 14, 14, CLOTH, 7],
    [56, 68, 14, 14, CLOTH, 7],
    [20, 48, 60, 24, WOOD, 2],
  ],
  dining: [
    [24, 14, 18, 68, CLOTH, 4],
    [58, 14, 18, 68, CLOTH, 4],
    [10, 28, 80, 40, WOOD, 4],
  ],
  garage: [
    [27, 0, 46, 98, CLOTH, 14],
    [33, 28, 34, 48, STEEL, 7],
  ],
  bedroom: [
    [0, 0, 16, 16, WOOD],
    [84, 0, 16, 16, WOOD],
    [19, 0, 62, 84, WHITE, 3],
    [24, 6, 24, 14, WHITE, 4],
    [52, 6, 24, 14, WHITE, 4],
    [19, 28, 62, 56, "#d9905f", 3],
  ],
  bathroom: [
    [0, 0, 100, 42, WHITE, 3],
    [7, 6, 86, 30, "#b5d6e0", 15],
    [0, 62, 34, 22, WHITE, 11],
    [74, 56, 26, 34, WHITE, 6],
  ],
  office: [
    [36, 26, 28, 26, CLOTH, 9],
    [8, 0, 84, 32, WOOD],
    [36, 6, 28, 8, INK],
  ],
  laundry: [
    [4, 0, 44, 44, WHITE, 3],
    [52, 0, 44, 44, WHITE, 3],
    [13, 9, 26, 26, STEEL, 13],
    [61, 9, 26, 26, STEEL, 13],
  ],
  store: [
    [0, 0, 100, 20, WOOD],
    [0, 20, 20, 66, WOOD],
  ],
  balcony: [
    [0, 0, 26, 26, "#6a9a43", 13],
    [10, 44, 22, 24, CLOTH, 6],
    [38, 44, 24, 24, WOOD, 12],
    [68, 44, 22, 24, CLOTH, 6],
  ],
};

const rect = (x: number, y: number, width: number, height: number, more: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" ${more}/>`;

const text = (x: number, y: number, size: number, words: string, weight = 400) =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="${weight}" text-anchor="middle" fill="${INK}">${words}</text>`;

/**
 * 1/24 of a foot is half an inch, which makes the feet round up together with the inches. 11.97
 * feet gives 12' 0"; a plain floor would print 11' 0".
 */
const feet = (length: number) => `${Math.floor(length + 1 / 24)}' ${Math.round(length * 12) % 12}"`;

function drawRoom(room: PlacedRoom, scale: number, paint: (colour: string) => string) {
  const [left, top, width, height] = [
    room.left * scale,
    room.top * scale,
    room.width * scale,
    room.height * scale,
  ];
  // The side of the square that holds the furniture, kept small enough to leave room for the
  // label. A room of 300 by 400 gets min(216, 208, 230) = 208.
  const size = Math.min(width * 0.72, height * 0.52, 230);
  const door = Math.min(56, width * 0.35, height * 0.2);
  const things = THINGS[room.kind].map(([x, y, across, down, colour, round = 0]) =>
    rect(x, y, across, down, `rx="${round}" fill="${paint(colour)}"`),
  );
  // Drawn with the outer wall on top, and turned over for the lower row.
  const frame = room.isAboveHall
    ? `translate(${left} ${top})`
    : `translate(${left} ${top + height}) scale(1 -1)`;
  // The letters shrink with the room, so that the name and the measures fit into small ones.
  const letters = Math.min(24, width / 8, height / 9);
  // The label is placed on the hall side of the furniture. It is drawn outside the turned group,
  // where the letters would be mirrored, and therefore needs a height of its own for each row.
  const line = top + height * (room.isAboveHall ? 0.68 : 0.3);
  // The furniture's stroke is divided by the scale of its group, as 160 / size × size / 100 is
  // 1.6. Its lines are thus as thin as the door's in a room of any size.
  return `<g transform="${frame}" stroke="${INK}">
    ${rect(0, 0, width, height, `fill="${paint(ROOM_KINDS[room.kind].colour)}" stroke-width="7"`)}
    <g transform="translate(${(width - size) / 2} 16) scale(${size / 100})" stroke-width="${160 / size}">${things.join("")}</g>
    <path d="M12 ${height + 4}v${-door}a${door} ${door} 0 0 1 ${door} ${door}" fill="${paint("#f3eee4")}" stroke-width="1.6"/>
  </g>
  ${text(left + width / 2, line, letters, room.name, 700)}
  ${text(left + width / 2, line + letters * 1.2, letters * 0.8, `${feet(room.width)} × ${feet(room.height)}`)}`;
}

function drawFloor(
  { width, height, hall, rooms }: Floor,
  hasStairs: boolean,
  isGround: boolean,
  isVivid: boolean,
) {
  const scale = WIDTH / width;
  // Without colour all fills turn white and only the ink of the strokes and letters remains.
  const paint = (colour: string) => (isVivid ? colour : WHITE);
  const [hallTop, hallDepth] = [hall.top * scale, hall.height * scale];
  // Nine steps of 18 go leftwards from the right end of the hall, from x = 974 to x = 830. Without
  // stairs the list is empty.
  const steps = Array.from({ length: hasStairs ? 9 : 0 }, (_, step) =>
    rect(
      WIDTH - 26 - step * 18,
      hallTop + 4,
      18,
      Math.min(48, hallDepth / 2),
      `fill="${paint(WOOD)}" stroke="${INK}" stroke-width="1.6"`,
    ),
  );
  const opening = `fill="${paint("#bfe0ee")}" stroke="${INK}" stroke-width="2"`;
  // `width` is the room's here, not the floor's. A window takes the middle 44% of the room's outer
  // wall, from 0.28 to 0.72, and the 7 centres its thickness of 14 on the wall line.
  const windows = rooms.map(({ left, width, isAboveHall }) =>
    rect(
      (left + width * 0.28) * scale,
      isAboveHall ? -7 : height * scale - 7,
      width * 0.44 * scale,
      14,
      opening,
    ),
  );
  const door = Math.min(60, hallDepth * 0.7);
  const entrance = `<path d="M-8 ${hallTop + (hallDepth - door) / 2}h${door}a${door} ${door} 0 0 1 ${-door} ${door}" fill="${paint("#f3eee4")}" stroke="${INK}" stroke-width="1.6"/>`;
  // The order is what shows on top: the outer wall is drawn over the edges of the rooms, and the
  // windows and the entrance after it, or the wall would cover them.
  return [
    rect(0, 0, WIDTH, height * scale, `fill="${paint("#f3eee4")}"`),
    ...rooms.map((room) => drawRoom(room, scale, paint)),
    text(WIDTH / 2, hallTop + hallDepth / 2 + 8, 22, rooms.length ? "Hall" : "Open Space"),
    ...steps,
    rect(0, 0, WIDTH, height * scale, `fill="none" stroke="${INK}" stroke-width="14"`),
    ...windows,
    isGround ? entrance : "",
  ].join("");
}

/** As PNG. The wish needs an area above 0. Another `variant` arranges the same rooms in another way. */
export function drawFloorPlan(wish: FloorPlanWish, variant = 0): Promise<Buffer> {
  const floors = planFloors(wish, variant);
  // Taken from the first floor and used for every cell, so the layout relies on the floors having
  // the same proportions.
  const depth = (floors[0]!.height / floors[0]!.width) * WIDTH;
  // One or two floors stand in a single column, 3 or 4 in two columns, and 5 in three.
  const columns = floors.length < 3 ? 1 : Math.ceil(Math.sqrt(floors.length));
  // A floor with its margin and its caption.
  const cell = { width: WIDTH + 100, height: depth + 130 };
  const whole = { width: cell.width * columns, height: cell.height * Math.ceil(floors.length / columns) };
  // The longer side plus 4%, so that the square holds the whole grid with a little air around it.
  const edge = Math.max(whole.width, whole.height) * 1.04;
  const drawn = floors.map((floor, level) => {
    // Fills the grid row by row. With two columns, level 3 lands in the second column of the
    // second row, at x = 1150.
    const [x, y] = [(level % columns) * cell.width + 50, Math.floor(level / columns) * cell.height + 40];
    // Levels count from 0, so level 1 is captioned "Floor 2".
    const caption = `${level ? `Floor ${level + 1}` : "Ground Floor"} · ${Math.round(floor.width * floor.height)} sq ft`;
    const plan = drawFloor(floor, floors.length > 1, level === 0, Boolean(wish.enableVivid));
    return `<g transform="translate(${x} ${y})">${plan}${text(WIDTH / 2, depth + 58, 32, caption, 700)}</g>`;
  });
  // Centres the grid in the square, which makes the origin negative. One floor with a depth of 800
  // fills 1100 by 930; the edge is then 1144 and the box starts at -22 and -107.
  const box = [(whole.width - edge) / 2, (whole.height - edge) / 2, edge, edge].join(" ");
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${SHEET}" height="${SHEET}" viewBox="${box}" font-family="sans-serif">${drawn.join("")}</svg>`;
  return sharp(Buffer.from(svg)).flatten({ background: WHITE }).png().toBuffer();
}
