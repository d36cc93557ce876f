/*
 * Builds the catalogue of rooms and exterior types from plain names. Ids are derived from the
 * names, so a rename changes the id: "Walk-in Closet" becomes "room_walk_in_closet" and "Café"
 * becomes "room_caf_". The prefix keeps the two lists apart.
 */
import type { SpaceCatalog, SpaceType } from "@/core/api/projectTypes";

const spaces = (prefix: string, names: string[]): SpaceType[] =>
  names.map((name) => ({ id: `${prefix}_${name.toLowerCase().replace(/[^a-z]+/g, "_")}`, name }));

export const spaceCatalogue: SpaceCatalog = {
  rooms: spaces("room", [
    "Living Room",
    "Bedroom",
    "Kitchen",
    "Bathroom",
    "Dining Room",
    "Home Office",
    "Kids Room",
    "Nursery",
    "Hallway",
    "Laundry Room",
    "Basement",
    "Attic",
    "Home Gym",
    "Walk-in Closet",
    "Open Plan",
    "Café",
    "Hotel Room",
  ]),
  exteriorTypes: spaces("exterior", [
    "House Front",
    "House Back",
    "Front Yard",
    "Backyard",
    "Patio",
    "Deck",
    "Balcony",
    "Terrace",
    "Pool",
    "Garage",
    "Driveway",
  ]),
};
