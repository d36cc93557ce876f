// The example rooms in the picture store: "scene_<room>" as it was, "scene_<room>_<style id>" the same room restyled.
import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { stylesOfSide, type StyleEntry } from "../catalogue/styles";
import { gradePicture } from "./grade";
import { offerPicture } from "./pictureStore";
import { drawPlaceholder } from "./placeholderRoom";
import { sceneLibrary, type SceneEntry } from "./sceneLibrary";

export type Scene = SceneEntry & { id: string };

export const scenes: Scene[] = sceneLibrary.map((entry) => ({
  ...entry,
  id: `scene_${entry.folder.replaceAll("-", "_")}`,
}));

const fileOf = ({ folder }: Scene, look: string) => join(__dirname, "library", folder, `${look}.jpg`);
const hasLook = (scene: Scene, look: string) => existsSync(fileOf(scene, look));
const isExact = (scene: Scene, { exact, look }: StyleEntry) => exact && hasLook(scene, look);

/** Every style that fits the room; those in which it was really made over come first. */
export function stylesOf(scene: Scene): StyleEntry[] {
  const styles = stylesOfSide(scene.side);
  return [true, false].flatMap((exact) => styles.filter((style) => isExact(scene, style) === exact));
}

export const renderId = (scene: Scene, styleId: string) => `${scene.id}_${styleId}`;

/** A room that shows the style at its best; neighbours in a list get different ones. */
export function showcaseOf(style: StyleEntry, position: number): Scene {
  const fitting = scenes.filter((scene) => scene.side === style.side);
  const rendered = fitting.filter((scene) => hasLook(scene, style.look));
  const offered = rendered.length ? rendered : fitting;
  return offered[position % offered.length]!;
}

const before = (scene: Scene) =>
  hasLook(scene, scene.before) ? readFile(fileOf(scene, scene.before)) : drawPlaceholder(scene.side);

/** A style without a picture of its own is a grade of the look that comes nearest to it. */
async function restyled(scene: Scene, style: StyleEntry): Promise<Buffer> {
  const look = [style.look, ...style.nearLooks].find((one) => hasLook(scene, one));
  if (!look) return gradePicture(await before(scene), style.grade, 1.3);
  const render = await readFile(fileOf(scene, look));
  return isExact(scene, style) ? render : gradePicture(render, style.grade);
}

for (const scene of scenes) {
  offerPicture(scene.id, () => before(scene));
  for (const style of stylesOf(scene)) {
    offerPicture(renderId(scene, style.id), () => restyled(scene, style));
  }
}
