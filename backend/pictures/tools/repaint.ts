// Gives regions another colour and keeps their light and shadow.
import { blurred, both, mapped, medianIn, paintOver, type Area } from "../pixels/area";
import { lightnessOf, type Rgb } from "../pixels/colour";
import { clamp, lightOf, type Raster } from "../pixels/raster";
import { areaOf, numbered, type Photo } from "../regions/layout";

/**
 * A channel of a colour where a surface gets `shade` times its usual light. Sunlight pales a colour, and a light
 * one has little room to grow lighter.
 */
export function lit(value: number, shade: number) {
  if (shade <= 1) return value * shade;
  return value + (255 - value) * (1 - Math.exp(((1 - shade) * (value + 70)) / (300 - value)));
}

/** For each pixel its light against what is usual in the area. A dark surface shows the same light more steeply. */
export function shadeOf(light: Float32Array, area: Area): Float32Array {
  const usual = Math.max(12, medianIn(light, area));
  const steepness = clamp(usual / 170, 0.5, 1.1);
  const shades = Float32Array.from(
    { length: 1024 },
    (_, step) => ((step / 4 + 4) / (usual + 4)) ** steepness,
  );
  return mapped(light, (value) => shades[Math.round(value * 4)]!);
}

/** A little wider, so that no rim of the old colour stays. */
export function withRim(area: Area, raster: Raster): Area {
  const spread = blurred(area, raster, 1);
  return mapped(area, (share, at) => Math.min(1, Math.max(share * 1.5, spread[at]! * 1.1)));
}

export function repaint(raster: Raster, area: Area, colour: Rgb) {
  const shade = shadeOf(lightOf(raster), area);
  // Even white paint is not as white as a window.
  const dimming = Math.min(1, 232 / lightnessOf(colour));
  paintOver(raster, withRim(area, raster), (at, channel) => lit(colour[channel]! * dimming, shade[at]!));
}

type Coat = { number: number; colour: Rgb };

/** Each region by itself, so that a dark wall and a light one come out alike. */
export function repaintRegions(photo: Photo, coats: Coat[], within?: Area) {
  const areas = coats.map(({ number }) => areaOf(photo, numbered(number)));
  coats.forEach(({ colour }, turn) =>
    repaint(photo.raster, within ? both(areas[turn]!, within) : areas[turn]!, colour),
  );
}
