// What the tools offer: skies, gardens, walls, floors and roofs, with a picture for each.
import type { StyleSubOption } from "@/core/api/projectTypes";
import { offerSwatch } from "../pictures/libraryFiles";

export type ToolStyleEntry = { id: string; name: string; prompt: string; color: string };

type Row = [name: string, color: string];

function toolStyles(prefix: string, rows: Row[]): ToolStyleEntry[] {
  return rows.map(([name, color]) => {
    const id = `${prefix}_${name.toLowerCase().replace(/[^a-z]+/g, "_")}`;
    offerSwatch(id, name);
    return { id, name, prompt: name.toLowerCase(), color };
  });
}

export const skyStyles = toolStyles("sky", [
  ["Clear Blue", "#5a9bd8"],
  ["Golden Hour", "#e9a45c"],
  ["Pink Sunset", "#8a6fb0"],
  ["Soft Clouds", "#8db4cf"],
  ["Starry Night", "#16203f"],
]);

export const landscapeStyles = toolStyles("landscape", [
  ["Fresh Lawn", "#6a9a43"],
  ["Wild Meadow", "#9aa24f"],
  ["Gravel Garden", "#c9bfa9"],
  ["Stone Terrace", "#a7a29a"],
  ["Evergreen Border", "#35603c"],
]);

export const wallStyles = toolStyles("wall", [
  ["White Plaster", "#f2efe8"],
  ["Exposed Brick", "#a4563f"],
  ["Wood Panels", "#a57b50"],
  ["Sage Paint", "#a9b79a"],
  ["Limewash", "#d8ccb9"],
  ["Marble Wall", "#ecebe7"],
]);

export const flooringStyles = toolStyles("flooring", [
  ["Light Oak", "#d0ab7c"],
  ["Dark Walnut", "#6b4730"],
  ["White Marble", "#f0eeea"],
  ["Terracotta Tile", "#b9694a"],
  ["Polished Concrete", "#a9a9a6"],
  ["Wool Carpet", "#cfc4b1"],
]);

export const roofStyles = toolStyles("roof", [
  ["Clay Tiles", "#b15f3f"],
  ["Slate", "#545d66"],
  ["Metal Seam", "#7d858b"],
  ["Cedar Shingles", "#8f6a48"],
]);

const options = (...names: string[]): StyleSubOption[] =>
  names.map((name) => ({ id: name.toLowerCase().replace(/[^a-z]+/g, "_"), name }));

export const skySubOptions = options("Whole sky");
export const landscapingSubOptions = options("Lawn", "Paths", "Planting");
export const wallSubOptions = options("All walls", "Feature wall");
export const flooringSubOptions = options("Whole floor", "Add a rug");
export const roofingSubOptions = options("Whole roof");
