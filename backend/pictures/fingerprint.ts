// Recognises a picture however it was scaled, compressed or brightened: by the steps between neighbouring cells of a
// coarse grid. Plain brightness would not do, since most rooms have a light ceiling over a darker floor.
import sharp from "sharp";

const COLUMNS = 24;
const ROWS = 18;

export type Fingerprint = number[];

/** Takes the middle of the picture in the given shape (width over height), as a crop would. */
export async function fingerprintOf(picture: Buffer, shape: number): Promise<Fingerprint> {
  const cropped = await sharp(picture)
    .autoOrient()
    .flatten()
    .resize(Math.max(1, Math.round(96 * Math.sqrt(shape))), Math.max(1, Math.round(96 / Math.sqrt(shape))))
    .png()
    .toBuffer();
  const cells = await sharp(cropped).greyscale().resize(COLUMNS, ROWS, { fit: "fill" }).raw().toBuffer();
  const steps = [...cells].flatMap((cell, index) => [
    index % COLUMNS ? cell - cells[index - 1]! : 0,
    index >= COLUMNS ? cell - cells[index - COLUMNS]! : 0,
  ]);
  const length = Math.hypot(...steps) || 1;
  return steps.map((step) => step / length);
}

/** 1 for the same picture, near 0 for unrelated ones. */
export const likeness = (one: Fingerprint, other: Fingerprint) =>
  one.reduce((sum, step, index) => sum + step * other[index]!, 0);
