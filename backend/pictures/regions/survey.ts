// The maps of the example rooms under `library/regions`, which `art/scenes/survey.sh` makes.
import { existsSync, readFileSync } from "node:fs";
import sharp from "sharp";
import { libraryPath } from "../libraryFiles";
import { cut, decode, inPixels, type Box, type Raster, type Size } from "../pixels/raster";
import { SCENE_SIZE, sceneLibrary } from "../sceneLibrary";
import type { Layout, Look, Photo, Placement, RegionKind } from "./layout";

/** It looks level. `turn` is in radians; `lens` and `rise` (of the picture's middle) are in widths of the picture. */
export type Camera = { place: [number, number, number]; turn: number; lens: number; rise: number };

/** Each look's regions in the order of their numbers, as "kind:name kind:name …". */
type Survey = { camera: Camera; looks: Record<string, string> };

const surveys = new Map<string, Survey>();

function surveyOf(folder: string): Survey {
  if (!surveys.has(folder)) {
    surveys.set(folder, JSON.parse(readFileSync(libraryPath(`regions/${folder}/regions.json`), "utf8")));
  }
  return surveys.get(folder)!;
}

export const WHOLE: Box = { left: 0, top: 0, width: 1, height: 1 };
/** Width over height of every look. */
export const LOOK_SHAPE = SCENE_SIZE.width / SCENE_SIZE.height;

export const cameraOf = ({ folder }: Look) => surveyOf(folder).camera;
export const fileOfLook = ({ folder, name }: Look) => libraryPath(`${folder}/${name}.jpg`);

export const surveyedLooks = (): Look[] =>
  sceneLibrary.flatMap(({ folder }) => Object.keys(surveyOf(folder).looks).map((name) => ({ folder, name })));

export async function surveyedLayout(example: Placement, file = example.look.name): Promise<Layout> {
  const { folder, name } = example.look;
  const map = sharp(libraryPath(`regions/${folder}/${file}.webp`));
  const box = inPixels(example.crop, await map.metadata());
  const [left, top] = [Math.round(box.left), Math.round(box.top)];
  const size = {
    width: Math.round(box.left + box.width) - left,
    height: Math.round(box.top + box.height) - top,
  };
  const numbers = await map
    .extract({ left, top, ...size })
    .extractChannel(0)
    .raw()
    .toBuffer();
  const regions = surveyOf(folder)
    .looks[name]!.split(" ")
    .map((entry) => {
      const [kind, name] = entry.split(":") as [RegionKind, string];
      return { kind, name };
    });
  return { ...size, numbers, regions, example };
}

async function partOf(file: string, crop: Box, size?: Size): Promise<Raster> {
  const whole = await decode(file);
  return size ? cut(whole, inPixels(crop, whole), size) : whole;
}

export const surveyedPhoto = async (look: Look, crop = WHOLE, size?: Size): Promise<Photo> => ({
  raster: await partOf(fileOfLook(look), crop, size),
  layout: await surveyedLayout({ look, crop }),
});

function uncoveredFile({ folder, name }: Look, state: "bare" | "behind") {
  const file = libraryPath(`regions/${folder}/${state}.jpg`);
  return name === "original" && existsSync(file) ? file : undefined;
}

/** The room without its furniture. Only some rooms have been rendered so, and only as they were at first. */
export async function bareRoom({ look, crop }: Placement, size: Size): Promise<Raster | undefined> {
  const file = uncoveredFile(look, "bare");
  return file ? partOf(file, crop, size) : undefined;
}

/** The same without only those pieces that hide others. Its regions have the look's numbers. */
export async function roomBehind(example: Placement, size: Size): Promise<Photo | undefined> {
  const file = uncoveredFile(example.look, "behind");
  if (!file) return undefined;
  return { raster: await partOf(file, example.crop, size), layout: await surveyedLayout(example, "behind") };
}
