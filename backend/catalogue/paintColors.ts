// Two paint catalogues, mixed by rule: families by hue, each with a row of tints for every maker.
import type { PaintColorCatalog } from "@/core/api/projectTypes";

type Family = { id: number; name: string; hue: number; chroma: number; words: string[] };

const families: Family[] = [
  {
    id: 945,
    name: "Whites & Creams",
    hue: 45,
    chroma: 0.1,
    words: ["Linen", "Chalk", "Oat Milk", "Porcelain"],
  },
  { id: 946, name: "Greys", hue: 215, chroma: 0.07, words: ["Pebble", "Fog", "Slate", "Graphite"] },
  {
    id: 947,
    name: "Beiges & Browns",
    hue: 30,
    chroma: 0.3,
    words: ["Wheat", "Sandbank", "Chestnut", "Cocoa"],
  },
  { id: 948, name: "Reds", hue: 8, chroma: 0.55, words: ["Rosehip", "Brick Lane", "Poppy", "Garnet"] },
  {
    id: 949,
    name: "Oranges & Terracottas",
    hue: 20,
    chroma: 0.62,
    words: ["Apricot", "Clay Pot", "Paprika", "Copper"],
  },
  { id: 950, name: "Yellows", hue: 46, chroma: 0.7, words: ["Primrose", "Honeycomb", "Mustard", "Saffron"] },
  { id: 951, name: "Greens", hue: 120, chroma: 0.28, words: ["Sage Leaf", "Fern", "Moss", "Pine"] },
  { id: 952, name: "Teals", hue: 182, chroma: 0.4, words: ["Sea Glass", "Lagoon", "Verdigris", "Deep Pool"] },
  { id: 953, name: "Blues", hue: 212, chroma: 0.45, words: ["Morning Sky", "Harbour", "Denim", "Midnight"] },
  {
    id: 954,
    name: "Purples & Pinks",
    hue: 318,
    chroma: 0.3,
    words: ["Petal", "Heather", "Mulberry", "Aubergine"],
  },
];

const makers = [
  { name: "Behr", code: (n: number) => `B${n}` },
  { name: "Sherwin-Williams", code: (n: number) => `SW ${6000 + n}` },
  { name: "Benjamin Moore", code: (n: number) => `BM-${n}` },
];

const TINTS = 16;

function rgbOf(hue: number, chroma: number, lightness: number): [number, number, number] {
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
  const colorGroups = families.map((family) => ({
    id: family.id,
    name: family.name,
    subgroups: makers.map((maker, turn) => ({
      name: maker.name,
      colorIds: Array.from({ length: TINTS }, (_, step) => {
        const id = firstId + colors.length;
        const word = family.words[Math.floor((step * family.words.length) / TINTS)];
        const lightness = (family.id === 945 ? 0.98 : 0.94) - step * (family.id === 945 ? 0.012 : 0.05);
        const color = {
          id,
          name: `${word} ${(step % 4) + 1 + turn * 4}`,
          vendorName: maker.name,
          vendorColorId: maker.code(id % 1000),
          rgb: rgbOf((family.hue + turn * 5) % 360, family.chroma * quiet, lightness),
        };
        colors.push(color);
        return id;
      }),
    })),
  }));
  return { colors, colorGroups };
}

export const interiorPaintColors = catalogue(1000, 1);
export const exteriorPaintColors = catalogue(3000, 0.8);
