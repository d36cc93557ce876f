// The built-in materials of the library, each with a picture under "materials/<id>".
import { offerSwatch } from "../pictures/libraryFiles";
import { rgbOfHex } from "../pictures/pixels/colour";

type MaterialEntry = { id: string; name: string; catalog: string; category: string; base: string };

/**
 * The catalog and category stand once on the group and are copied to each of its materials below.
 */
type Row = [name: string, base: string];

const rows: { catalog: string; category: string; materials: Row[] }[] = [
  {
    catalog: "WOOD",
    category: "flooring",
    materials: [
      ["Natural Oak", "#c49a6c"],
      ["Walnut Planks", "#6b4730"],
      ["White-washed Ash", "#d9cbb5"],
      ["Cherry Wood", "#8f4a2e"],
      ["Ebony", "#3a2f2a"],
    ],
  },
  {
    catalog: "MARBLE",
    category: "surfaces",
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
    materials: [
      ["White Metro Tile", "#f3f2ee"],
      ["Sage Zellige", "#9fb39a"],
      ["Terracotta Tile", "#b9694a"],
      ["Midnight Tile", "#2c3b52"],
    ],
  },
  {
    catalog: "STONE",
    category: "walls",
    materials: [
      ["Limestone", "#d8cdb6"],
      ["Slate Slabs", "#5d666d"],
      ["Travertine", "#dcc7a6"],
      ["Red Brick", "#a4563f"],
    ],
  },
  {
    catalog: "PAINT",
    category: "walls",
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
    materials: [
      ["Oatmeal Linen", "#d9ccb4"],
      ["Forest Velvet", "#2f4a3c"],
      ["Rust Bouclé", "#a9593a"],
      ["Navy Wool", "#2d3b58"],
    ],
  },
  {
    catalog: "METAL",
    category: "details",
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
    materials: [
      ["Polished Concrete", "#a9a9a6"],
      ["Dark Concrete", "#63646a"],
      ["Microcement Sand", "#cbbfa9"],
    ],
  },
];

/**
 * Flattens the groups into one list in table order. This runs on import and also offers a swatch
 * for each material, so importing the module has a side effect.
 */
export const materials: MaterialEntry[] = rows.flatMap(({ catalog, category, materials }) =>
  materials.map(([name, base]) => {
    // The id follows from the name, so renaming a material changes its id and its picture's path.
    // Anything outside a to z turns into an underscore, accented letters too: "Rust Bouclé"
    // becomes "material_rust_boucl_".
    const id = `material_${name.toLowerCase().replace(/[^a-z]+/g, "_")}`;
    offerSwatch(`materials/${id}`, name);
    return { id, name, catalog, category, base };
  }),
);

/**
 * Kept in this process's memory only, so a restart empties it. Offering an id again replaces its
 * colour.
 */
const uploaded = new Map<string, { base: string }>();

/** Lets renders take up the colour of a material that a user uploaded. */
export const offerMaterial = (id: string, base: string) => uploaded.set(id, { base });

/**
 * Built-in materials win over uploaded ones with the same id. An uploaded one has nothing but
 * `base`, so callers can't count on a name or category. A missing id is looked up as an empty
 * string.
 */
export const findMaterial = (id = "") => materials.find((material) => material.id === id) ?? uploaded.get(id);

/**
 * Compares built-in materials only, by straight-line distance between RGB values. For #000000,
 * Black Marble at about 68 beats Ebony at about 86.
 */
export function nearestMaterial(colour: string): MaterialEntry {
  const wanted = rgbOfHex(colour);
  const distance = ({ base }: MaterialEntry) =>
    Math.hypot(...rgbOfHex(base).map((value, index) => value - wanted[index]!));
  // The strict comparison keeps the earlier material on a tie. There is no start value, so the
  // list must not be empty.
  return materials.reduce((best, one) => (distance(one) < distance(best) ? one : best));
}
