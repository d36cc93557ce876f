// Shares a home's area out among its rooms: on each floor two rows of rooms along a hall. Lengths are feet.
import { clamp, type Box } from "../pixels/raster";
import { mentions } from "../wishes";

export type FloorPlanWish = Record<
  "bedroom" | "livingRoom" | "bathroom" | "kitchen" | "floor" | "area",
  number
> & {
  additionalDetails?: string;
  enableVivid?: boolean;
};

/** `weight` is a room's size against the others. Rooms with `words` are asked for in the details. */
export const ROOM_KINDS = {
  livingRoom: { name: "Living Room", weight: 2.3, colour: "#e6cda6", words: "" },
  kitchen: { name: "Kitchen", weight: 1.4, colour: "#e9e2d2", words: "" },
  dining: { name: "Dining Room", weight: 1.3, colour: "#e6cda6", words: "dining" },
  garage: { name: "Garage", weight: 2, colour: "#cfd0d2", words: "garage" },
  bedroom: { name: "Bedroom", weight: 1.5, colour: "#ecd9bd", words: "" },
  bathroom: { name: "Bathroom", weight: 0.8, colour: "#cfe3e8", words: "" },
  office: { name: "Office", weight: 1, colour: "#ddd6bb", words: "office|study" },
  laundry: { name: "Laundry", weight: 0.65, colour: "#d8e2e6", words: "laundry|utility" },
  store: { name: "Storeroom", weight: 0.65, colour: "#ded9d0", words: "storeroom|storage|pantry|closet" },
  balcony: { name: "Balcony", weight: 0.8, colour: "#c9dbb8", words: "balcony|terrace|patio" },
};

export type RoomKind = keyof typeof ROOM_KINDS;
type Room = { kind: RoomKind; name: string };
export type PlacedRoom = Room & Box & { isAboveHall: boolean };
export type Floor = { width: number; height: number; hall: Box; rooms: PlacedRoom[] };

const MOST = 10;
const HALL_SHARE = 0.13;

function roomsOf(wish: FloorPlanWish): Room[] {
  return (Object.keys(ROOM_KINDS) as RoomKind[]).flatMap((kind) => {
    const { name, words } = ROOM_KINDS[kind];
    // Kinds without `words` must also be number keys of `FloorPlanWish`, which the cast hides from
    // the compiler: a missing key reads as undefined and yields no room. Kinds with `words` come
    // at most once.
    const asked = words ? Number(mentions(wish.additionalDetails ?? "", words)) : wish[kind as "bedroom"];
    const length = clamp(Math.round(asked) || 0, 0, MOST);
    return Array.from({ length }, (_, turn) => ({ kind, name: length > 1 ? `${name} ${turn + 1}` : name }));
  });
}

const weightOf = (rooms: Room[]) => rooms.reduce((sum, { kind }) => sum + ROOM_KINDS[kind].weight, 0);
/**
 * The sort copies only the outer array, so the result is the caller's own group and a push into it
 * counts. On a tie the first group wins.
 */
const lightestOf = (groups: Room[][]) => groups.toSorted((one, other) => weightOf(one) - weightOf(other))[0]!;

/** Living is done downstairs; each floor gets its share of bathrooms. */
function byFloor(rooms: Room[], count: number): Room[][] {
  const floors = Array.from({ length: count }, (): Room[] => []);
  rooms.forEach((room, place) => {
    const earlier = rooms.slice(0, place).filter(({ kind }) => kind === room.kind).length;
    // The order of `ROOM_KINDS` matters: these rooms load the ground floor before bedrooms look
    // for the lightest one. With two floors, a living room and a kitchen (3.7 below), three
    // bedrooms all go upstairs, which weighs 0, 1.5 and then 3.
    const isDownstairs = !earlier && ["livingRoom", "kitchen", "dining", "garage"].includes(room.kind);
    // Bathrooms ignore weight and go from the top floor down, then round again: of three on two
    // floors, the second is downstairs.
    const floor = room.kind === "bathroom" ? floors.at(-1 - (earlier % count))! : lightestOf(floors);
    (isDownstairs ? floors[0]! : floor).push(room);
  });
  return floors;
}

function arranged(rooms: Room[], area: number, variant: number): Floor {
  const width = Math.sqrt(area * [1.2, 1.4, 1.05][variant % 3]!);
  const height = area / width;
  const rows: Room[][] = [[], []];
  for (const room of rooms.toSorted((one, other) => weightOf([other]) - weightOf([one])))
    lightestOf(rows).push(room);
  if (variant % 2) rows.reverse();
  // Depth follows a row's weight and width a room's part of its row, so a room's area is in
  // proportion to its weight. On a floor without rooms `|| 1` avoids 0 / 0, and the hall takes the
  // whole height.
  const depths = rows.map((row) => (weightOf(row) / (weightOf(rooms) || 1)) * height * (1 - HALL_SHARE));
  const hall = { left: 0, top: depths[0]!, width, height: height - depths[0]! - depths[1]! };
  // Variant 0 has the heaviest room at the left above the hall and at the right below it; bit 1 of
  // `variant` swaps that. Together with three shapes and the reversed rows, arrangements repeat
  // after 12 variants.
  const placed = rows.flatMap((row, side) =>
    (side === (variant >> 1) % 2 ? row : row.toReversed()).map((room, place, order) => ({
      ...room,
      isAboveHall: side === 0,
      left: (weightOf(order.slice(0, place)) / weightOf(row)) * width,
      top: side ? hall.top + hall.height : 0,
      width: (weightOf([room]) / weightOf(row)) * width,
      height: depths[side]!,
    })),
  );
  return { width, height, hall, rooms: placed };
}

/** The ground floor first. Another `variant` arranges the same rooms in another way. */
export function planFloors(wish: FloorPlanWish, variant: number): Floor[] {
  const count = clamp(Math.round(wish.floor) || 1, 1, MOST);
  return byFloor(roomsOf(wish), count).map((rooms) => arranged(rooms, wish.area / count, variant));
}
