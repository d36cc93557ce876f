// Parts of a picture: for each pixel, how much of it belongs, from 0 to 1.
import sharp from "sharp";
import { clamp, type Box, type Raster, type Size } from "./raster";

export type Area = Float32Array;

export function mapped(values: Float32Array, change: (value: number, at: number) => number): Float32Array {
  const result = new Float32Array(values.length);
  for (let at = 0; at < values.length; at++) result[at] = change(values[at]!, at);
  return result;
}

export const both = (one: Area, other: Area) => mapped(one, (value, at) => value * other[at]!);
export const either = (one: Area, other: Area) => mapped(one, (value, at) => Math.max(value, other[at]!));
export const without = (one: Area, other: Area) => mapped(one, (value, at) => value * (1 - other[at]!));
export const extent = (area: Area) => area.reduce((sum, value) => sum + value, 0);

/** What is white in a mask, which may cover the whole box that the picture was fitted into. */
export async function areaOfMask(mask: Buffer, { width, height }: Size): Promise<Area> {
  const greys = await sharp(mask)
    .flatten({ background: "#000000" })
    .resize(width, height, { fit: "cover" })
    .greyscale()
    .raw()
    .toBuffer();
  // Compression leaves specks in the black and the white.
  return mapped(new Float32Array(greys), (grey) => clamp((grey - 48) / 160, 0, 1));
}

/** Averages along the rows and writes them as columns, so that a second call does the other direction. */
function averagedAndTurned(values: Float32Array, width: number, height: number, radius: number) {
  const result = new Float32Array(values.length);
  for (let y = 0; y < height; y++) {
    const row = y * width;
    let sum = 0;
    for (let x = -radius; x <= radius; x++) sum += values[row + clamp(x, 0, width - 1)]!;
    for (let x = 0; x < width; x++) {
      result[x * height + y] = sum / (2 * radius + 1);
      sum += values[row + Math.min(x + radius + 1, width - 1)]! - values[row + Math.max(x - radius, 0)]!;
    }
  }
  return result;
}

export function blurred(values: Float32Array, { width, height }: Size, radius: number): Float32Array {
  const reach = Math.max(1, Math.round(radius));
  return averagedAndTurned(averagedAndTurned(values, width, height, reach), height, width, reach);
}

/** Blurred without taking in anything from outside the area. */
export function blurredWithin(values: Float32Array, area: Area, size: Size, radius: number) {
  const twice = (what: Float32Array) => blurred(blurred(what, size, radius), size, radius);
  const weights = twice(area);
  return mapped(twice(both(values, area)), (sum, at) =>
    weights[at]! > 1e-4 ? sum / weights[at]! : values[at]!,
  );
}

export const grown = (area: Area, size: Size, radius: number) =>
  mapped(blurred(area, size, radius), (share) => (share > 0.02 ? 1 : 0));

/** A rough area, with its outline drawn to the edges of the picture whose light is given (a guided filter). */
export function snapped(area: Area, light: Float32Array, size: Size, radius: number): Area {
  const mean = (values: Float32Array) => blurred(values, size, radius);
  const [lights, areas] = [mean(light), mean(area)];
  const [squares, products] = [mean(both(light, light)), mean(both(light, area))];
  const slopes = mapped(lights, (l, at) => (products[at]! - l * areas[at]!) / (squares[at]! - l * l + 40));
  const offsets = mean(mapped(areas, (value, at) => value - slopes[at]! * lights[at]!));
  return mapped(mean(slopes), (slope, at) => clamp((slope * light[at]! + offsets[at]! - 0.25) * 2.5, 0, 1));
}

export function boundsOf(area: Area, { width, height }: Size): Box | undefined {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let at = 0; at < area.length; at++) {
    if (area[at]! < 0.5) continue;
    left = Math.min(left, at % width);
    right = Math.max(right, at % width);
    bottom = Math.floor(at / width);
    top = Math.min(top, bottom);
  }
  return right < 0 ? undefined : { left, top, width: right - left + 1, height: bottom - top + 1 };
}

/** The value in the middle, by how often each one was counted. */
export function medianOf(counts: Float32Array): number {
  let left = counts.reduce((sum, count) => sum + count) / 2;
  return counts.findIndex((count) => (left -= count) <= 0);
}

/** The value, 0 to 255, in the middle of those that the area holds. */
export function medianIn(values: ArrayLike<number>, area: Area, step = 1, offset = 0): number {
  const counts = new Float32Array(256);
  for (let at = 0; at < area.length; at++) counts[Math.round(values[at * step + offset]!)]! += area[at]!;
  return medianOf(counts);
}

/** The pixel that lies deepest inside the area, as fractions of the picture. Its mean place may lie outside. */
export function heartOf(area: Area, { width, height }: Size): { x: number; y: number } {
  const depth = mapped(area, (value, at) => {
    const [x, y] = [at % width, Math.floor(at / width)];
    return value < 0.5 ? 0 : Math.min(x + 1, y + 1, width - x, height - y);
  });
  const lower = (at: number, step: number) => {
    depth[at] = Math.min(depth[at]!, (depth[at + step] ?? 0) + 1, (depth[at + step * width] ?? 0) + 1);
  };
  for (let at = 0; at < depth.length; at++) lower(at, -1);
  for (let at = depth.length - 1; at >= 0; at--) lower(at, 1);
  // Of a ridge of equally deep pixels, its middle.
  const deepest = depth.reduce((most, value) => Math.max(most, value));
  const ridge = [...depth.keys()].filter((at) => depth[at] === deepest);
  const heart = ridge[Math.floor(ridge.length / 2)]!;
  return { x: ((heart % width) + 0.5) / width, y: (Math.floor(heart / width) + 0.5) / height };
}

/** Changes the raster within the area. `value` gives a channel of a pixel as it should become. */
export function paintOver({ data }: Raster, area: Area, value: (at: number, channel: number) => number) {
  for (let at = 0; at < area.length; at++) {
    const share = area[at]!;
    if (share < 0.004) continue;
    for (let channel = 0; channel < 3; channel++) {
      data[at * 3 + channel]! += (Math.min(255, value(at, channel)) - data[at * 3 + channel]!) * share;
    }
  }
}

export const layOver = (raster: Raster, area: Area, other: Raster) =>
  paintOver(raster, area, (at, channel) => other.data[at * 3 + channel]!);
