// Recognises a picture however it was scaled or compressed: 64 cells, each brighter or darker than the average.
import sharp from "sharp";

export type Fingerprint = boolean[];

export async function fingerprintOf(picture: Buffer): Promise<Fingerprint> {
  const cells = await sharp(picture)
    .autoOrient()
    .flatten()
    .greyscale()
    .resize(8, 8, { fit: "fill" })
    .raw()
    .toBuffer();
  const average = cells.reduce((sum, cell) => sum + cell, 0) / cells.length;
  return Array.from(cells, (cell) => cell > average);
}

/** Share of cells that differ, 0 for the same picture. */
export const distance = (one: Fingerprint, other: Fingerprint) =>
  one.filter((cell, index) => cell !== other[index]).length / one.length;
