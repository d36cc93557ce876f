// The style tools: each finds its part of a picture and gives it a material, a sky or a set of colours.
import type { StyleToolId } from "@/core/api/projectTypes";
import { toolStylesOf, type ToolStyleEntry } from "../../catalogue/toolStyles";
import { findPicture, type StoredPicture } from "../pictureStore";
import { areaOfMask, both, extent, layOver, type Area } from "../pixels/area";
import { lightnessOf, rgbOfHex, type Rgb } from "../pixels/colour";
import { copyOf } from "../pixels/raster";
import { areaOf, numbered, ofKind, visible, type Photo, type RegionKind } from "../regions/layout";
import { closePhoto, openPhoto } from "../regions/photo";
import type { SceneEntry } from "../sceneLibrary";
import { colourNamedIn, materialNamedIn, mentions } from "../wishes";
import { plantBeds, replaceSky } from "./outdoors";
import { repaint, repaintRegions } from "./repaint";
import { cornerOf, facingOf, resurface } from "./resurface";

/** The others take a set of colours in place of a style. */
type RestylingTool = StyleToolId | "paintCabinets" | "paintExterior";

type Restyle = {
  toolId: RestylingTool;
  styleId?: string;
  subOptionId?: string;
  prompt: string;
  /** For the tools that paint. */
  tone: Rgb[];
  /** Black where the picture may change. */
  mask?: Buffer;
};

/** `found` holds the numbers of the regions that the tool is for, the largest first. */
type Apply = (photo: Photo, found: number[], wish: Restyle) => Promise<void> | void;

const sampleOf = async (id: string) => (await findPicture(id))!.data;

/** The chosen style, else the one that the instruction hints at, else one by the instruction's length. */
function styleOf({ toolId, styleId, prompt }: Restyle): ToolStyleEntry {
  const styles = toolStylesOf[toolId as StyleToolId];
  return (
    styles.find(({ id }) => id === styleId) ??
    styles.find(({ name }) => mentions(prompt, name)) ??
    styles.find(({ words }) => mentions(prompt, words)) ??
    styles[prompt.length % styles.length]!
  );
}

/** Like surfaces share one light, so they are covered together. */
async function cover(photo: Photo, found: number[], picture: Buffer, metres: number) {
  const facings = found.map((number) => facingOf(photo.layout.regions[number]!)!);
  for (const facing of new Set(facings)) {
    const area = areaOf(photo, numbered(...found.filter((_, turn) => facings[turn] === facing)));
    await resurface(photo, area, facing, { picture, metres });
  }
}

const newSurface: Apply = async (photo, all, wish) => {
  const found = wish.subOptionId === "feature_wall" ? all.slice(0, 1) : all;
  const style = styleOf(wish);
  const isChosen = style.id === wish.styleId || mentions(wish.prompt, style.name);
  const material = isChosen ? undefined : materialNamedIn(wish.prompt);
  const hasMaterial = isChosen || material || mentions(wish.prompt, style.words);
  if (hasMaterial || !colourNamedIn(wish.prompt)) {
    await cover(photo, found, await sampleOf(material ? `materials/${material.id}` : style.id), style.metres);
  }
  // A colour that is not part of the material's name goes on top: "green tiles".
  const colour = colourNamedIn(wish.prompt.replace(new RegExp(material?.name ?? style.name, "i"), ""));
  if (colour)
    repaintRegions(
      photo,
      found.map((number) => ({ number, colour: rgbOfHex(colour) })),
    );
};

const newSky: Apply = async (photo, found, wish) =>
  replaceSky(photo, areaOf(photo, numbered(...found)), await sampleOf(styleOf(wish).id));

