// Paints the regions under a finger's taps.
import type { StoredPicture } from "../pictureStore";
import { areaOfMask, both, either, mapped, without } from "../pixels/area";
import type { Rgb } from "../pixels/colour";
import { clamp } from "../pixels/raster";
import { guessLayout } from "../regions/guess";
import { areaOf, numberAt, numbered, type Photo } from "../regions/layout";
import { closePhoto, openPhoto } from "../regions/photo";
import { repaint } from "./repaint";

/** From this size on, paint runs to the edges of a region. */
const WHOLE_REGION = 50;

/** Taps are in fractions of the picture. `erased` is a mask, white where no paint may stay. */
type Fill = { taps: { x: number; y: number }[]; colour: Rgb; size: number; erased?: Buffer };

export async function fillAtTaps(
  picture: StoredPicture,
  { taps, colour, size, erased }: Fill,
): Promise<Buffer> {
  const photo = await openPhoto(picture, "exterior");
  const { raster, layout } = photo;
  const under = ({ layout }: Photo, among: Fill["taps"]) => [
    ...new Set(among.map(({ x, y }) => numberAt(layout, x, y))),
  ];
  // What a map lumps together as "other" is told apart by its colours.
  const unmapped = taps.filter(
    ({ x, y }) => layout.example && layout.regions[numberAt(layout, x, y)]!.kind === "other",
  );
  const areas = under(
    photo,
    taps.filter((tap) => !unmapped.includes(tap)),
  ).map((number) => areaOf(photo, numbered(number)));
  if (unmapped.length) {
    const guessed = { raster, layout: await guessLayout(picture, "exterior") };
    areas.push(
      both(
        areaOf(guessed, numbered(...under(guessed, unmapped))),
        areaOf(photo, numbered(...under(photo, unmapped))),
      ),
    );
  }

  let allowed: Float32Array = new Float32Array(raster.width * raster.height).fill(
    size < WHOLE_REGION ? 0 : 1,
  );
  const radius = (0.03 + (size / WHOLE_REGION) * 0.4) * raster.width;
  for (const { x, y } of size < WHOLE_REGION ? taps : []) {
    const way = (at: number) =>
      Math.hypot((at % raster.width) - x * raster.width, at / raster.width - y * raster.height);
    allowed = either(
      allowed,
      mapped(allowed, (_, at) => clamp((radius - way(at)) / 4, 0, 1)),
    );
  }
  if (erased) allowed = without(allowed, await areaOfMask(erased, raster));
  for (const area of areas) repaint(raster, both(area, allowed), colour);
  return closePhoto(photo);
}
