/*
 * Loads the picture as base64 first, so a failed download leaves the clipboard as it was.
 */
import { setImageAsync } from "expo-clipboard";
import { downloadImageAsBase64 } from "@/core/device/pictures";
import type { PutPicture } from "./types";

export const putPicture: PutPicture = async (reference) =>
  setImageAsync(await downloadImageAsBase64(reference));
