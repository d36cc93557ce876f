/** Nothing for a colour that lacks a channel. */
export const rgbText = (rgb: readonly number[] | undefined) =>
  rgb && rgb.length >= 3 ? `rgb(${rgb[0]}, ${rgb[1]}, ${rgb[2]})` : undefined;

/** Black or white, whichever can be read on that colour. */
export function inkOn([red = 255, green = 255, blue = 255]: readonly number[] = []) {
  return 0.299 * red + 0.587 * green + 0.114 * blue > 186 ? "black" : "white";
}
