// What the tools offer: skies, gardens, walls, floors and roofs, with a drawn tile for each.
import type { StyleSubOption } from "@/core/api/projectTypes";
import { offerPicture } from "../pictures/pictureStore";
import { drawSwatch, type Texture } from "../pictures/swatch";

export type ToolStyleEntry = { id: string; name: string; prompt: string; texture: Texture; color: string };

type Row = [name: string, texture: Texture, color: string, second?: string];

function toolStyles(prefix: string, rows: Row[]): ToolStyleEntry[] {
  return rows.map(([name, texture, color, second]) => {
    const id = `${prefix}_${name.toLowerCase().replace(/[^a-z]+/g, "_")}`;
    offerPicture(id, () => drawSwatch(texture, color, second));
    return { id, name, prompt: name.toLowerCase(), texture, color };
  });
}

export const skyStyles = toolStyles("sky", [
  ["Clear Blue", "sky", "#5a9bd8", "#cfe6f7"],
  ["Golden Hour", "sky", "#e9a45c", "#fbe3b8"],
  ["Pink Sunset", "sky", "#8a6fb0", "#f5b8a5"],
  ["Soft Clouds", "sky", "#8db4cf", "#eef4f7"],
  ["Starry Night", "sky", "#16203f", "#3b4a78"],
]);

export const landscapeStyles = toolStyles("landscape", [
  ["Fresh Lawn", "grass", "#6a9a43"],
  ["Wild Meadow", "grass", "#9aa24f"],
  ["Gravel Garden", "stone", "#c9bfa9", "#b4a98f"],
  ["Stone Terrace", "stone", "#a7a29a", "#7a766f"],
  ["Evergreen Border", "grass", "#35603c"],
]);

export const wallStyles = toolStyles("wall", [
  ["White Plaster", "paint", "#f2efe8"],
  ["Exposed Brick", "stone", "#a4563f", "#d9c8b8"],
  ["Wood Panels", "wood", "#a57b50", "#6b4a2b"],
  ["Sage Paint", "paint", "#a9b79a"],
  ["Limewash", "concrete", "#d8ccb9"],
  ["Marble Wall", "marble", "#ecebe7"],
]);

export const flooringStyles = toolStyles("flooring", [
  ["Light Oak", "wood", "#d0ab7c", "#98754a"],
  ["Dark Walnut", "wood", "#6b4730", "#3a2417"],
  ["White Marble", "marble", "#f0eeea"],
  ["Terracotta Tile", "tile", "#b9694a", "#e0cbb5"],
  ["Polished Concrete", "concrete", "#a9a9a6"],
  ["Wool Carpet", "fabric", "#cfc4b1", "#a99d88"],
]);

export const roofStyles = toolStyles("roof", [
  ["Clay Tiles", "tile", "#b15f3f", "#7d3d27"],
  ["Slate", "stone", "#545d66", "#343a40"],
  ["Metal Seam", "metal", "#7d858b"],
  ["Cedar Shingles", "wood", "#8f6a48", "#573d26"],
]);

export const allToolStyles = [
  ...skyStyles,
  ...landscapeStyles,
  ...wallStyles,
  ...flooringStyles,
  ...roofStyles,
];

const options = (...names: string[]): StyleSubOption[] =>
  names.map((name) => ({ id: name.toLowerCase().replace(/[^a-z]+/g, "_"), name }));

export const skySubOptions = options("Whole sky");
export const landscapingSubOptions = options("Lawn", "Paths", "Planting");
export const wallSubOptions = options("All walls", "Feature wall");
export const flooringSubOptions = options("Whole floor", "Add a rug");
export const roofingSubOptions = options("Whole roof");
