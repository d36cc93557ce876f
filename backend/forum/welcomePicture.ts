// The picture of the forum's introduction: three example rooms, one above the other.
import sharp from "sharp";
import { findPicture } from "../pictures/pictureStore";

const rooms = [
  "scene_living_room_style_bohemian",
  "scene_kitchen_style_scandinavian",
  "scene_facade_style_exterior_craftsman",
];
const tile = { width: 540, height: 278 };
const GAP = 12;

export async function drawWelcomePicture() {
  // The tiles may finish in any order, but each gets its place from its index, so the rooms stay
  // in the listed order.
  const tiles = await Promise.all(
    rooms.map(async (id, index) => ({
      input: await sharp((await findPicture(id))!.data)
        .resize(tile)
        .toBuffer(),
      left: 0,
      top: index * (tile.height + GAP),
    })),
  );
  // There is one gap fewer than there are tiles: 3 × 290 − 12 = 858. The white background shows
  // through the gaps.
  const height = rooms.length * (tile.height + GAP) - GAP;
  return sharp({ create: { width: tile.width, height, channels: 3, background: "white" } })
    .composite(tiles)
    .jpeg()
    .toBuffer();
}
