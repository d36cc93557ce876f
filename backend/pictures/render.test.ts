/*
 * Checks the whole way from a stored picture to its render, by measuring colours instead of
 * comparing files. Input photos go through the picture store first, since a render request names
 * its input by id. Results are then held against the store's own example pictures or against the
 * input, with bounds on the mean colour difference.
 */
import { randomUUID } from "node:crypto";
import sharp from "sharp";
import { findPicture, storePicture } from "./pictureStore";
import { renderPicture, type RenderRequest } from "./render";

const stored = async (id: string) => (await findPicture(id))!.data;

async function rendered(photo: Buffer, wish: Partial<RenderRequest>) {
  const { id } = await storePicture(photo);
  return renderPicture({ inputId: id, side: "interior", attempt: 0, ...wish }, randomUUID());
}

/** Mean difference of the colour values, 0 to 255. */
async function difference(...pictures: [Buffer, Buffer]) {
  // At 32 by 32 small details and compression noise average out. The default fit cuts the middle
  // square, so a 400 by 400 copy compares with the same part of a 1024 by 768 render.
  const [one, other] = await Promise.all(
    pictures.map((picture) => sharp(picture).resize(32, 32, { fastShrinkOnLoad: false }).raw().toBuffer()),
  );
  return one!.reduce((sum, value, index) => sum + Math.abs(value - other![index]!), 0) / one!.length;
}

/**
 * Mirrored, so that its edges no longer run as in the example room and it counts as an unknown
 * photo.
 */
const ownPhoto = async () =>
  sharp(await stored("scene_kitchen_style_modern"))
    .flop()
    .toBuffer();

test.each([
  ["scaled", "scene_kitchen_original", 500, 375],
  ["cropped", "scene_kitchen_original", 400, 400],
  ["restyled", "scene_kitchen_style_bohemian", 800, 600],
])("a %s copy of an example room is answered with the room's real restyle", async (_, id, width, height) => {
  const copy = await sharp(await stored(id))
    .resize(width, height)
    .jpeg({ quality: 40 })
    .toBuffer();
  const result = await rendered(copy, { styleId: "style_art_deco" });
  expect(result).toMatchObject({ width, height });
  expect(await difference(result.data, await stored("scene_kitchen_style_art_deco"))).toBeLessThan(10);
});

test("any other photo stays the same room, visibly graded", async () => {
  const photo = await ownPhoto();
  // The lower bound proves a visible grade, the upper one that the room was not swapped for
  // another picture.
  const change = await difference((await rendered(photo, { styleId: "style_modern" })).data, photo);
  expect(change).toBeGreaterThan(8);
  expect(change).toBeLessThan(30);
});

test.each([
  ["an example room", () => stored("scene_bedroom_original")],
  ["a photo", ownPhoto],
])("an instruction without a style changes %s each time", async (_, photo) => {
  // Each result is the next input, so a style that the last round already gave would show as too
  // small a difference.
  let last = await storePicture(await photo());
  for (const attempt of [0, 1, 2, 3]) {
    const next = await renderPicture(
      { inputId: last.id, side: "interior", prompt: "Redesign it", attempt },
      randomUUID(),
    );
    expect(await difference(last.data, next.data)).toBeGreaterThan(8);
    last = next;
  }
});