/** For each style, the sample whose corner gives the ground, and the look of the example house that gives the plants. */
const GARDENS: Record<string, { ground: string; corner: number; metres: number; plants?: string }> = {
  landscape_fresh_lawn: { ground: "landscape_fresh_lawn", corner: 0.7, metres: 2.5 },
  landscape_wild_meadow: { ground: "landscape_fresh_lawn", corner: 0.7, metres: 5, plants: "farmhouse" },
  landscape_gravel_garden: { ground: "landscape_gravel_garden", corner: 0.33, metres: 1.2, plants: "modern" },
  landscape_stone_terrace: {
    ground: "materials/material_limestone",
    corner: 1,
    metres: 1.8,
    plants: "craftsman",
  },
  landscape_evergreen_border: {
    ground: "landscape_fresh_lawn",
    corner: 0.7,
    metres: 2.5,
    plants: "colonial",
  },
};

const newGarden: Apply = async (photo, found, wish) => {
  const { ground, corner, metres, plants } = GARDENS[styleOf(wish).id]!;
  const lawns = found.filter((number) => photo.layout.regions[number]!.kind === "lawn");
  const paths = found.filter((number) => !lawns.includes(number));
  const [first, second] = wish.subOptionId === "paths" ? [paths, lawns] : [lawns, paths];
  const area = areaOf(photo, numbered(...(first.length ? first : second)));
  if (wish.subOptionId !== "planting") {
    await resurface(photo, area, "ground", {
      picture: await cornerOf(await sampleOf(ground), corner),
      metres,
    });
  }
  if (plants && wish.subOptionId !== "lawn") await plantBeds(photo, area, plants);
};

/** Walls take the tone's first colour, the second largest its second, the trim its lightest, doors its darkest. */
const newHouseColours: Apply = (photo, found, { tone }) => {
  const byLight = tone.toSorted((one, other) => lightnessOf(one) - lightnessOf(other));
  const accent = photo.layout.example ? found.slice(1, 2) : [];
  const coats: [Area, Rgb][] = [
    [areaOf(photo, numbered(...found.filter((number) => !accent.includes(number)))), tone[0]!],
    [areaOf(photo, numbered(...accent)), tone[1] ?? tone[0]!],
    [areaOf(photo, ofKind("trim")), byLight.at(-1)!],
    [areaOf(photo, ofKind("door")), byLight[0]!],
  ];
  for (const [area, colour] of coats) repaint(photo.raster, area, colour);
};

const newCabinetColours: Apply = (photo, found, { tone }) =>
  repaintRegions(
    photo,
    found.map((number, turn) => ({ number, colour: tone[turn % Math.min(2, tone.length)]! })),
  );

const TOOLS: Record<RestylingTool, [SceneEntry["side"], RegionKind[], Apply]> = {
  flooring: ["interior", ["floor"], newSurface],
  paintWalls: ["interior", ["wall", "siding"], newSurface],
  paintCabinets: ["interior", ["cabinet"], newCabinetColours],
  roof: ["exterior", ["roof"], newSurface],
  replaceSky: ["exterior", ["sky"], newSky],
  landscaping: ["exterior", ["lawn", "paving"], newGarden],
  paintExterior: ["exterior", ["siding"], newHouseColours],
};

export const isRestylingTool = (toolId: string): toolId is RestylingTool => Object.hasOwn(TOOLS, toolId);

/** As JPEG; nothing when the picture does not show what the tool changes. */
export async function restyle(picture: StoredPicture, wish: Restyle): Promise<Buffer | undefined> {
  const [side, kinds, apply] = TOOLS[wish.toolId];
  const photo = await openPhoto(picture, side);
  const found = visible(photo, ofKind(...kinds), 0.0002);
  const area = areaOf(photo, numbered(...found));
  const kept = wish.mask && (await areaOfMask(wish.mask, photo.raster));
  if (extent(area) - (kept ? extent(both(area, kept)) : 0) < area.length * 0.002) return undefined;
  const before = copyOf(photo.raster);
  await apply(photo, found, wish);
  if (kept) layOver(photo.raster, kept, before);
  return closePhoto(photo);
}
