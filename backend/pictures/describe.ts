// Says in a sentence what can be told from a picture without understanding it: its light and its main colour.
import sharp from "sharp";
import type { StoredPicture } from "./pictureStore";

const hues = ["red", "orange", "yellow", "green", "teal", "blue", "purple", "pink"];

export async function describeScene(picture: StoredPicture, subject: string): Promise<string> {
  const { channels, dominant } = await sharp(picture.data).removeAlpha().toColourspace("srgb").stats();
  // A drawing has one channel only.
  const colours = channels.slice(0, channels.length < 3 ? 1 : 3);
  const light = colours.reduce((sum, { mean }) => sum + mean, 0) / colours.length;
  const { r, g, b } = dominant;
  const spread = Math.max(r, g, b) - Math.min(r, g, b);
  const angle = (Math.atan2(Math.sqrt(3) * (g - b), 2 * r - g - b) * 180) / Math.PI;
  const hue = spread < 24 ? "neutral" : hues[Math.round(((angle + 360) % 360) / 45) % hues.length];
  const mood = light > 150 ? "bright" : light > 95 ? "softly lit" : "dim";
  const shape = picture.width >= picture.height ? "wide" : "upright";
  return `A ${mood} ${subject.toLowerCase()} in mostly ${hue} tones, seen in a ${shape} view.`;
}

/** As "#rrggbb". */
export async function averageColour(picture: StoredPicture): Promise<string> {
  const dot = sharp(picture.data).removeAlpha().toColourspace("srgb").resize(1, 1, { fit: "fill" });
  return `#${(await dot.raw().toBuffer()).toString("hex")}`;
}
