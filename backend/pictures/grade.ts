// A tasteful colour grade: how a photo moves towards a style when no render of its room exists.
import sharp from "sharp";

export type Grade = {
  /** -0.3 (cool) to 0.3 (warm) */
  warmth: number;
  saturation: number;
  brightness: number;
  contrast: number;
  /** Light that falls on the whole picture. */
  tint?: string;
};

/** What becomes of each value of red, green and blue. Black and white stay, so nothing burns out. */
function curvesOf({ warmth, brightness, contrast, tint = "#808080" }: Grade, strength: number) {
  const light = [...Buffer.from(tint.slice(1), "hex")].map((value) => value + 40);
  const grey = light[0]! * 0.3 + light[1]! * 0.6 + light[2]! * 0.1;
  return [warmth, 0, -warmth].map((warm, channel) => {
    const lift = brightness ** 2.2 * (1 + warm) * (light[channel]! / grey) ** 0.22;
    return Uint8ClampedArray.from({ length: 256 }, (_, value) => {
      const level = (value / 255) ** (lift ** -strength);
      const steep = level * level * (3 - 2 * level);
      return 255 * (level + (steep - level) * (contrast - 1) * strength * 2);
    });
  });
}

/** The picture as JPEG, graded; `strength` 1 is the grade as written. */
export async function gradePicture(picture: Buffer, grade: Grade, strength = 1): Promise<Buffer> {
  const { data, info } = await sharp(picture)
    .autoOrient()
    .flatten({ background: "#ffffff" })
    .toColourspace("srgb")
    .modulate({ saturation: grade.saturation ** strength })
    .raw()
    .toBuffer({ resolveWithObject: true });
  const curves = curvesOf(grade, strength);
  for (let index = 0; index < data.length; index++) data[index] = curves[index % 3]![data[index]!]!;
  return sharp(data, { raw: info }).jpeg({ quality: 88 }).toBuffer();
}
