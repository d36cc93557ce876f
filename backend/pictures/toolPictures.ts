// The pictures that the app's tools and modes are offered with: an example room, as the tool would leave it.
import sharp from "sharp";
import { findPicture, offerPicture } from "./pictureStore";

const shown: Record<string, string> = {
  "vizolive.png": "scene_living_room_style_japandi",
  "spotv2.jpg": "scene_living_room_style_mid_century",
  "paintInteriorv2.jpg": "scene_bedroom_style_coastal",
  "houseColorv2.jpg": "scene_facade_style_exterior_mediterranean",
  "colorFinderv2.jpg": "scene_living_room_style_bohemian",
  "walldecorv2.jpg": "scene_bedroom_style_art_deco",
  "createv2.jpg": "scene_bedroom_style_bohemian",
  "upscalev2.jpg": "scene_living_room_style_scandinavian",
  "kitchenCabinetsv2.jpg": "scene_kitchen_style_modern",
  "landscapingv2.jpg": "scene_garden_style_exterior_modern",
  "cleanupv2.jpg": "scene_bathroom_style_minimalist",
  "flooringv2.jpg": "scene_kitchen_style_rustic",
  "floorPlanv2.jpg": "scene_bathroom_style_scandinavian",
  "skyPalettev2.jpg": "scene_facade_style_exterior_modern",
  "renovate.png": "scene_living_room_style_modern",
  "staging.png": "scene_bedroom_style_scandinavian",
  "renovate_new.jpeg": "scene_living_room_style_modern",
  "staging_new.jpeg": "scene_bedroom_style_scandinavian",
};

/** Shown whole, on square tiles. */
const squares = ["renovate_new.jpeg", "staging_new.jpeg"];

for (const [id, room] of Object.entries(shown)) {
  offerPicture(id, async () => {
    const picture = await findPicture(room);
    if (!picture) throw new Error(`No picture "${room}" for "${id}"`);
    const side = Math.min(picture.width, picture.height);
    return squares.includes(id) ? sharp(picture.data).resize(side, side).toBuffer() : picture.data;
  });
}
