// The example rooms: a picture as it was and, for each style, the same room restyled. Every pair has an id in the
// picture store, "scene_<name>" and "scene_<name>_<style id>"; a style without a render of its own is a grade.
import { exteriorStyles, interiorStyles, type StyleEntry } from "../catalogue/styles";
import { gradePicture } from "./grade";
import { findPicture, offerPicture } from "./pictureStore";
import { drawPlaceholder } from "./placeholderRoom";

export type Scene = { id: string; name: string; side: "interior" | "exterior"; spaceId: string };

export const scenes: Scene[] = [
  { id: "scene_living_room", name: "Living room", side: "interior", spaceId: "room_living_room" },
  { id: "scene_bedroom", name: "Bedroom", side: "interior", spaceId: "room_bedroom" },
  { id: "scene_kitchen", name: "Kitchen", side: "interior", spaceId: "room_kitchen" },
  { id: "scene_bathroom", name: "Bathroom", side: "interior", spaceId: "room_bathroom" },
  { id: "scene_house", name: "House", side: "exterior", spaceId: "exterior_house_front" },
];

export const stylesOf = (scene: Pick<Scene, "side">): StyleEntry[] =>
  scene.side === "interior" ? interiorStyles : exteriorStyles;

export const renderId = (scene: Scene, styleId: string) => `${scene.id}_${styleId}`;

for (const scene of scenes) {
  offerPicture(scene.id, () => drawPlaceholder(scene.side));
  for (const style of stylesOf(scene)) {
    offerPicture(renderId(scene, style.id), async () => {
      const original = await findPicture(scene.id);
      return gradePicture(original!.data, style.grade, 1.3);
    });
  }
}
