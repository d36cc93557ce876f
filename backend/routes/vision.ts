// The vision service: paint under a finger's taps, and the colours of a picture.
import { Hono } from "hono";
import type { PaintResult } from "@/core/api/paintApi";
import type { DominantColor } from "@/core/api/panelToolsApi";
import { readForm, refuse, signedIn, type BackendEnv } from "../http";
import type { Rgb } from "../pictures/pixels/colour";
import { clamp } from "../pictures/pixels/raster";
import { dominantColours } from "../pictures/tools/dominantColours";
import { fillAtTaps } from "../pictures/tools/fill";
import { isNumbers, jsonField, optionalPicture, requirePicture } from "./toolInput";

/**
 * Answers two picture questions from form uploads: what a wall looks like repainted at the tapped
 * points, and which colours dominate. Both handlers require a sign-in, read the form and load
 * "image_url" before passing the picture to a pixel tool. Painting first turns screen positions
 * into fractions of the picture, because the tool works without knowing the screen.
 */
export const visionRoutes = new Hono<BackendEnv>();

/** "display_width" is the window's, and a phone shows an upright picture narrower than that. */
const shownShare = (shape: number) => (shape >= 1 ? 1 : shape >= 0.8 ? 1 / 1.2 : 1 / 1.5);

visionRoutes.post("/paint", async (c) => {
  signedIn(c);
  const form = await readForm(c);
  const [points, color] = [jsonField(form, "points"), jsonField(form, "color")];
  if (!Array.isArray(points) || !points.every((point) => isNumbers(point, 2)) || !isNumbers(color, 3)) {
    return refuse(400, "Paint needs points and a colour");
  }
  const picture = await requirePicture(form, "image_url");
  // Missing, zero or unreadable sizes become 50.
  const area_size = Number(form.get("area_size")) || 50;
  const shape = picture.width / picture.height;
  // A 600 by 900 picture with display_width 390 is shown 260 wide, so a tap at (130, 195) becomes
  // (0.5, 0.5). Without a width, taps count as picture pixels.
  const shown = Number(form.get("display_width")) * shownShare(shape) || picture.width;
  const taps = points.map(([x, y]) => ({ x: clamp(x! / shown, 0, 1), y: clamp((y! * shape) / shown, 0, 1) }));
  const erased = (await optionalPicture(form, "erase_image"))?.data;
  const painted = await fillAtTaps(picture, { taps, colour: color as Rgb, size: area_size, erased });
  return c.json<PaintResult>({ points, area_size, base64: painted.toString("base64") });
});

visionRoutes.post("/find_colors", async (c) => {
  signedIn(c);
  const colours = await dominantColours(await requirePicture(await readForm(c), "image_url"));
  // The rank keeps ids distinct: the first colour, if [255, 0, 16], gets "color_1_ff0010".
  return c.json({
    dominant_colors: colours.map(({ colour, place }, rank): DominantColor => ({
      colorId: `color_${rank + 1}_${Buffer.from(colour).toString("hex")}`,
      color: colour,
      avgPosition: [place.x, place.y],
    })),
  });
});
