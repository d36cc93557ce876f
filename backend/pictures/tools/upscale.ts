import sharp from "sharp";
import type { StoredPicture } from "../pictureStore";

export const UPSCALED_EDGE = 6144;

/** How many times larger the picture can become, up to `most`. */
export const roomToGrow = ({ width, height }: StoredPicture, most: number) =>
  Math.min(most, UPSCALED_EDGE / Math.max(width, height));

/** As JPEG. `creativity`, from -10 to 10, is how far its edges, depth and colours are brought out. */
export async function upscale(
  { data, width }: StoredPicture,
  factor: number,
  creativity = -5,
): Promise<Buffer> {
  const boldness = (creativity + 10) / 20;
  const deepened = await sharp(data)
    .autoOrient()
    .flatten({ background: "#ffffff" })
    .sharpen({ sigma: 8, m1: boldness * 0.6, m2: boldness * 0.6 })
    .modulate({ saturation: 1 + boldness * 0.14 })
    .raw()
    .toBuffer({ resolveWithObject: true });
  return sharp(deepened.data, { raw: deepened.info })
    .sharpen({ sigma: factor * 0.6, m1: 0.4 + boldness, m2: 1.2 + boldness * 2 })
    .resize(Math.round(width * factor), null, { kernel: "lanczos3" })
    .jpeg({ quality: 90 })
    .toBuffer();
}
