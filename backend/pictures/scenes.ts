// The example rooms in the picture store: "scene_<room>_original" as it was, "scene_<room>_<style id>" restyled.
import { readdirSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { stylesOfSide, type StyleEntry } from "../catalogue/styles";
import { gradePicture } from "./grade";
import { libraryPath } from "./libraryFiles";
import { offerPicture } from "./pictureStore";
import { sceneLibrary, type SceneEntry } from "./sceneLibrary";

export type Scene = SceneEntry & { id: string };

const pictureId = ({ folder }: SceneEntry, look: string) => `scene_${folder.replaceAll("-", "_")}_${look}`;

export const scenes: Scene[] = sceneLibrary.map((entry) => ({ ...entry, id: pictureId(entry, "original") }));

const fileOf = ({ folder }: Scene, look: string) => libraryPath(`${folder}/${look}.jpg`);
const files = new Map(scenes.map(({ folder }) => [folder, readdirSync(libraryPath(folder))]));
const hasLook = ({ folder }: Scene, look: string) => files.get(folder)!.includes(`${look}.jpg`);
const isExact = (scene: Scene, { exact, look }: StyleEntry) => exact && hasLook(scene, look);

/** The styles in which the room was really made over. */
export const renderedStylesOf = (scene: Scene) =>
  stylesOfSide(scene.side).filter((style) => isExact(scene, style));

/** Every style that fits the room, the rendered ones first. */
export const stylesOf = (scene: Scene) => [
  ...new Set([...renderedStylesOf(scene), ...stylesOfSide(scene.side)]),
];

/** No picture's id may contain another's, as that of "Modern Farmhouse" would that of "Modern". */
export const renderId = (scene: Scene, styleId: string) =>
  pictureId(scene, styleId.replace("modern_farmhouse", "farmhouse"));

/** Neighbours in the catalogue get different rooms. A house shows its style by its front, not by its garden. */
export function showcaseOf(style: StyleEntry): Scene {
  const showrooms = scenes.filter(({ side, folder }) => side === style.side && folder !== "garden");
  const rendered = showrooms.filter((scene) => hasLook(scene, style.look));
  // A style that borrows its look shows another room than the look's own style does.
  const owner = stylesOfSide(style.side).findIndex(({ look }) => look === style.look);
  const turn = stylesOfSide(style.side)
    .filter(({ look }) => look === style.look)
    .indexOf(style);
  return rendered[(owner + turn) % rendered.length]!;
}

/** A style without a picture of its own is a grade of the look that comes nearest to it. */
async function restyled(scene: Scene, style: StyleEntry): Promise<Buffer> {
  const look = hasLook(scene, style.look) ? style.look : style.nearLook;
  const render = await readFile(fileOf(scene, look));
  return isExact(scene, style) ? render : gradePicture(render, style.grade);
}

for (const scene of scenes) {
  offerPicture(scene.id, () => readFile(fileOf(scene, scene.before)));
  for (const style of stylesOf(scene)) {
    offerPicture(renderId(scene, style.id), () => restyled(scene, style));
  }
}
