// Takes what is marked out of a picture and fills its place from the surroundings.
import {
  blurred,
  both,
  boundsOf,
  either,
  extent,
  grown,
  mapped,
  medianOf,
  paintOver,
  without,
  type Area,
} from "../pixels/area";
import { inpaint } from "../pixels/inpaint";
import type { Raster } from "../pixels/raster";
import {
  areaOf,
  numberAt,
  numbered,
  numbersIn,
  ofKind,
  sizesOf,
  visible,
  type Layout,
  type Photo,
  type RegionTest,
} from "../regions/layout";
import { bareRoom, roomBehind } from "../regions/survey";
import { markedRegions } from "./marked";

/** Of guessed regions, only those that a stroke nearly covers: a larger one may be a wall. */
function isSmallIn(photo: Photo, marked: Area): RegionTest {
  const [sizes, inside] = [sizesOf(photo), sizesOf(photo, marked)];
  return (_, number) => inside[number]! > sizes[number]! * 0.55;
}

/** The pieces with whatever stands on them, which would float otherwise. */
function withTheirLoad(photo: Photo, pieces: number[]): number[] {
  const { raster, layout } = photo;
  const isLoose = ({ name }: { name: string }) => ["books", "vase", "lamp", "bowl", "plant"].includes(name);
  const loads = visible(photo, isLoose, 0.00005).filter((number) => {
    const { left, top, width, height } = boundsOf(areaOf(photo, numbered(number)), raster) ?? {};
    const [x, y] = [(left! + width! / 2) / raster.width, (top! + height!) / raster.height + 0.003];
    return !pieces.includes(number) && pieces.includes(numberAt(layout, x, y));
  });
  return loads.length ? withTheirLoad(photo, [...pieces, ...loads]) : pieces;
}

/** In each row, what lies left and right of a piece goes on behind it. Another piece does only if it is on both sides. */
function uncovered(layout: Layout, pieces: number[]): Layout {
  const { width, regions } = layout;
  const numbers = Uint8Array.from(layout.numbers);
  const gone = regions.map((_, number) => pieces.includes(number));
  const builtIn = (from: number, step: number, row: number) => {
    let x = from;
    while (
      x >= 0 &&
      x < width &&
      regions[numbers[row + x]!]!.kind === "object" &&
      regions[numbers[row + x]!]!.name !== "rug"
    )
      x += step;
    return x >= 0 && x < width ? numbers[row + x] : undefined;
  };
  for (let row = 0; row < numbers.length; row += width) {
    for (let x = 0; x < width; x++) {
      if (!gone[numbers[row + x]!]) continue;
      const start = x;
      while (x < width && gone[numbers[row + x]!]) x++;
      const isBetween = start > 0 && x < width && numbers[row + start - 1] === numbers[row + x];
      const [left, right] = isBetween
        ? [numbers[row + x], numbers[row + x]]
        : [builtIn(start - 1, -1, row), builtIn(x, 1, row)];
      const middle = row + Math.round((start + x) / 2);
      numbers.fill(left ?? right ?? 1, row + start, middle).fill(right ?? left ?? 1, middle, row + x);
    }
  }
  return { ...layout, numbers };
}

/** Shows an emptier room, with each of its surfaces in the colour that the picture gives it by now. */
function uncover(photo: Photo, bare: Raster, area: Area, hole: Area) {
  const numbers = numbersIn(photo);
  /** How often each value stands in each region outside the hole, channel by channel. */
  function countsOf({ data }: Raster) {
    const counts = Array.from({ length: photo.layout.regions.length * 3 }, () => new Float32Array(256));
    for (let at = 0; at < data.length; at++) {
      const pixel = Math.floor(at / 3);
      counts[numbers[pixel]! * 3 + (at % 3)]![data[at]!]! += 1 - hole[pixel]!;
    }
    return counts;
  }
  const before = countsOf(bare);
  const gains = countsOf(photo.raster).map((counts, at) =>
    extent(counts) < 50 ? 1 : (medianOf(counts) + 1) / (medianOf(before[at]!) + 1),
  );
  paintOver(
    photo.raster,
    area,
    (at, channel) => bare.data[at * 3 + channel]! * gains[numbers[at]! * 3 + channel]!,
  );
}

/** The room's regions once the pieces are gone. What stood behind them shows, unless it was removed before. */
function layoutWithout({ layout }: Photo, pieces: number[], behind?: Layout): Layout {
  const present = new Set(layout.numbers);
  const shown = (number: number, at: number) =>
    behind && pieces.includes(number) && present.has(behind.numbers[at]!) ? behind.numbers[at]! : number;
  return uncovered({ ...layout, numbers: layout.numbers.map(shown) }, pieces);
}

/** Shadows are taken away only within `reach`. */
export async function removeMarked(photo: Photo, marked: Area, reach?: Area) {
  const { raster } = photo;
  const { example, isResurfaced } = photo.layout;
  const unit = Math.max(raster.width, raster.height) / 400;
  const fill = (area: Area) =>
    inpaint(
      raster,
      blurred(grown(area, raster, unit), raster, 1),
      example && ((x, y) => numberAt(photo.layout, x, y)),
    );
  const pieces = withTheirLoad(
    photo,
    markedRegions(photo, marked, example ? undefined : isSmallIn(photo, marked)),
  );
  const outline = areaOf(photo, numbered(...pieces));
  if (!example || !pieces.length) return fill(either(marked, outline));

  const hole = grown(outline, raster, unit);
  const [bare, behind] = await Promise.all([bareRoom(example, raster), roomBehind(example, raster)]);
  photo.layout = layoutWithout(photo, pieces, behind?.layout);
  const staying = areaOf(photo, ofKind("object"));
  if (!bare || isResurfaced) fill(hole);
  else {
    // The shadows go too: far around the pieces the picture fades into the emptier room.
    const around = blurred(blurred(grown(hole, raster, unit * 26), raster, unit * 8), raster, unit * 8);
    const present = new Set(photo.layout.numbers);
    const isAsBehind = behind && [...new Set(behind.layout.numbers)].every((number) => present.has(number));
    const area = without(either(hole, reach ? both(around, reach) : around), staying);
    uncover(photo, isAsBehind ? behind.raster : bare, area, hole);
  }
  if (!bare) return;
  const known = behind ? both(both(hole, staying), areaOf(behind, ofKind("object"))) : mapped(hole, () => 0);
  if (behind) uncover(photo, behind.raster, known, hole);
  inpaint(raster, without(both(hole, staying), known));
}
