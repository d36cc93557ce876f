// Two paint catalogues, mixed by rule: families by hue, each in three depths, with every maker in every depth.
import type { PaintColor, PaintColorCatalog } from "@/core/api/projectTypes";
import { apart, labOf, type Rgb } from "../pictures/pixels/colour";

/** `words` name the colours of the three depths; `lightest` and `darkest` bound the family. */
type Family = [name: string, hue: number, chroma: number, words: string, lightest?: number, darkest?: number];

/** The app opens on this family. The others count on from it. */
const FIRST_FAMILY_ID = 945;

const families: Family[] = [
  ["Whites & Creams", 42, 0.36, "Linen Chalk Oat", 0.98, 0.7],
  ["Grays", 215, 0.07, "Pebble Fog Graphite"],
  ["Beiges & Browns", 32, 0.27, "Sandbank Wheat Cocoa"],
  ["Reds", 4, 0.5, "Poppy Rosehip Garnet"],
  ["Oranges & Terracottas", 24, 0.55, "Paprika Apricot Copper"],
  ["Yellows", 46, 0.62, "Honeycomb Primrose Saffron"],
  ["Greens", 100, 0.24, "Fern Sage Pine"],
  ["Teals", 182, 0.36, "Lagoon Seafoam Verdigris"],
  ["Blues", 212, 0.42, "Harbour Sky Midnight"],
  ["Purples & Pinks", 325, 0.24, "Heather Petal Aubergine"],
];

/** Middle tones come first, since a family's card shows its first group. `third` counts from the lightest. */
const depths = [
  { name: "Mid-tones", third: 1 },
  { name: "Pale", third: 0 },
  { name: "Deep", third: 2 },
];

/** Each mixes a hue a little warmer or cooler, and has its own words for the eight tints of a depth. */
const makers = [
  {
    name: "Behr",
    code: (n: number) => `B${n}`,
    shift: 0,
    tints: "Soft Early Pure Quiet Classic Rich Late Dusky",
  },
  {
    name: "Sherwin-Williams",
    code: (n: number) => `SW ${6000 + n}`,
    shift: -7,
    tints: "Airy Gentle Fresh Natural True Warm Bold Smoky",
  },
  {
    name: "Benjamin Moore",
    code: (n: number) => `BM-${n}`,
    shift: 7,
    tints: "Misty Tender Calm Country Heritage Antique Aged Shaded",
  },
];

const TINTS = 8;

function rgbOf(hue: number, chroma: number, lightness: number): Rgb {
  const reach = chroma * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    const k = (offset + hue / 30) % 12;
    return Math.round(255 * (lightness - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1))));
  };
  return [channel(0), channel(8), channel(4)];
}

/** `firstId` keeps the ids of the two catalogues apart; outdoor colours are a little quieter. */
function catalogue(firstId: number, quiet: number): PaintColorCatalog {
  const colors: PaintColorCatalog["colors"] = [];
  const colorGroups = families.map(([name, hue, chroma, words, lightest = 0.92, darkest = 0.14], place) => ({
    id: FIRST_FAMILY_ID + place,
    name,
    subgroups: depths.map((depth, turn) => ({
      name: depth.name,
      colorIds: makers.flatMap((maker) =>
        maker.tints.split(" ").map((tint, step) => {
          const id = firstId + colors.length;
          const darkness = (depth.third * TINTS + step) / (depths.length * TINTS);
          colors.push({
            id,
            name: `${tint} ${words.split(" ")[turn]}`,
            vendorName: maker.name,
            vendorColorId: maker.code(id - 900),
            rgb: rgbOf(360 + hue + maker.shift, chroma * quiet, lightest - (lightest - darkest) * darkness),
          });
          return id;
        }),
      ),
    })),
  }));
  return { colors, colorGroups };
}

export const interiorPaintColors = catalogue(1000, 1);
export const exteriorPaintColors = catalogue(3000, 0.8);

export function nearestPaint(rgb: Rgb, maker: string): PaintColor {
  const wanted = labOf(rgb);
  const distance = (paint: PaintColor) => apart(labOf(paint.rgb), wanted);
  return interiorPaintColors.colors
    .filter(({ vendorName }) => vendorName === maker)
    .reduce((best, paint) => (distance(paint) < distance(best) ? paint : best));
}
