// The three readings of a photo that a render can be told to follow.
import sharp from "sharp";
import type { CollectionInput } from "@/core/api/projectTypes";
import { storePicture, type StoredPicture } from "./pictureStore";
import { lineSketch } from "./sketch";

/** Near is bright: a room comes closer towards its bottom edge, and its shapes show through. */
async function depthMap({ data, width, height }: StoredPicture) {
  const ramp = `<svg width="${width}" height="${height}"><linearGradient id="near" x2="0" y2="1"><stop offset="0.3"/><stop offset="1" stop-color="white"/></linearGradient><rect width="100%" height="100%" fill="url(#near)" opacity="0.6"/></svg>`;
  const shapes = await sharp(data).autoOrient().greyscale().negate().blur(4).png().toBuffer();
  return sharp(shapes)
    .composite([{ input: Buffer.from(ramp) }])
    .jpeg()
    .toBuffer();
}

export async function controlLayersOf(photo: StoredPicture): Promise<CollectionInput> {
  const lines = await sharp(await lineSketch(photo.data))
    .negate()
    .toBuffer();
  const stored = async (layer: Promise<Buffer>) => (await storePicture(await layer)).id;
  return {
    depthImageId: await stored(depthMap(photo)),
    mlsdImageId: await stored(sharp(lines).threshold(110).jpeg().toBuffer()),
    hedImageId: await stored(sharp(lines).blur(2).linear(2.2, 0).jpeg().toBuffer()),
  };
}
