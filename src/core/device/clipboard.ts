import { getImageAsync, hasImageAsync, setStringAsync } from "expo-clipboard";
import { logger } from "@/core/logger";
import { putPicture } from "./putPicture";

/** True once the text is on the clipboard. */
export const copyText = (text: string) => succeeds("text", () => setStringAsync(text));

/** Takes any picture reference. True once the picture is on the clipboard. */
export const copyPicture = (reference: string) => succeeds("picture", () => putPicture(reference));

export const hasCopiedPicture = hasImageAsync;

/** The picture on the clipboard as a data URL, or null. */
export const readCopiedPicture = async () => (await getImageAsync({ format: "png" }))?.data ?? null;

async function succeeds(what: string, copy: () => Promise<boolean | void>) {
  try {
    return (await copy()) !== false;
  } catch (error) {
    logger.error(`Copying the ${what} failed`, error);
    return false;
  }
}
