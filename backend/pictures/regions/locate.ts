// Finds a picture in the example rooms, however it was cropped, scaled, compressed or repainted: by where its edges
// run. A coarse search over every look and crop comes first, then the best few are fitted to the pixel.
import { blurred } from "../pixels/area";
import { clamp, decode, inPixels, lightOf, stretched, wholeOf, type Box, type Size } from "../pixels/raster";
import type { Look, Placement } from "./layout";
import { fileOfLook, LOOK_SHAPE, surveyedLooks } from "./survey";

/** Pixels across a whole look, in the search and in each step of the fitting. */
const SEARCH_WIDTH = 48;
const FITTING = [
  { width: 128, candidates: 4 },
  { width: 384, candidates: 1 },
];
/** The smallest crop that is looked for, against the largest of its shape. */
const SMALLEST = 0.4;
const SAME_PICTURE = 0.55;
/** Hardly any other look or crop agrees better than this. */
const CERTAIN = 0.85;

type Plane = Size & { values: Float32Array };
type Match = Placement & { score: number };

async function lightIn(picture: Buffer | string, size: Size): Promise<Plane> {
  return { ...size, values: lightOf(await decode(picture, size)) };
}

const sizeOfCrop = (crop: Size, width: number): Size => ({
  width: Math.max(2, Math.round(crop.width * width)),
  height: Math.max(2, Math.round((crop.height * width) / LOOK_SHAPE)),
});

const lights = new Map<string, Promise<Plane>>();

function lightOfLook(look: Look, width: number) {
  const key = `${look.folder}/${look.name}/${width}`;
  if (!lights.has(key)) lights.set(key, lightIn(fileOfLook(look), { width, height: width / LOOK_SHAPE }));
  return lights.get(key)!;
}

/** For each pixel the steps to its right and downwards, strong ones evened out with faint ones. */
function edgesOf({ values, width, height }: Plane): Float32Array {
  const edges = new Float32Array(values.length * 2);
  const evened = (step: number) => step / (Math.abs(step) + 8);
  for (let at = 0; at < width * (height - 1); at++) {
    if (at % width === width - 1) continue;
    edges[at * 2] = evened(values[at + 1]! - values[at]!);
    edges[at * 2 + 1] = evened(values[at + width]! - values[at]!);
  }
  return edges;
}

/** 1 where `part`, laid on `whole` from a pixel on, has the same edges; near 0 where they are unrelated. */
function agreement(part: Float32Array, partWidth: number, whole: Float32Array, wholeWidth: number, from = 0) {
  let [product, parts, wholes] = [0, 1e-6, 1e-6];
  for (let at = 0, row = from * 2; at < part.length; row += wholeWidth * 2) {
    for (let other = row; other < row + partWidth * 2; other++, at++) {
      product += part[at]! * whole[other]!;
      parts += part[at]! * part[at]!;
      wholes += whole[other]! * whole[other]!;
    }
  }
  return product / Math.sqrt(parts * wholes);
}

const softened = (plane: Plane): Plane => ({ ...plane, values: blurred(plane.values, plane, 1) });

async function search(picture: Buffer, largest: Size, smallest: number): Promise<Match[]> {
  const own = await lightIn(picture, sizeOfCrop(largest, SEARCH_WIDTH * 1.5));
  const parts: (Size & { crop: Size; edges: Float32Array })[] = [];
  for (let scale = 1; scale >= smallest; scale *= 0.93) {
    const crop = { width: largest.width * scale, height: largest.height * scale };
    const size = sizeOfCrop(crop, SEARCH_WIDTH);
    parts.push({
      ...size,
      crop,
      edges: edgesOf(softened({ ...size, values: stretched(own.values, own, wholeOf(own), size) })),
    });
  }
  return Promise.all(
    surveyedLooks().map(async (look) => {
      const whole = await lightOfLook(look, SEARCH_WIDTH);
      const edges = edgesOf(softened(whole));
      let best = { look, crop: wholeOf(largest), score: -1 };
      for (const part of parts) {
        for (let top = 0; top <= whole.height - part.height; top++) {
          for (let left = 0; left <= whole.width - part.width; left++) {
            const score = agreement(part.edges, part.width, edges, whole.width, top * whole.width + left);
            if (score <= best.score) continue;
            best = { look, score, crop: { ...part.crop, left: left / whole.width, top: top / whole.height } };
          }
        }
      }
      return best;
    }),
  );
}

/** The crop moved and widened about its middle, by fractions of the look, as far as it stays inside. */
function nudged(crop: Box, [across, down, wider]: number[]): Box {
  const scale = Math.min(1 + wider! / crop.width, 1 / crop.width, 1 / crop.height);
  const [width, height] = [crop.width * scale, crop.height * scale];
  return {
    width,
    height,
    left: clamp(crop.left + across! - (width - crop.width) / 2, 0, 1 - width),
    top: clamp(crop.top + down! - (height - crop.height) / 2, 0, 1 - height),
  };
}

const NUDGES = [
  [1, 0, 0],
  [-1, 0, 0],
  [0, 1, 0],
  [0, -1, 0],
  [0, 0, 2],
  [0, 0, -2],
];

async function fitted(picture: Buffer, { look, crop }: Placement, width: number): Promise<Match> {
  const [own, whole] = await Promise.all([
    lightIn(picture, sizeOfCrop(crop, width)),
    lightOfLook(look, width),
  ]);
  const edges = edgesOf(own);
  const matchOf = (crop: Box): Match => {
    const values = stretched(whole.values, whole, inPixels(crop, whole), own);
    return { look, crop, score: agreement(edges, own.width, edgesOf({ ...own, values }), own.width) };
  };
  let best = matchOf(nudged(crop, [0, 0, 0]));
  for (let step = 1 / width; step > 0.2 / width && best.score < 0.97;) {
    const before = best;
    for (const nudge of NUDGES) {
      const next = matchOf(
        nudged(
          best.crop,
          nudge.map((way) => way * step),
        ),
      );
      if (next.score > best.score) best = next;
    }
    if (best === before) step /= 2;
  }
  return best;
}

async function bestMatch(picture: Size & { data: Buffer }, smallest: number): Promise<Match | undefined> {
  const wider = picture.width / picture.height / LOOK_SHAPE;
  let matches = await search(
    picture.data,
    { width: Math.min(1, wider), height: Math.min(1, 1 / wider) },
    smallest,
  );
  for (const { width, candidates } of FITTING) {
    const best = matches.sort((one, other) => other.score - one.score).slice(0, candidates);
    const likely = best.filter(({ score }) => score >= best[0]!.score - 0.12);
    matches = await Promise.all(likely.map((match) => fitted(picture.data, match, width)));
    matches = matches.filter(({ score }) => score >= SAME_PICTURE);
  }
  return matches[0];
}

/** Most pictures keep the whole width or height, and that search is quick. */
export async function locate(picture: Size & { data: Buffer }): Promise<Placement | undefined> {
  const quick = await bestMatch(picture, 1);
  return quick && quick.score >= CERTAIN ? quick : ((await bestMatch(picture, SMALLEST)) ?? quick);
}
