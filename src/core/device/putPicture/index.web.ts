import { withLocalImage } from "@/core/device/pictures";
import type { PutPicture } from "./types";

// The item goes in at once, its content when ready: a browser forgets the press while a picture loads.
export const putPicture: PutPicture = (reference) =>
  navigator.clipboard.write([new ClipboardItem({ "image/png": withLocalImage(reference, toPng) })]);

/** Browsers take no other kind of picture. */
async function toPng(uri: string) {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext("2d")?.drawImage(picture, 0, 0);
  return canvas.convertToBlob({ type: "image/png" });
}
