// Brings two versions of a picture together along a mask.
import sharp from "sharp";

/** The bytes of a picture sent as base64, with or without its data prefix. */
export const fromBase64 = (text: string) => Buffer.from(text.replace(/^data:[^,]*,/, ""), "base64");

/**
 * `changed` where the mask is white, `base` elsewhere, with a soft edge. A mask may cover the whole box that the
 * picture was fitted into, empty bands included. Rejects when the mask is no picture.
 */
export async function blendInMask(base: Buffer, changed: Buffer, mask: Buffer): Promise<Buffer> {
  const { data, info } = await sharp(base).autoOrient().removeAlpha().toBuffer({ resolveWithObject: true });
  const size = { width: info.width, height: info.height };
  const alpha = await sharp(mask)
    .flatten({ background: "#000000" })
    .resize({ ...size, fit: "cover" })
    .greyscale()
    .blur(Math.max(1, size.width / 300))
    .raw()
    .toBuffer();
  const colours = await sharp(changed)
    .autoOrient()
    .flatten()
    .toColourspace("srgb")
    .resize({ ...size, fit: "fill" })
    .raw()
    .toBuffer();
  const patch = await sharp(colours, { raw: { ...size, channels: 3 } })
    .joinChannel(alpha, { raw: { ...size, channels: 1 } })
    .png()
    .toBuffer();
  return sharp(data)
    .composite([{ input: patch }])
    .jpeg({ quality: 90 })
    .toBuffer();
}

/** The mask fading out towards its outline, so that an edit shows no cut edge and nothing outside it changes. */
export async function feathered(mask: Buffer): Promise<Buffer> {
  const { width } = await sharp(mask).metadata();
  const blurred = await sharp(mask)
    .flatten({ background: "#000000" })
    .blur(Math.max(1, width / 45))
    .png()
    .toBuffer();
  return sharp(blurred).linear(2, -255).png().toBuffer();
}
