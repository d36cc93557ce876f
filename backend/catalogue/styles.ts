// The styles a render can be asked for.
import type { Grade } from "../pictures/grade";

export type StyleEntry = {
  /**
   * Derived from the side's prefix and the name, so renaming a style changes its id.
   */
  id: string;
  name: string;
  side: "interior" | "exterior";
  /**
   * Ids from `styleGroups`, which a table row writes in one string parted by single spaces.
   */
  groups: string[];
  /** The look in which the example rooms were made over. Where `exact` is false, the grade goes on top of it. */
  look: string;
  exact: boolean;
  /** What to take instead where a room was not made over in that look. */
  nearLook: string;
  /** What the style does to a photo. */
  grade: Grade;
};

/**
 * One table line, which `entries` turns into a StyleEntry. The four numbers share a type, so the
 * compiler won't notice two that are swapped: their order has to match the labels here.
 */
type Row = [
  name: string,
  groups: string,
  /** With a "~" the nearest look there is. */
  look: string,
  warmth: number,
  saturation: number,
  brightness: number,
  contrast: number,
  tint: string,
];

/**
 * Rustic shows the "~" at work: "~farmhouse" gives it the look "farmhouse" with `exact` false, so
 * its own grade goes on top. Japandi names its look without the mark and is exact.
 */
const interior: Row[] = [
  ["Modern", "modern", "modern", -0.04, 0.85, 1.1, 1.2, "#eef1f4"],
  ["Scandinavian", "trending", "scandinavian", 0.01, 0.72, 1.16, 0.98, "#fbf6ec"],
  ["Japandi", "trending", "japandi", 0.04, 0.68, 1.05, 1.02, "#e9dcc6"],
  ["Mid-Century", "trending", "mid-century", 0.08, 1.2, 0.98, 1.1, "#e0a868"],
  ["Industrial", "modern", "industrial", 0.01, 0.5, 0.84, 1.28, "#7b7771"],
  ["Modern Farmhouse", "trending", "farmhouse", 0.04, 0.85, 1.1, 1.06, "#f3e9d8"],
  ["Bohemian", "trending", "bohemian", 0.1, 1.38, 0.98, 1.08, "#d98a5b"],
  ["Art Deco", "classic", "art-deco", 0.03, 1.2, 0.88, 1.32, "#2f6f68"],
  ["Coastal", "natural", "coastal", -0.07, 1.25, 1.08, 1.02, "#a9d6ea"],
  ["Rustic", "natural", "~farmhouse", 0.11, 1.05, 0.88, 1.15, "#a97848"],
  ["Mediterranean", "natural", "~bohemian", 0.08, 0.8, 1.1, 1.04, "#f2c690"],
  ["Minimalist", "modern", "~japandi", 0, 0.35, 1.16, 1.06, "#f7f7f5"],
  ["Contemporary", "modern", "~modern", -0.04, 0.75, 0.96, 1.22, "#b9c4d6"],
  ["Luxury", "modern", "~art-deco", 0.07, 0.75, 1.06, 1.12, "#c9a25e"],
  ["Traditional", "classic", "~mid-century", 0.07, 0.7, 0.92, 1.1, "#c99a6b"],
  ["French Country", "classic", "~farmhouse", 0.02, 0.9, 1.12, 0.96, "#e3c9e6"],
  ["Victorian", "classic", "~art-deco", 0.09, 1.1, 0.88, 1.12, "#9c3148"],
];

/**
 * Some names also stand in the interior table, but with grades of their own, so a change to one
 * side leaves the other as it is.
 */
const exterior: Row[] = [
  ["Modern", "modern", "modern", -0.02, 0.85, 1.06, 1.18, "#dfe5ec"],
  ["Modern Farmhouse", "trending", "farmhouse", 0.02, 0.9, 1.12, 1.1, "#fbf7ef"],
  ["Mediterranean", "trending", "mediterranean", 0.11, 1.2, 1.06, 1.06, "#f0be86"],
  ["Craftsman", "classic", "craftsman", 0.07, 1.02, 0.94, 1.14, "#8c7a4f"],
  ["Contemporary", "modern", "~modern", -0.04, 0.75, 0.98, 1.26, "#9aa7b8"],
  ["Scandinavian", "natural", "scandinavian", -0.01, 0.7, 1.12, 1.04, "#eef3f2"],
  ["Industrial", "modern", "~modern", 0.01, 0.45, 0.86, 1.3, "#6f6c69"],
  ["Coastal", "natural", "~farmhouse", -0.07, 1.12, 1.12, 1.02, "#b5dcee"],
  ["Rustic Cabin", "natural", "~craftsman", 0.11, 0.95, 0.86, 1.18, "#94683e"],
  ["Colonial", "classic", "colonial", 0.02, 0.95, 1.08, 1.12, "#e6e1d4"],
  ["Tudor", "classic", "~craftsman", 0.06, 0.85, 0.88, 1.3, "#7a5a43"],
];

/**
 * Keyed by look, not by style name; a look that isn't listed falls back to "modern". Traditional,
 * for example, has the look "mid-century" and so gets "bohemian" as its `nearLook`.
 */
const nearLooks: Record<string, string> = {
  "mid-century": "bohemian",
  coastal: "scandinavian",
};

/**
 * Expands table lines into entries, keeping their order. The side is stamped on each entry, so one
 * taken out of its list still tells where it belongs.
 */
const entries = (side: StyleEntry["side"], prefix: string, rows: Row[]): StyleEntry[] =>
  rows.map(([name, groups, nearest, warmth, saturation, brightness, contrast, tint]) => {
    // Takes off the "~" if there is one. Comparing the result with the original text then decides
    // `exact`.
    const look = nearest.replace("~", "");
    return {
      id: prefix + name.toLowerCase().replace(/[^a-z]+/g, "_"),
      name,
      side,
      groups: groups.split(" "),
      look,
      exact: look === nearest,
      nearLook: nearLooks[look] ?? "modern",
      grade: { warmth, saturation, brightness, contrast, tint },
    };
  });

/**
 * The prefixes keep equal names apart: Modern is "style_modern" here and "style_exterior_modern"
 * outdoors. Both begin with "style_", so tell the sides apart by `side` and not by that beginning.
 */
export const interiorStyles = entries("interior", "style_", interior);
export const exteriorStyles = entries("exterior", "style_exterior_", exterior);

export const stylesOfSide = (side: StyleEntry["side"]) =>
  side === "interior" ? interiorStyles : exteriorStyles;

/** No style stands in two of them: the library would list it twice. */
export const styleGroups = [
  { id: "trending", name: "Trending" },
  { id: "modern", name: "Modern & Urban" },
  { id: "natural", name: "Natural & Calm" },
  { id: "classic", name: "Classic & Timeless" },
];
