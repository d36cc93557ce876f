// A short looping animation in which a restyled picture wipes over the picture as it was.
import sharp from "sharp";
import { findPicture } from "./pictureStore";

const WIDTH = 480;
const HEIGHT = 360;
/**
 * How much of the width the new picture covers in each frame. The repeated 0 and 1 hold the two
 * ends still: five frames of 400 ms and five moving ones of 90 ms make a loop of 2.45 seconds.
 */
const SHARES = [0, 0, 0.15, 0.35, 0.55, 0.75, 0.9, 1, 1, 1];

export async function revealAnimation(beforeId: string, afterId: string): Promise<Buffer> {
  const [before, after] = await Promise.all(
    [beforeId, afterId].map(async (id) => {
      const picture = await findPicture(id);
      return sharp(picture!.data).resize(WIDTH, HEIGHT, { fit: "cover" }).png().toBuffer();
    }),
  );
  const frames = SHARES.map(async (share) => {
    const width = Math.round(WIDTH * share);
    // An extract of width 0 would fail, so these frames are the old picture alone.
    if (!width) return before!;
    const input = await sharp(after).extract({ left: 0, top: 0, width, height: HEIGHT }).toBuffer();
    const edge = { create: { width: 3, height: HEIGHT, channels: 3 as const, background: "#ffffff" } };
    // The white line straddles the border: at 0.35 the width is 168 and the line covers columns
    // 166 to 168. A finished wipe has no border left to mark.
    const line = share < 1 ? [{ input: edge, left: Math.max(0, width - 2), top: 0 }] : [];
    return sharp(before)
      .composite([{ input, left: 0, top: 0 }, ...line])
      .png()
      .toBuffer();
  });
  return sharp(await Promise.all(frames), { join: { animated: true } })
    .gif({ delay: SHARES.map((share) => (share % 1 ? 90 : 400)), loop: 0, colours: 96 })
    .toBuffer();
}
