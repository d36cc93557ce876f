import sharp from "sharp";

const kernel = { width: 3, height: 3, kernel: [-1, -1, -1, -1, 8, -1, -1, -1, -1] };

/** The picture's edges as dark lines on white, as JPEG. */
export const lineSketch = (picture: Buffer): Promise<Buffer> =>
  sharp(picture)
    .autoOrient()
    .resize(1024, 1024, { fit: "inside", withoutEnlargement: true })
    .greyscale()
    .blur(1.2)
    .convolve(kernel)
    .linear(4, -18)
    .negate()
    .jpeg({ quality: 85 })
    .toBuffer();
