// What a picture shows where: its regions, and for each pixel the number of the region that it belongs to.
import { snapped, type Area } from "../pixels/area";
import { lightOf, numbersOver, type Box, type Raster, type Size } from "../pixels/raster";

export type RegionKind =
  | ("wall" | "floor" | "cabinet" | "object" | "other")
  | ("sky" | "roof" | "siding" | "trim" | "door" | "fence" | "lawn" | "soil" | "paving");

export type Region = { kind: RegionKind; name: string };

/** One rendered picture of an example room. */
export type Look = { folder: string; name: string };

/** `crop` is the part of the look that a picture shows, in fractions. */
export type Placement = { look: Look; crop: Box };

export type Layout = Size & {
  numbers: Uint8Array;
  regions: Region[];
  /** Without one, the regions are guessed from the picture's colours. */
  example?: Placement;
  /** A wall or the floor has another material than the example gives it. */
  isResurfaced?: boolean;
};

/** A picture that a tool works on. Tools change it in place. */
export type Photo = { raster: Raster; layout: Layout };

export type RegionTest = (region: Region, number: number) => boolean;

export const ofKind =
  (...kinds: RegionKind[]): RegionTest =>
  ({ kind }) =>
    kinds.includes(kind);

export const numbered =
  (...numbers: number[]): RegionTest =>
  (_, number) =>
    numbers.includes(number);

/** At a place given in fractions. */
export const numberAt = ({ numbers, width, height }: Layout, x: number, y: number) =>
  numbers[Math.min(height - 1, Math.floor(y * height)) * width + Math.min(width - 1, Math.floor(x * width))]!;

/** The regions that pass the test, at any size: four probes in each pixel give soft edges. */
export function coverage(layout: Layout, test: RegionTest, { width, height }: Size): Area {
  const passes = Float32Array.from(layout.regions, (region, number) => (test(region, number) ? 0.25 : 0));
  const probes = (count: number, to: number) =>
    Int32Array.from({ length: count * 2 }, (_, probe) => ((probe + 0.5) / (count * 2)) * to);
  const [columns, rows] = [probes(width, layout.width), probes(height, layout.height)];
  const area = new Float32Array(width * height);
  rows.forEach((row, y) => {
    for (let x = 0; x < columns.length; x++) {
      area[(y >> 1) * width + (x >> 1)]! += passes[layout.numbers[row * layout.width + columns[x]!]!]!;
    }
  });
  return area;
}

export function areaOf({ raster, layout }: Photo, test: RegionTest): Area {
  const area = coverage(layout, test, raster);
  return layout.example ? area : snapped(area, lightOf(raster), raster, (raster.width / layout.width) * 1.5);
}

/** For each pixel of the picture, the number of the region that its middle lies in. */
export const numbersIn = ({ raster, layout }: Photo) =>
  numbersOver(raster, (x, y) => numberAt(layout, (x + 0.5) / raster.width, (y + 0.5) / raster.height));

/** For each region, how many of the picture's pixels it has, of all or of those in an area. */
export function sizesOf(photo: Photo, area?: Area): number[] {
  const sizes = photo.layout.regions.map(() => 0);
  numbersIn(photo).forEach((number, at) => (sizes[number]! += area ? area[at]! : 1));
  return sizes;
}

/** The numbers of the regions that pass the test and fill at least that share of the picture, the largest first. */
export function visible(photo: Photo, test: RegionTest, share = 0.001): number[] {
  const sizes = sizesOf(photo);
  const least = photo.raster.width * photo.raster.height * share;
  return [...sizes.keys()]
    .filter((number) => sizes[number]! >= least && test(photo.layout.regions[number]!, number))
    .sort((one, other) => sizes[other]! - sizes[one]!);
}
