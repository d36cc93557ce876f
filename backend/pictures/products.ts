// The local shop: every piece that stands in an example room is a product, pictured as it stands there.
import sharp from "sharp";
import { materials } from "../catalogue/materials";
import { averageColour } from "./describe";
import { offerPicture, type StoredPicture } from "./pictureStore";
import { apart, labOf, rgbOfHex } from "./pixels/colour";
import { type Box, inPixels, type Size } from "./pixels/raster";
import type { Layout } from "./regions/layout";
import { exampleLayoutOf } from "./regions/photo";
import { fileOfLook, surveyedLayout, surveyedLooks, WHOLE } from "./regions/survey";
import { SCENE_SIZE } from "./sceneLibrary";

/** `box` is in fractions, `share` is how much of the picture the piece itself fills. */
type Piece = { kind: string; box: Box; share: number };

/**
 * Width and height are the pixels of the product's own picture. Material samples leave out `kind`
 * and `look`, so only furniture can match on them in productsLike.
 */
type ShopProduct = Size & { pictureId: string; name: string; kind?: string; look?: string };

/**
 * Measured against all pixels of a layout: at 1000 by 800, a piece needs 2400 of them.
 */
const SMALLEST_SHARE = 0.003;
const MOST_PIECES = 6;
const MOST_PRODUCTS = 12;

/** The largest of each kind, the largest first. */
function piecesIn({ numbers, regions, width, height }: Layout): Piece[] {
  // Each span starts inside out, so the first pixel of a region sets its edges. A region without
  // pixels keeps a share of 0 and drops out below.
  const spans = regions.map(() => ({ left: width, top: height, right: 0, bottom: 0, pixels: 0 }));
  for (let at = 0; at < numbers.length; at++) {
    const span = spans[numbers[at]!]!;
    const x = at % width;
    // Pixels come row by row, so the latest row is also the lowest. Right and bottom lie one past
    // the last pixel: at width 100, pixel 250 is column 50 of row 2, which gives right 51 and
    // bottom 3.
    span.bottom = (at - x) / width + 1;
    span.top = Math.min(span.top, span.bottom - 1);
    span.left = Math.min(span.left, x);
    span.right = Math.max(span.right, x + 1);
    span.pixels++;
  }
  // The index is the region's number, so mapping must come before filtering. Sorting must come
  // before the last filter, which keeps the first piece of each kind.
  return spans
    .map(({ left, top, right, bottom, pixels }, number) => ({
      kind: regions[number]!.name,
      share: regions[number]!.kind === "object" ? pixels / numbers.length : 0,
      box: {
        left: left / width,
        top: top / height,
        width: (right - left) / width,
        height: (bottom - top) / height,
      },
    }))
    .filter(({ share }) => share >= SMALLEST_SHARE)
    .sort((one, other) => other.share - one.share)
    .filter((piece, _, all) => all.find(({ kind }) => kind === piece.kind) === piece);
}

/** Nothing for a picture that shows no example room. */
export async function piecesShownIn(picture: StoredPicture) {
  const layout = await exampleLayoutOf(picture);
  return layout ? piecesIn(layout).slice(0, MOST_PIECES) : [];
}

/** A square around a piece, as far as the picture reaches. */
function squareAround(box: Box) {
  const { left, top, width, height } = inPixels(box, SCENE_SIZE);
  // A piece of 200 by 100 pixels gets a square of 230, which leaves some room around it.
  const side = Math.round(Math.min(Math.max(width, height) * 1.15, SCENE_SIZE.height));
  // Near an edge the square slides inward instead of shrinking. With a side of 230 in a room of
  // 1200, a middle at 50 starts at 0 and one at 1150 starts at 970.
  const start = (middle: number, room: number) =>
    Math.round(Math.min(Math.max(0, middle - side / 2), room - side));
  return {
    left: start(left + width / 2, SCENE_SIZE.width),
    top: start(top + height / 2, SCENE_SIZE.height),
    width: side,
    height: side,
  };
}

const titled = (words: string) =>
  words.replaceAll("-", " ").replace(/\b\w/g, (letter) => letter.toUpperCase());

