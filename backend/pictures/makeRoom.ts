// A piece that is kept must not stand in front of its successor.
import { areaOfMask, mapped } from "./pixels/area";
import { encode, type Size } from "./pixels/raster";
import { areaOf, numbered, sizesOf, visible } from "./regions/layout";
import { exampleLayoutOf, openPhoto } from "./regions/photo";
import { removeMarked } from "./tools/removeObject";

/** A restyled example room without those of its pieces that the mask's black would half hide. */
export async function makeRoom(restyled: Size & { data: Buffer }, mask: Buffer): Promise<Buffer> {
  if (!(await exampleLayoutOf(restyled))) return restyled.data;
  const photo = await openPhoto(restyled, "interior");
  const kept = mapped(await areaOfMask(mask, photo.raster), (open) => 1 - open);
  const [sizes, hidden] = [sizesOf(photo), sizesOf(photo, kept)];
  const pieces = visible(photo, ({ kind, name }, number) => {
    const share = hidden[number]! / sizes[number]!;
    return kind === "object" && name !== "rug" && share > 0.4 && share < 0.97;
  });
  if (!pieces.length) return restyled.data;
  await removeMarked(photo, areaOf(photo, numbered(...pieces)));
  return encode(photo.raster);
}
