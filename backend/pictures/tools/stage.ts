// Furnishes a room. An example room gets its own furnished look; an empty one or a photo gets another room's furniture.
import type { StoredPicture } from "../pictureStore";
import { blurred, both, boundsOf, layOver, mapped, paintOver } from "../pixels/area";
import { cut, encode, inPixels, stretched } from "../pixels/raster";
import { areaOf, numbered, ofKind, visible, type Look, type Photo } from "../regions/layout";
import { closePhoto, openPhoto } from "../regions/photo";
import { LOOK_SHAPE, surveyedLooks, surveyedPhoto } from "../regions/survey";

/** The example room whose furniture each type of room gets. */
const FURNITURE: Record<string, string> = {
  living: "living-room",
  home_office: "living-room",
  bed: "bedroom",
  kids_room: "bedroom",
  kitchen: "dining-room",
  dining: "dining-room",
  bathroom: "bathroom",
  outdoor: "garden",
};

/** The looks that fit each style, the best first. */
const LOOKS: Record<string, string[]> = {
  modern: ["modern", "japandi"],
  scandinavian: ["scandinavian", "japandi"],
  industrial: ["industrial", "craftsman", "modern"],
  midcentury: ["mid-century", "bohemian", "craftsman"],
  luxury: ["art-deco", "colonial"],
  farmhouse: ["farmhouse", "craftsman"],
  coastal: ["coastal", "mediterranean", "scandinavian"],
  standard: ["japandi", "farmhouse"],
};

export const STAGING_ROOM_TYPES = Object.keys(FURNITURE);
export const STAGING_STYLES = Object.keys(LOOKS);

function lookOf(folder: string, style: string, variant: number): Look {
  const all = surveyedLooks().filter((look) => look.folder === folder);
  const fitting = LOOKS[style]!.flatMap((wanted) => all.filter(({ name }) => name === wanted));
  return fitting[variant % fitting.length]!;
}

const ground = ofKind("floor", "lawn", "paving");
/** What hangs could land on a window. */
const HANGING = ["curtains", "picture", "mirror", "shelf", "lamp", "towels"];

/** Where the ground ends at the back, as a fraction of the height. */
const farEdgeOf = (photo: Photo) =>
  (boundsOf(areaOf(photo, ground), photo.raster)?.top ?? photo.raster.height * 0.62) / photo.raster.height;

async function furnish(photo: Photo, look: Look) {
  const { raster } = photo;
  const source = await surveyedPhoto(look);
  // An upright picture shows the middle of the furniture rather than all of it tiny.
  const width = Math.min(1, raster.width / raster.height + 0.2);
  const height = (width * LOOK_SHAPE * raster.height) / raster.width;
  const top = farEdgeOf(source) - (farEdgeOf(photo) + 0.01) * height;
  const view = inPixels({ left: (1 - width) / 2, top, width, height }, source.raster);
  const isStanding = ({ kind, name }: { kind: string; name: string }) =>
    kind === "object" && !HANGING.includes(name);
  // A bathroom's small things stand on its washstand, which stays behind.
  const standing = visible(source, isStanding, look.folder === "bathroom" ? 0.006 : 0);
  // Its last row would run on below the source.
  const outline = areaOf(source, numbered(...standing)).fill(0, -source.raster.width);
  const furniture = mapped(stretched(outline, source.raster, view, raster), (share) => share * share);
  const reach = raster.width / 90;
  const shadow = blurred(blurred(furniture, raster, reach), raster, reach);
  paintOver(
    raster,
    mapped(both(shadow, areaOf(photo, ground)), (share) => share * 0.6),
    () => 0,
  );
  layOver(raster, furniture, cut(source.raster, view, raster));
}

export type Staging = {
  /** One of `STAGING_ROOM_TYPES`, and one of `STAGING_STYLES`. */
  roomType: string;
  style: string;
  /** How often this type and style were asked for before. */
  variant: number;
};

/** As JPEG. */
export async function stageRoom(
  picture: StoredPicture,
  { roomType, style, variant }: Staging,
): Promise<Buffer> {
  const photo = await openPhoto(picture, roomType === "outdoor" ? "exterior" : "interior");
  const { example } = photo.layout;
  const folder = FURNITURE[roomType]!;
  if (example && (example.look.name !== "empty" || example.look.folder === folder)) {
    return closePhoto(
      await surveyedPhoto(lookOf(example.look.folder, style, variant), example.crop, photo.raster),
    );
  }
  await furnish(photo, lookOf(folder, style, variant));
  return encode(photo.raster);
}
