// Pictures as plain numbers, for the tools that work pixel by pixel.
import sharp from "sharp";

export type Size = { width: number; height: number };
/** Red, green and blue of each pixel, row by row. */
export type Raster = Size & { data: Uint8ClampedArray };
export type Box = Size & { left: number; top: number };

/** Tools answer with at most this many pixels along an edge. */
const WORKING_EDGE = 1600;

export const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

export function sizeWithin({ width, height }: Size, edge: number): Size {
  const scale = Math.min(1, edge / Math.max(width, height));
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

/** From a picture's bytes or its file: stretched to the given size, or else at the working size. */
export async function decode(picture: Buffer | string, size?: Size): Promise<Raster> {
  const { width, height } = size ?? sizeWithin((await sharp(picture).metadata()).autoOrient, WORKING_EDGE);
  const data = await sharp(picture)
    .autoOrient()
    .flatten({ background: "#ffffff" })
    .toColourspace("srgb")
    .resize(width, height, { fit: "fill", fastShrinkOnLoad: false })
    .raw()
    .toBuffer();
  return { width, height, data: new Uint8ClampedArray(data) };
}

export const encode = ({ width, height, data }: Raster) =>
  sharp(data, { raw: { width, height, channels: 3 } })
    .jpeg({ quality: 92 })
    .toBuffer();

export const copyOf = ({ width, height, data }: Raster): Raster => ({ width, height, data: data.slice() });

/** A number for each pixel, row by row. */
export const numbersOver = ({ width, height }: Size, numberAt: (x: number, y: number) => number) =>
  new Uint8Array(width * height).map((_, at) => numberAt(at % width, Math.floor(at / width)));

/** How light each pixel is, 0 to 255. */
export function lightOf({ data }: Raster): Float32Array {
  const light = new Float32Array(data.length / 3);
  for (let at = 0; at < light.length; at++) {
    light[at] = 0.3 * data[at * 3]! + 0.59 * data[at * 3 + 1]! + 0.11 * data[at * 3 + 2]!;
  }
  return light;
}

/** The value at a place between pixels, whose middles lie at halves. Beyond an edge the edge goes on. */
export function sample(values: ArrayLike<number>, size: Size, x: number, y: number, step = 1, offset = 0) {
  const across = clamp(x - 0.5, 0, size.width - 1);
  const down = clamp(y - 0.5, 0, size.height - 1);
  const dx = across - Math.floor(across);
  const dy = down - Math.floor(down);
  const at = (Math.floor(down) * size.width + Math.floor(across)) * step + offset;
  const right = dx ? step : 0;
  const below = dy ? size.width * step : 0;
  const upper = values[at]! * (1 - dx) + values[at + right]! * dx;
  return upper * (1 - dy) + (values[at + below]! * (1 - dx) + values[at + below + right]! * dx) * dy;
}

/** The values in a box, which may lie between pixels, stretched to a size. `step` values belong to each pixel. */
export function stretched(values: ArrayLike<number>, from: Size, box: Box, to: Size, step = 1): Float32Array {
  const result = new Float32Array(to.width * to.height * step);
  for (let y = 0, at = 0; y < to.height; y++) {
    const down = box.top + ((y + 0.5) * box.height) / to.height;
    for (let x = 0; x < to.width; x++) {
      const across = box.left + ((x + 0.5) * box.width) / to.width;
      for (let offset = 0; offset < step; offset++)
        result[at++] = sample(values, from, across, down, step, offset);
    }
  }
  return result;
}

export const wholeOf = ({ width, height }: Size): Box => ({ left: 0, top: 0, width, height });

/** A box that is given in fractions, in pixels. */
export const inPixels = (box: Box, { width, height }: Size): Box => ({
  left: box.left * width,
  top: box.top * height,
  width: box.width * width,
  height: box.height * height,
});

export const cut = (raster: Raster, box: Box, { width, height }: Size): Raster => ({
  width,
  height,
  data: new Uint8ClampedArray(stretched(raster.data, raster, box, { width, height }, 3)),
});
