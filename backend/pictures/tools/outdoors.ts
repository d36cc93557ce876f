// A new sky over a picture, and a new garden in it.
import {
  blurred,
  both,
  boundsOf,
  layOver,
  mapped,
  medianIn,
  paintOver,
  without,
  type Area,
} from "../pixels/area";
import { lightnessOf, type Rgb } from "../pixels/colour";
import { clamp, cut, decode, inPixels, stretched, type Box } from "../pixels/raster";
import { areaOf, type Photo } from "../regions/layout";
import { surveyedPhoto, WHOLE } from "../regions/survey";

/** A sky by day is about this light. */
const DAYLIGHT = 170;

/** Everything under the sky takes some of its colour, and grows darker with it. */
export async function replaceSky({ raster }: Photo, area: Area, picture: Buffer) {
  const { top, height } = boundsOf(area, raster)!;
  const sample = await decode(picture);
  // The sample's lower edge lies where the sky ends.
  const sky = cut(
    sample,
    { left: 0, top: 0, width: sample.width, height: (sample.height * raster.height) / (top + height) },
    raster,
  );
  const light = [0, 1, 2].map((channel) => medianIn(sky.data, area, 3, channel)) as Rgb;
  const dimming = clamp(lightnessOf(light) / DAYLIGHT, 0.1, 1) ** 0.42;
  const gains = light.map((value) => dimming * ((value + 20) / (lightnessOf(light) + 20)) ** 0.4);
  const everywhere = mapped(area, () => 1);
  paintOver(raster, everywhere, (at, channel) => raster.data[at * 3 + channel]! * gains[channel]!);
  // Between leaves the old sky shines through more than the outline says.
  layOver(
    raster,
    mapped(blurred(area, raster, 1), (share, at) => Math.min(1, Math.max(area[at]! * 2, share * 1.4))),
    sky,
  );
}

/** Where the lawn of the example house begins, as a fraction of the picture's height. */
const HOUSE_LAWN = 0.77;

/** Sets the plants of one of the example house's looks along the far edge of the ground. */
export async function plantBeds(photo: Photo, ground: Area, look: string) {
  const { raster, layout } = photo;
  const isHouse = layout.example?.look.folder === "facade";
  const source = await surveyedPhoto({ folder: "facade", name: look });
  const far = boundsOf(ground, raster)!.top / raster.height;
  const height = raster.height / raster.width / (source.raster.height / source.raster.width);
  const view: Box = isHouse
    ? layout.example!.crop
    : { ...WHOLE, top: HOUSE_LAWN - (far + 0.05) * height, height };
  const box = inPixels(view, source.raster);
  const plants = stretched(
    areaOf(source, ({ name }) => name === "plant"),
    source.raster,
    box,
    raster,
  );
  // Below the source's own lower edge there is nothing to take.
  const known = mapped(plants, (_, at) =>
    clamp((1 - view.top - (at / plants.length) * view.height) * 60, 0, 1),
  );
  const furniture = areaOf(photo, ({ kind, name }) => kind === "object" && !["plant", ""].includes(name));
  layOver(
    raster,
    without(isHouse ? plants : both(plants, known), furniture),
    cut(source.raster, box, raster),
  );
}
