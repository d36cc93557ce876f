// The built-in materials of the library, each with a drawn picture under "materials/<id>".
import { offerPicture } from "../pictures/pictureStore";
import { drawSwatch, type Texture } from "../pictures/swatch";

export type MaterialEntry = { id: string; name: string; catalog: string; category: string; base: string };

type Row = [name: string, base: string, second?: string];

const rows: { catalog: string; category: string; texture: Texture; materials: Row[] }[] = [
  {
    catalog: "WOOD",
    category: "flooring",
    texture: "wood",
    materials: [
      ["Natural Oak", "#c49a6c", "#7a5733"],
      ["Walnut Planks", "#6b4730", "#3a2417"],
      ["White-washed Ash", "#d9cbb5", "#a8977c"],
      ["Cherry Wood", "#8f4a2e", "#54281a"],
      ["Ebony", "#3a2f2a", "#191412"],
    ],
  },
  {
    catalog: "MARBLE",
    category: "surfaces",
    texture: "marble",
    materials: [
      ["White Marble", "#f0eeea"],
      ["Black Marble", "#26262a"],
      ["Green Marble", "#3d5c4c"],
      ["Rose Marble", "#dcb9ac"],
    ],
  },
  {
    catalog: "TILE",
    category: "walls",
    texture: "tile",
    materials: [
      ["White Metro Tile", "#f3f2ee", "#c9c5bc"],
      ["Sage Zellige", "#9fb39a", "#e4e2d8"],
      ["Terracotta Tile", "#b9694a", "#e0cbb5"],
      ["Midnight Tile", "#2c3b52", "#8c95a3"],
    ],
  },
  {
    catalog: "STONE",
    category: "walls",
    texture: "stone",
    materials: [
      ["Limestone", "#d8cdb6", "#a99c82"],
      ["Slate Slabs", "#5d666d", "#353b40"],
      ["Travertine", "#dcc7a6", "#b49a73"],
      ["Red Brick", "#a4563f", "#d9c8b8"],
    ],
  },
  {
    catalog: "PAINT",
    category: "walls",
    texture: "paint",
    materials: [
      ["Warm White", "#f4efe4"],
      ["Olive Paint", "#7f8460"],
      ["Harbour Blue", "#4f7389"],
      ["Clay Pink", "#d6a491"],
    ],
  },
  {
    catalog: "FABRIC",
    category: "textiles",
    texture: "fabric",
    materials: [
      ["Oatmeal Linen", "#d9ccb4", "#a89a80"],
      ["Forest Velvet", "#2f4a3c", "#1b2d24"],
      ["Rust Bouclé", "#a9593a", "#7c3d25"],
      ["Navy Wool", "#2d3b58", "#1a2438"],
    ],
  },
  {
    catalog: "METAL",
    category: "details",
    texture: "metal",
    materials: [
      ["Brushed Brass", "#b8934f"],
      ["Stainless Steel", "#b5b9bc"],
      ["Aged Copper", "#a9674a"],
      ["Black Steel", "#33353a"],
    ],
  },
  {
    catalog: "CONCRETE",
    category: "surfaces",
    texture: "concrete",
    materials: [
      ["Polished Concrete", "#a9a9a6"],
      ["Dark Concrete", "#63646a"],
      ["Microcement Sand", "#cbbfa9"],
    ],
  },
];

export const materials: MaterialEntry[] = rows.flatMap(({ catalog, category, texture, materials }) =>
  materials.map(([name, base, second]) => {
    const id = `material_${name.toLowerCase().replace(/[^a-z]+/g, "_")}`;
    offerPicture(`materials/${id}`, () => drawSwatch(texture, base, second));
    return { id, name, catalog, category, base };
  }),
);

const uploaded = new Map<string, { base: string }>();

/** Lets renders take up the colour of a material that a user uploaded. */
export const offerMaterial = (id: string, base: string) => uploaded.set(id, { base });

export const findMaterial = (id = "") => materials.find((material) => material.id === id) ?? uploaded.get(id);

export function nearestMaterial(colour: string): MaterialEntry {
  const channels = (hex: string) => [...Buffer.from(hex.slice(1), "hex")];
  const wanted = channels(colour);
  const distance = ({ base }: MaterialEntry) =>
    Math.hypot(...channels(base).map((value, index) => value - wanted[index]!));
  return materials.reduce((best, one) => (distance(one) < distance(best) ? one : best));
}
