// What the local service understands of an instruction: the colours, materials and things that it names.
import { findMaterial, materials } from "../catalogue/materials";

const colourWords: Record<string, string> = {
  terracotta: "#b9694a",
  charcoal: "#45474b",
  mustard: "#cfa133",
  emerald: "#2c6b52",
  burgundy: "#722f3c",
  olive: "#7f8460",
  sage: "#a3b08e",
  navy: "#2b3c5e",
  cream: "#eee4cf",
  white: "#f5f3ee",
  black: "#2a2a2c",
  grey: "#8f9499",
  gray: "#8f9499",
  red: "#b33a32",
  orange: "#d9793a",
  yellow: "#e5bf4a",
  green: "#5f8a56",
  teal: "#3b8686",
  blue: "#3f6fa3",
  purple: "#76569a",
  pink: "#dc9aa6",
  brown: "#8a6240",
  beige: "#dcc8a8",
};

/** `word` may be several, parted by "|". */
export const mentions = (text: string, word: string) =>
  new RegExp(`\\b(${word})(s|es|en)?(?![a-z])`, "i").test(text);

/** As "#rrggbb". */
export const colourNamedIn = (text: string) =>
  Object.entries(colourWords).find(([word]) => mentions(text, word))?.[1];

export const materialNamedIn = (text: string) => materials.find(({ name }) => mentions(text, name));

/** One word is enough for the material that most people mean by it. */
const commonMaterials = {
  walnut: "walnut_planks",
  "wood|oak|hardwood|parquet": "natural_oak",
  marble: "white_marble",
  brick: "red_brick",
  tile: "white_metro_tile",
  stone: "limestone",
  concrete: "polished_concrete",
  brass: "brushed_brass",
  linen: "oatmeal_linen",
  velvet: "forest_velvet",
  leather: "cherry_wood",
};

/** A colour word holds over a material that is only hinted at: "blue velvet" is blue. */
export function finishNamedIn(text: string, materialId?: string): { colour?: string; materialId?: string } {
  const exact = findMaterial(materialId) ? materialId : materialNamedIn(text)?.id;
  const word = exact ? undefined : colourNamedIn(text);
  if (word) return { colour: word };
  const hinted = Object.entries(commonMaterials).find(([words]) => mentions(text, words))?.[1];
  const id = exact ?? (hinted && `material_${hinted}`);
  return { colour: findMaterial(id)?.base, materialId: id };
}
