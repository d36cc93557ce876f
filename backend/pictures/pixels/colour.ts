// Colours: read from texts, and compared as an eye does.
import type { Raster } from "./raster";

export type Rgb = [red: number, green: number, blue: number];
export type Lab = [lightness: number, greenToRed: number, blueToYellow: number];

export const rgbOfHex = (hex: string) => [...Buffer.from(hex.slice(1), "hex")] as Rgb;

/** Reads "#rrggbb", "rgb(…)" and "rgba(…)". */
export function parseColour(text: unknown): Rgb | undefined {
  if (typeof text !== "string") return undefined;
  if (/^#[\da-f]{6}$/i.test(text)) return rgbOfHex(text);
  const channels = /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)/.exec(text);
  return channels?.slice(1).map((value) => Math.min(255, Number(value))) as Rgb | undefined;
}

export const lightnessOf = ([red, green, blue]: Rgb) => 0.3 * red + 0.59 * green + 0.11 * blue;

const linear = (value: number) => (value <= 10 ? value / 3294.6 : ((value / 255 + 0.055) / 1.055) ** 2.4);
const bent = (value: number) => (value > 0.008856 ? Math.cbrt(value) : 7.787 * value + 16 / 116);

export function labOf(rgb: Rgb): Lab {
  const [r, g, b] = rgb.map(linear) as Rgb;
  const x = bent(0.4339 * r + 0.3762 * g + 0.1899 * b);
  const y = bent(0.2126 * r + 0.7152 * g + 0.0722 * b);
  const z = bent(0.0177 * r + 0.1095 * g + 0.8728 * b);
  return [116 * y - 16, 500 * (x - y), 200 * (y - z)];
}

export const labsOf = ({ data }: Raster): Lab[] =>
  Array.from({ length: data.length / 3 }, (_, at) =>
    labOf([data[at * 3]!, data[at * 3 + 1]!, data[at * 3 + 2]!]),
  );

/** With a `light` below 1, sun and shade on one surface count for less than a change of hue. */
export const apart = (one: Lab, other: Lab, light = 1) =>
  Math.sqrt(((one[0] - other[0]) * light) ** 2 + (one[1] - other[1]) ** 2 + (one[2] - other[2]) ** 2);
