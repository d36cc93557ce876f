import { setStringAsync } from "expo-clipboard";
import { withPictureFile } from "@/core/device/pictures";
import { logger } from "@/core/logger";
import type { Clipboard } from "./types";

export const copyText: Clipboard["copyText"] = async (text) => {
  try {
    return await setStringAsync(text);
  } catch (error) {
    logger.error("Copying the text failed", error);
    return false;
  }
};

export const copyPicture: Clipboard["copyPicture"] = async (reference) => {
  try {
    // The item goes in at once, its content when ready: a browser forgets the press while a picture loads.
    await navigator.clipboard.write([new ClipboardItem({ "image/png": withPictureFile(reference, toPng) })]);
    return true;
  } catch (error) {
    logger.error("Copying the picture failed", error);
    return false;
  }
};

/** Browsers take no other kind of picture. */
async function toPng(uri: string) {
  const picture = await createImageBitmap(await (await fetch(uri)).blob());
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext("2d")?.drawImage(picture, 0, 0);
  return canvas.convertToBlob({ type: "image/png" });
}
