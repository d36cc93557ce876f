import sharp from "sharp";

/**
 * The picture's edges as dark lines on white, as JPEG: what a strong blur loses against a weak one. Three passes,
 * since one pass applies its steps in an order of its own.
 */
export async function lineSketch(picture: Buffer): Promise<Buffer> {
  const small = await sharp(picture)
    .autoOrient()
    .flatten()
    .resize(1024, 1024, { fit: "inside", withoutEnlargement: true })
    .greyscale()
    .png()
    .toBuffer();
  const [weak, strong] = await Promise.all(
    [0.6, 2.4].map((sigma) => sharp(small).blur(sigma).png().toBuffer()),
  );
  const lines = await sharp(weak)
    .composite([{ input: strong, blend: "difference" }])
    .png()
    .toBuffer();
  return sharp(lines).removeAlpha().greyscale().linear(-9, 290).jpeg({ quality: 85 }).toBuffer();
}
