// What the tools offer: skies, gardens, walls, floors and roofs, with a picture for each.
import type { StyleSubOption, StyleToolId } from "@/core/api/projectTypes";
import { offerSwatch } from "../pictures/libraryFiles";

export type ToolStyleEntry = {
  /**
   * Also the key under which the swatch is offered, so the two have to stay equal.
   */
  id: string;
  name: string;
  /**
   * The name in lower case, such as "golden hour".
   */
  prompt: string;
  color: string;
  /** What asks for it in an instruction, parted by "|". */
  words: string;
  /** How much of a surface its picture shows. */
  metres: number;
};

type Row = [name: string, color: string, words: string];

/**
 * Turns table lines into entries and offers a swatch for each as it goes, so this runs on import.
 * The default for `metres` serves every list but the roofs, which pass 2.2 and so show twice the
 * width of surface.
 */
function toolStyles(prefix: string, rows: Row[], metres = 1.1): ToolStyleEntry[] {
  return rows.map(([name, color, words]) => {
    // The prefix keeps the lists apart, and each run of other characters becomes one underscore:
    // "Clear Blue" in the sky list is "sky_clear_blue".
    const id = `${prefix}_${name.toLowerCase().replace(/[^a-z]+/g, "_")}`;
    offerSwatch(id, name);
    return { id, name, prompt: name.toLowerCase(), color, words, metres };
  });
}

export const skyStyles = toolStyles("sky", [
  ["Clear Blue", "#5a9bd8", "clear|blue|sunny"],
  ["Golden Hour", "#e9a45c", "golden|sunrise|dawn|evening"],
  ["Pink Sunset", "#8a6fb0", "sunset|dusk|pink"],
  ["Soft Clouds", "#8db4cf", "cloud|cloudy|overcast"],
  ["Starry Night", "#16203f", "night|star|dark"],
]);

export const landscapeStyles = toolStyles("landscape", [
  ["Fresh Lawn", "#6a9a43", "lawn|grass"],
  ["Wild Meadow", "#9aa24f", "flower|meadow|wild"],
  ["Gravel Garden", "#c9bfa9", "gravel|dry|zen"],
  ["Stone Terrace", "#a7a29a", "stone|terrace|patio"],
  ["Evergreen Border", "#35603c", "hedge|shrub|evergreen"],
]);

/**
 * Words are unique only within a list. "stone" stands for Marble Wall here, White Marble among the
 * floors and Slate among the roofs, so the tool has to be known before a word is looked up.
 */
export const wallStyles = toolStyles("wall", [
  ["White Plaster", "#f2efe8", "plaster"],
  ["Exposed Brick", "#a4563f", "brick"],
  ["Wood Panels", "#a57b50", "wood|panel|slat|bookshelf"],
  ["Sage Paint", "#a9b79a", "sage"],
  ["Limewash", "#d8ccb9", "wallpaper|clay"],
  ["Marble Wall", "#ecebe7", "marble|stone"],
]);

export const flooringStyles = toolStyles("flooring", [
  ["Light Oak", "#d0ab7c", "oak|wood|hardwood|parquet"],
  ["Dark Walnut", "#6b4730", "walnut"],
  ["White Marble", "#f0eeea", "marble|stone"],
  ["Terracotta Tile", "#b9694a", "tile"],
  ["Polished Concrete", "#a9a9a6", "concrete|cement"],
  ["Wool Carpet", "#cfc4b1", "carpet|rug"],
]);

export const roofStyles = toolStyles(
  "roof",
  [
    ["Clay Tiles", "#b15f3f", "clay|tile"],
    ["Slate", "#545d66", "stone"],
    ["Metal Seam", "#7d858b", "metal|zinc|steel"],
    ["Cedar Shingles", "#8f6a48", "cedar|shingle|wood"],
  ],
  2.2,
);

/**
 * The Record type demands a list for each StyleToolId, so a new tool id won't compile until it has
 * one here.
 */
export const toolStylesOf: Record<StyleToolId, ToolStyleEntry[]> = {
  replaceSky: skyStyles,
  landscaping: landscapeStyles,
  paintWalls: wallStyles,
  flooring: flooringStyles,
  roof: roofStyles,
};

/**
 * These ids carry no prefix: "Whole sky" is just "whole_sky". The same name in two lists would
 * give the same id, so an id should be read together with its tool.
 */
const options = (...names: string[]): StyleSubOption[] =>
  names.map((name) => ({ id: name.toLowerCase().replace(/[^a-z]+/g, "_"), name }));

export const skySubOptions = options("Whole sky");
export const landscapingSubOptions = options("Lawn", "Paths", "Planting");
export const wallSubOptions = options("All walls", "Feature wall");
export const flooringSubOptions = options("Whole floor");
export const roofingSubOptions = options("Whole roof");
