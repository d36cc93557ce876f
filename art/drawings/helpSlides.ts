// Writes the four pictures of the workspace's help, from the example living room: npx tsx art/drawings/helpSlides.ts
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import sharp from "sharp";
import { coverage } from "../../backend/pictures/regions/layout";
import { fileOfLook, surveyedLayout, WHOLE } from "../../backend/pictures/regions/survey";
import { INDIGO, WHITE } from "../animations/palette";
import { box, disc, line, sparkle } from "./svg";

/** In points; the files have two pixels to each. */
const [WIDTH, HEIGHT, SCALE] = [390, 640, 2];
/**
 * Local to these slides; the animations' palette has a different colour under the same name.
 */
const INK = "#2B2620";
const PALE = "#F2F4F7";

const look = (name: string) => ({ folder: "living-room", name });

type Place = [x: number, y: number, width: number, height: number];

/**
 * The picture travels inside the SVG as base64, so rendering needs no outside file. `more` goes
 * into the tag unescaped and must be valid attributes.
 */
const embedded = (png: Buffer, [x, y, width, height]: Place, more = "") =>
  `<image x="${x}" y="${y}" width="${width}" height="${height}" ${more} href="data:image/png;base64,${png.toString("base64")}"/>`;

async function photo(picture: string | Buffer, place: Place, radius = 14) {
  const [x, y, width, height] = place;
  // A string names a look of the living room, while a buffer is the picture itself. `resize` crops
  // to fill rather than distort: a place of 310 by 232 becomes 620 by 464 pixels.
  const png = await sharp(typeof picture === "string" ? fileOfLook(look(picture)) : picture)
    .resize(width * SCALE, height * SCALE)
    .png()
    .toBuffer();
  // The id comes from the top left corner, so two photos on one slide must not share that corner.
  const clip = `<clipPath id="at${x}-${y}">${box(...place, radius, WHITE)}</clipPath>`;
  return clip + embedded(png, place, `clip-path="url(#at${x}-${y})"`);
}

type Lettering = { size: number; bold?: boolean; colour?: string; width?: number };

/** Centred on `x`, from `y` down. */
async function words(
  text: string,
  x: number,
  y: number,
  { size, bold, colour = INK, width = 320 }: Lettering,
) {
  const face = bold ? "700Bold" : "400Regular";
  // The text is read as Pango markup, so characters such as & and < would need escaping. At 144
  // dpi one point is two pixels, which makes `size` agree with the slide's own units.
  const { data, info } = await sharp({
    text: {
      text: `<span foreground="${colour}">${text}</span>`,
      font: `Inter ${bold ? "Bold " : ""}${size}`,
      fontfile: require.resolve(`@expo-google-fonts/inter/${face}/Inter_${face}.ttf`),
      dpi: 72 * SCALE,
      width: width * SCALE,
      spacing: 4,
      align: "centre",
      rgba: true,
    },
  })
    .png()
    .toBuffer({ resolveWithObject: true });
  // The rendered image is only as wide as its text, so it is centred by its real width. Flooring
  // keeps it on whole pixels: 201 pixels give 100 / 2 = 50 points to the left of `x`.
  return embedded(data, [x - Math.floor(info.width / 2) / SCALE, y, info.width / SCALE, info.height / SCALE]);
}

const pill = async (label: string, x: number, y: number, width: number, isChosen = false) =>
  box(x, y, width, 34, 17, isChosen ? INDIGO : PALE) +
  (await words(label, x + width / 2, y + 12, { size: 13, bold: true, colour: isChosen ? WHITE : INK }));

const check = (x: number, y: number) =>
  disc(x, y, 11, INDIGO) + line(`M${x - 5} ${y}l3.5 4 6.5-7.5`, WHITE, 2.2);

/** The room with its sofa under a shade. */
async function shadedRoom() {
  // Shade and photo must have the same size, because the shade is laid over the resized photo
  // pixel by pixel.
  const size = { width: 640, height: 480 };
  const layout = await surveyedLayout({ look: look("original"), crop: WHOLE });
  // Starts fully transparent, four bytes to a pixel.
  const shade = Buffer.alloc(size.width * size.height * 4);
  // The colour is `INDIGO` in numbers. The share of the sofa in a pixel sets its alpha: 1 gives
  // 150 of 255, and 0.5 gives 75, so the edges stay soft.
  coverage(layout, ({ name }) => name === "sofa", size).forEach((share, at) =>
    shade.set([85, 82, 255, share * 150], at * 4),
  );
  return sharp(fileOfLook(look("original")))
    .resize(size)
    .composite([{ input: shade, raw: { ...size, channels: 4 } }])
    .png()
    .toBuffer();
}

