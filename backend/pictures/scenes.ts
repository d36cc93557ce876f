// The example rooms: a picture as it was and, for each style, the same room restyled. Every picture has an id in
// the store, "scene_<room>" and "scene_<room>_<style id>".
import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { exteriorStyles, interiorStyles, type StyleEntry } from "../catalogue/styles";
import { gradePicture } from "./grade";
import { offerPicture } from "./pictureStore";
import { drawPlaceholder } from "./placeholderRoom";

export type Scene = {
  id: string;
  name: string;
  side: "interior" | "exterior";
  spaceId: string;
  folder: string;
};

const library = join(__dirname, "library");

const rooms: [folder: string, side: Scene["side"], name: string, spaceId: string][] = [
  ["living-room", "interior", "Living Room", "room_living_room"],
  ["bedroom", "interior", "Bedroom", "room_bedroom"],
  ["kitchen", "interior", "Kitchen", "room_kitchen"],
  ["bathroom", "interior", "Bathroom", "room_bathroom"],
  ["house", "exterior", "House Front", "exterior_house_front"],
];

export const scenes: Scene[] = rooms.map(([folder, side, name, spaceId]) => ({
  id: `scene_${folder.replace("-", "_")}`,
  name,
  side,
  spaceId,
  folder,
}));

export const stylesOf = (scene: Pick<Scene, "side">): StyleEntry[] =>
  scene.side === "interior" ? interiorStyles : exteriorStyles;

export const renderId = (scene: Scene, styleId: string) => `${scene.id}_${styleId}`;

const fileOf = (scene: Scene, look: string) =>
  ["jpg", "png", "webp"].map((type) => join(library, scene.folder, `${look}.${type}`)).find(existsSync);

const pictureOf = (scene: Scene, look: string) => {
  const file = fileOf(scene, look);
  return file ? readFile(file) : undefined;
};

/** A room that shows the style at its best; neighbours in a list get different ones. */
export function showcaseOf(style: StyleEntry, position: number): Scene {
  const fitting = scenes.filter((scene) => scene.side === style.side);
  const rendered = fitting.filter((scene) => fileOf(scene, style.look));
  const offered = rendered.length ? rendered : fitting;
  return offered[position % offered.length]!;
}

async function restyled(scene: Scene, { look, exact, grade }: StyleEntry): Promise<Buffer> {
  const render = await pictureOf(scene, look);
  if (render) return exact ? render : gradePicture(render, grade);
  return gradePicture(
    (await pictureOf(scene, "original")) ?? (await drawPlaceholder(scene.side)),
    grade,
    1.3,
  );
}

for (const scene of scenes) {
  offerPicture(scene.id, async () => (await pictureOf(scene, "original")) ?? drawPlaceholder(scene.side));
  for (const style of stylesOf(scene)) {
    offerPicture(renderId(scene, style.id), () => restyled(scene, style));
  }
}
