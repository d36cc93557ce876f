// The pictures that the app's tools and modes are offered with, under the ids that the app knows them by.
import sharp from "sharp";
import { libraryPath, offerFile } from "./libraryFiles";
import { offerPicture } from "./pictureStore";

/**
 * Several ids may share one look. The ending of an id says nothing about the file behind it: a
 * ".png" id is offered a ".jpg" too.
 */
const shown: Record<string, string> = {
  "vizolive.png": "living-room/japandi",
  "spotv2.jpg": "living-room/mid-century",
  "paintInteriorv2.jpg": "bedroom/scandinavian",
  "houseColorv2.jpg": "facade/mediterranean",
  "colorFinderv2.jpg": "living-room/bohemian",
  "walldecorv2.jpg": "bedroom/art-deco",
  "createv2.jpg": "bedroom/bohemian",
  "upscalev2.jpg": "living-room/art-deco",
  "kitchenCabinetsv2.jpg": "kitchen/art-deco",
  "landscapingv2.jpg": "garden/mediterranean",
  "cleanupv2.jpg": "bathroom/scandinavian",
  "flooringv2.jpg": "dining-room/empty",
  "floorPlanv2.jpg": "floor-plan/flat",
  "skyPalettev2.jpg": "facade/sunset",
  "renovate.png": "living-room/modern",
  "staging.png": "dining-room/bohemian",
  "grid_interior_design.png": "living-room/japandi",
  "grid_exterior_design.png": "facade/modern",
  "grid_replace_feature.png": "living-room/new-sofa",
  "grid_garden_design.png": "garden/mediterranean",
  "cleanUpHome.jpg": "bedroom/scandinavian",
  "houseColorHome.jpg": "facade/craftsman",
};

/** Shown whole, on square tiles. */
const squares: Record<string, string> = {
  "renovate_new.jpeg": "living-room/modern",
  "staging_new.jpeg": "dining-room/bohemian",
};

// Both loops run when the module is imported, and nothing is exported, so an import for its effect
// alone is what registers the ids.
for (const [id, look] of Object.entries(shown)) offerFile(id, `${look}.jpg`);
for (const [id, look] of Object.entries(squares)) {
  // With sharp's default fit, the resize fills the square and cuts off what juts out, without
  // distorting. The work sits in a function, so registering an id reads no picture by itself.
  offerPicture(id, () =>
    sharp(libraryPath(`${look}.jpg`))
      .resize(768, 768)
      .toBuffer(),
  );
}
