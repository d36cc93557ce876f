// The examples that the steps of a new project show, made of the example rooms.
import sharp from "sharp";
import { findPicture, offerPicture } from "./pictureStore";
import { lineSketch } from "./sketch";

/** A name without a style is the room as it was. */
const room = async (name: string) =>
  (await findPicture(name.includes("_style_") ? `scene_${name}` : `scene_${name}_original`))!.data;

/** Offers "name1.jpg", "name2.jpg"… */
function offerRow(name: string, rooms: string[], change = async (picture: Buffer) => picture) {
  // Numbers follow the order of the list, so moving an entry changes which room a name shows.
  rooms.forEach((one, index) => offerPicture(`${name}${index + 1}.jpg`, async () => change(await room(one))));
}

const svg = (width: number, height: number, content: string) =>
  Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${content}</svg>`);

/**
 * PNG keeps the steps in between lossless. A size of another shape than the room's cuts its edges
 * off instead of squeezing it.
 */
const sized = async (picture: Buffer, width: number, height: number) =>
  sharp(picture).resize(width, height).png().toBuffer();

/** A slip of the model: the middle of the room once more, upside down. */
async function flawed(picture: Buffer) {
  const whole = await sized(picture, 600, 450);
  // The patch lands 50 pixels to the right of its source and 60 above it, partly over it. All
  // these numbers count on the 600 by 450 size.
  const input = await sharp(whole)
    .extract({ left: 170, top: 190, width: 260, height: 170 })
    .flip()
    .blur(2)
    .toBuffer();
  return sharp(whole)
    .composite([{ input, left: 220, top: 130 }])
    .jpeg()
    .toBuffer();
}

/** On paper that stands out against a white card. */
const pencilled = async (picture: Buffer) =>
  sharp(await lineSketch(await sized(picture, 320, 240)))
    .linear(0.9)
    .jpeg()
    .toBuffer();

const photos = ["living_room", "kitchen", "bedroom", "bathroom"];
/**
 * Used for both the good and the flawed row, so "artifacts2.jpg" is the spoilt twin of
 * "goodRenovation2.jpg".
 */
const renovations = [
  "living_room_style_japandi",
  "kitchen_style_farmhouse",
  "bedroom_style_bohemian",
  "bathroom_style_modern",
  "dining_room_style_art_deco",
];

offerRow("renovateMode", [
  "kitchen_style_modern",
  "living_room_style_modern",
  "facade_style_exterior_modern",
]);
// The plain name leads to the dining room's "empty" picture, so the row starts with an unfurnished
// room.
offerRow("stageMode", ["dining_room", "dining_room_style_bohemian", "dining_room_style_modern"]);
offerRow("sketchMode", photos.slice(0, 3), pencilled);
offerRow("goodPhoto", photos);
offerRow("goodRenovation", renovations);
offerRow("artifacts", renovations, flawed);

const bulb = `<rect width="240" height="240" fill="#FFF6DB"/>
  <path d="M120 52a50 50 0 0 1 28 91v17H92v-17a50 50 0 0 1 28-91Z" fill="#FDB022"/>
  <path d="M98 174h44M106 190h28" stroke="#475467" stroke-width="12" stroke-linecap="round"/>
  <path d="M92 100a30 30 0 0 1 24-27" fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`;
offerPicture("createMode.png", () =>
  sharp(svg(240, 240, bulb))
    .png()
    .toBuffer(),
);

offerPicture("placeholderphotos.webp", async () => {
  const rooms = [...renovations, ...photos];
  // Steps of 4 through 9 rooms visit each one before any repeats, as 4 and 9 share no factor: 0,
  // 4, 8, 3, 7 and so on. The tenth tile is the first again, three rows further down. Another
  // number of rooms may break this.
  const tiles = Array.from({ length: 15 }, async (_, index) =>
    sized(await room(rooms[(index * 4) % rooms.length]!), 240, 240),
  );
  return sharp(await Promise.all(tiles), { join: { across: 3, shim: 4, background: "#ffffff" } })
    .removeAlpha()
    .webp()
    .toBuffer();
});

/** A finger's way to and fro over the living room's sofa. */
const shading = [
  "150 205",
  "240 200",
  "335 200",
  "335 228",
  "240 230",
  "145 235",
  "150 262",
  "240 262",
  "335 258",
];

offerPicture("maskingIntro.gif", async () => {
  // The points of the way are pixels of this size, and the drawing laid on top has to match it.
  const picture = await sized(await room("living_room"), 480, 360);
  const frames = shading.map((_, index) => {
    // Every frame draws the way anew from its start, one point longer. The first has only "M 150
    // 205 L 150 205", which the round caps still show as a dot.
    const way = `M ${shading[0]} L ${shading.slice(0, index + 1).join(" ")}`;
    // One path with one opacity, so the colour stays even where the strokes overlap. The rows lie
    // about 30 pixels apart, so a width of 42 leaves no gaps between them.
    const stroke = `<path d="${way}" fill="none" stroke="#5552FF" stroke-width="42" stroke-linecap="round" stroke-linejoin="round" opacity="0.6"/>`;
    return sharp(picture)
      .composite([{ input: svg(480, 360, stroke) }])
      .png()
      .toBuffer();
  });
  // Eight frames of 180 ms, then 1.2 seconds on the finished area before the loop starts over.
  return sharp(await Promise.all(frames), { join: { animated: true } })
    .gif({
      delay: shading.map((_, index) => (index === shading.length - 1 ? 1200 : 180)),
      loop: 0,
      colours: 128,
    })
    .toBuffer();
});