async function takeStock() {
  const products: ShopProduct[] = [];
  for (const look of surveyedLooks().filter(({ name }) => !/^(new-|empty)/.test(name))) {
    for (const { kind, box } of piecesIn(await surveyedLayout({ look, crop: WHOLE }))) {
      const square = squareAround(box);
      // Ids count up in the order of looks and pieces, so a change to that order gives products
      // other ids.
      const pictureId = `product_${String(products.length).padStart(4, "0")}`;
      // The crop is passed as a function, so sharp does no work until that is called.
      offerPicture(pictureId, () => sharp(fileOfLook(look)).extract(square).jpeg({ quality: 90 }).toBuffer());
      const name = titled(`${look.name.replace("original", "classic")} ${kind}, ${look.folder} collection`);
      const { width, height } = square;
      products.push({ pictureId, name, kind, look: fileOfLook(look), width, height });
    }
  }
  return products;
}

let stock: Promise<ShopProduct[]> | undefined;
/**
 * The promise itself is kept, so calls that arrive while stock is being taken share one run and
 * the same ids.
 */
const furniture = () => (stock ??= takeStock());

const samples = materials.map(({ id, name, base }) => ({
  colour: labOf(rgbOfHex(base)),
  product: { pictureId: `materials/${id}`, name: `${name} Sample`, width: 300, height: 300 } as ShopProduct,
}));

export const findProduct = async (pictureId: string) =>
  [...(await furniture()), ...samples.map(({ product }) => product)].find(
    (one) => one.pictureId === pictureId,
  );

/** How much two boxes are the same, from 0 to 1. */
function overlap(one: Box, other: Box) {
  // A gap between the boxes would give a negative length, which becomes 0.
  const shared = (start: "left" | "top", length: "width" | "height") =>
    Math.max(
      0,
      Math.min(one[start] + one[length], other[start] + other[length]) - Math.max(one[start], other[start]),
    );
  const both = shared("left", "width") * shared("top", "height");
  // Shared area over joint area: two boxes of 0.4 by 0.5, one shifted 0.1 sideways, share 0.15 of
  // 0.25, which makes 0.6.
  return both / (one.width * one.height + other.width * other.height - both);
}

/** Where no piece is known, the materials of the area's colour. */
async function samplesLike(picture: StoredPicture, area: Box) {
  const { left, top, width, height } = inPixels(area, picture);
  // Extracting takes whole pixels, and a very thin area still needs at least one each way.
  const part = {
    left: Math.floor(left),
    top: Math.floor(top),
    width: Math.max(1, Math.floor(width)),
    height: Math.max(1, Math.floor(height)),
  };
  const data = await sharp(picture.data).autoOrient().extract(part).toBuffer();
  const wanted = labOf(rgbOfHex(await averageColour({ ...picture, data })));
  // A sorted copy, as `samples` is shared by all requests.
  return samples
    .toSorted((one, other) => apart(one.colour, wanted) - apart(other.colour, wanted))
    .map(({ product }) => product);
}

/** For a framed piece others of its kind, itself first; for the whole of an example room, what stands in it. */
export async function productsLike(picture: StoredPicture, area: Box) {
  const layout = await exampleLayoutOf(picture);
  const shown = layout?.example && fileOfLook(layout.example.look);
  const framed = layout && piecesIn(layout).find(({ box }) => overlap(box, area) > 0.9);
  const all = shown ? await furniture() : [];
  const isShown = ({ look }: ShopProduct) => look === shown;
  const isWhole = overlap(area, WHOLE) > 0.9;
  // Without a framed piece the kind is undefined, which no furniture has, so nothing matches and
  // the samples step in.
  const alike = all.filter((product) => (isWhole ? isShown(product) : product.kind === framed?.kind));
  // Filtering made a new array, so sorting in place leaves the stock as it was. Products of the
  // shown room move to the front, and the others keep their order.
  const found = alike.sort((one, other) => Number(isShown(other)) - Number(isShown(one)));
  return (found.length ? found : await samplesLike(picture, area)).slice(0, MOST_PRODUCTS);
}
