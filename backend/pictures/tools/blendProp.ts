// Makes a part of the picture of a prop that the user placed: the app's snapshot shows it in pure red on a blank.
import type { StoredPicture } from "../pictureStore";
import { boundsOf, mapped, paintOver } from "../pixels/area";
import type { Rgb } from "../pixels/colour";
import { clamp, decode, encode } from "../pixels/raster";
import { castShadow } from "./pieces";
import { lit, shadeOf } from "./repaint";

/** As JPEG; nothing when the snapshot shows no prop. */
export async function blendProp(
  picture: StoredPicture,
  snapshot: Buffer,
  colour: Rgb,
): Promise<Buffer | undefined> {
  const raster = await decode(picture.data);
  const { data } = await decode(snapshot, raster);
  const reds = mapped(new Float32Array(data.length / 3), (_, at) => data[at * 3]!);
  const area = mapped(reds, (red, at) =>
    clamp((red - Math.max(data[at * 3 + 1]!, data[at * 3 + 2]!) - 16) / 24, 0, 1),
  );
  const bounds = boundsOf(area, raster);
  if (!bounds) return undefined;
  castShadow(raster, bounds);
  const shade = shadeOf(reds, area);
  paintOver(raster, area, (at, channel) => lit(colour[channel]!, clamp(shade[at]!, 0.55, 1.25)));
  return encode(raster);
}
