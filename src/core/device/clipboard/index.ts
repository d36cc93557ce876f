/*
 * Puts text or a picture on the clipboard; a failure is logged and answered with false.
 */
import { setImageAsync, setStringAsync } from "expo-clipboard";
import { pictureToBase64 } from "@/core/device/pictures";
import { logger } from "@/core/logger";
import type { Clipboard } from "./types";

export const copyText: Clipboard["copyText"] = async (text) => {
  try {
    // Awaited here, because a promise returned bare would reject past this catch.
    return await setStringAsync(text);
  } catch (error) {
    logger.error("Copying the text failed", error);
    return false;
  }
};

export const copyPicture: Clipboard["copyPicture"] = async (reference) => {
  try {
    await setImageAsync(await pictureToBase64(reference));
    return true;
  } catch (error) {
    logger.error("Copying the picture failed", error);
    return false;
  }
};