/**
 * The photo's place on every slide; the controls below start at y = 434.
 */
const stage: Place = [40, 186, 310, 232];
const field = box(40, 434, 310, 76, 14, PALE);

/**
 * `parts` is a function, so a slide's pictures are not rendered until its turn comes. It may mix
 * finished strings with promises, which `write` settles together.
 */
type Slide = { title: string; text: string; parts: () => Promise<(string | Promise<string>)[]> };

/**
 * The keys become file names. Within `parts` the order is the painting order: later items cover
 * earlier ones.
 */
const slides: Record<string, Slide> = {
  styles: {
    title: "Choose a style",
    text: "Tap a style under your photo, and see your own room redesigned in it.",
    // The tiles start at 40, 146 and 252, and each label is centred 49 further on. The check sits
    // in the top right corner of the second tile, so it has to move if Japandi does.
    parts: async () => [
      photo("japandi", stage),
      ...["Modern", "Japandi", "Bohemian"].flatMap((name, place) => [
        photo(name.toLowerCase(), [40 + place * 106, 434, 98, 98]),
        words(name, 89 + place * 106, 542, { size: 13, bold: name === "Japandi" }),
      ]),
      check(228, 450),
    ],
  },
  customStyle: {
    title: "Make it your own",
    text: "Describe a style in your own words, or take it from a picture that you love.",
    // The field comes before the sparkle and the words, or it would cover them.
    parts: async () => [
      photo("bohemian", stage),
      field,
      sparkle(66, 472, 11, INDIGO),
      words("Warm and earthy, with woven textures and plenty of plants", 208, 455, { size: 14, width: 230 }),
      pill("Describe it", 40, 524, 150, true),
      pill("Add a picture", 200, 524, 150),
    ],
  },
  preserve: {
    title: "Keep what you love",
    text: "Choose objects, or shade an area with your finger. A renovation leaves them as they are.",
    // Three pills to a row: Rug, at place 4, lands at x = 146 and y = 476. The chosen pill is the
    // sofa, the object that `shadedRoom` shades.
    parts: async () => [
      photo(await shadedRoom(), stage),
      ...["Sofa", "Floor", "Table", "Lamp", "Rug", "Curtains"].map((name, place) =>
        pill(name, 40 + (place % 3) * 106, 434 + Math.floor(place / 3) * 42, 98, place === 0),
      ),
      pill("Custom Shade", 115, 524, 160),
    ],
  },
  about: {
    title: "Tell us about your space",
    text: "Check how your photo was described. The better the description, the better the result.",
    parts: async () => [
      photo("original", stage),
      field,
      words("A bright living room with a sofa, a low table and a large window", 195, 455, {
        size: 14,
        width: 260,
      }),
      pill("Renovate", 115, 524, 160, true),
    ],
  },
};

/**
 * Slides are made one after another; only the parts within a slide run side by side.
 */
async function write() {
  const folder = join(__dirname, "../../src/assets/workspaceHelpImages");
  mkdirSync(folder, { recursive: true });
  for (const [name, { title, text, parts }] of Object.entries(slides)) {
    // `Promise.all` keeps the listed order whichever part finishes first, so the white panel stays
    // beneath the slide's parts.
    const body = await Promise.all([
      words(title, WIDTH / 2, 52, { size: 27, bold: true, width: 360 }),
      words(text, WIDTH / 2, 100, { size: 15 }),
      box(24, 170, 342, 404, 26, WHITE),
      ...(await parts()),
    ]);
    // The view box is in points and the size in pixels, so everything is drawn at double scale:
    // 780 by 1280.
    const size = `width="${WIDTH * SCALE}" height="${HEIGHT * SCALE}" viewBox="0 0 ${WIDTH} ${HEIGHT}"`;
    await sharp(Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${body.join("")}</svg>`))
      .png({ palette: true, effort: 10 })
      .toFile(join(folder, `${name}.png`));
  }
}

void write();
