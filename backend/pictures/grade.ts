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

const vignette = (width: number, height: number) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
      <radialGradient id="v" cx="50%" cy="48%" r="75%">
        <stop offset="62%" stop-color="#000" stop-opacity="0"/><stop offset="100%" stop-color="#000" stop-opacity=".2"/>
      </radialGradient><rect width="100%" height="100%" fill="url(#v)"/></svg>`,
  );

const flat = (width: number, height: number, color: string, opacity: number) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
      <rect width="100%" height="100%" fill="${color}" fill-opacity="${opacity}"/></svg>`,
  );

/** The picture as JPEG, graded; `strength` 1 is the grade as written. */
export async function gradePicture(picture: Buffer, grade: Grade, strength = 1): Promise<Buffer> {
  const towards = (value: number) => 1 + (value - 1) * strength;
  const warm = grade.warmth * strength;
  const contrast = towards(grade.contrast);
  const { data, info } = await sharp(picture)
    .autoOrient()
    .flatten({ background: "#ffffff" })
    .toColourspace("srgb")
    .modulate({ saturation: towards(grade.saturation), brightness: towards(grade.brightness) })
    .linear(
      [1 + warm, 1 + warm * 0.15, 1 - warm].map((gain) => gain * contrast),
      new Array<number>(3).fill(128 * (1 - contrast)),
    )
    .toBuffer({ resolveWithObject: true });
  const light = grade.tint
    ? [{ input: flat(info.width, info.height, grade.tint, 0.25 * strength), blend: "soft-light" as const }]
    : [];
  return sharp(data)
    .composite([...light, { input: vignette(info.width, info.height), blend: "over" as const }])
    .jpeg({ quality: 88 })
    .toBuffer();
}
