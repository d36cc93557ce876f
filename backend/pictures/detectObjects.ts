// The things in a picture that a render can be told to keep, and the mask that keeps them.
import sharp from "sharp";
import type { LabeledObject } from "@/core/api/projectTypes";
import type { StoredPicture } from "./pictureStore";
import { areaOf, visible, type Region } from "./regions/layout";
import { openPhoto } from "./regions/photo";
import type { Scene } from "./scenes";

/** By "kind:name", else by kind. An object that has a name goes by that. */
const labels: Record<string, string> = {
  "other:beyond": "window",
  cabinet: "cabinets",
  object: "furniture",
  siding: "façade",
  trim: "windows",
  paving: "path",
  soil: "flower beds",
  other: "",
};

const labelOf = ({ kind, name }: Region) =>
  (kind === "object" && name) || (labels[`${kind}:${name}`] ?? labels[kind] ?? kind);

/** The largest first. */
export async function detectObjects(picture: StoredPicture, side: Scene["side"]): Promise<LabeledObject[]> {
  const photo = await openPhoto(picture, side);
  const found = visible(photo, (region) => labelOf(region) !== "");
  return [...new Set(found.map((number) => labelOf(photo.layout.regions[number]!)))].map((label) => ({
    originalObject: label,
    name: label[0]!.toUpperCase() + label.slice(1),
  }));
}

/** Black over these objects, white where a render may change the picture. */
export async function maskAround(picture: StoredPicture, side: Scene["side"], kept: string[]) {
  const photo = await openPhoto(picture, side);
  const { width, height } = photo.raster;
  const objects = areaOf(photo, (region) => kept.includes(labelOf(region)));
  const open = Uint8ClampedArray.from(objects, (share) => 255 * (1 - share));
  return sharp(open, { raw: { width, height, channels: 1 } })
    .png()
    .toBuffer();
}
