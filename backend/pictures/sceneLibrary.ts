// The rendered example rooms under `library/<folder>`: one picture of the room as it was, and one for each look in
// which it was made over, all from the same camera. `art/scenes` renders them.

export const SCENE_SIZE = { width: 1024, height: 768 };

export type SceneEntry = {
  folder: string;
  side: "interior" | "exterior";
  name: string;
  /** In the catalogue of spaces. */
  spaceId: string;
  /** The picture of the room as it was. */
  before: string;
};

const interior = (folder: string, name: string, spaceId: string, before = "original"): SceneEntry => ({
  folder,
  side: "interior",
  name,
  spaceId,
  before,
});

export const sceneLibrary: SceneEntry[] = [
  interior("living-room", "Living Room", "room_living_room"),
  interior("kitchen", "Kitchen", "room_kitchen"),
  { ...interior("facade", "House Front", "exterior_house_front"), side: "exterior" },
  interior("bedroom", "Bedroom", "room_bedroom"),
  interior("bathroom", "Bathroom", "room_bathroom"),
  { ...interior("garden", "Backyard", "exterior_backyard"), side: "exterior" },
  interior("dining-room", "Dining Room", "room_dining_room", "empty"),
];
