// Turns any picture reference into what a caller needs. A reference is a stored picture's id, a web address, a data
// URL, or a local file (in the browser: an object URL).
import { Image } from "react-native";
import { logger } from "@/core/logger";
import { parseDataUrl } from "@/core/utils/dataUrl";
import { imageUrl, type ImageSize } from "@/core/utils/imageUrl";
import { withoutSecrets } from "@/core/utils/withoutSecrets";
import { localFiles } from "./files";
import type { OnProgress } from "./files/types";

type Options = {
  /** For stored pictures; the full picture when left out. */
  size?: ImageSize;
  onProgress?: OnProgress;
};

/** The address of a local file. A new one is the caller's to remove; `withLocalImage` does so by itself. */
export async function downloadImageToLocalUri(
  reference: string,
  { size = "original", onProgress }: Options = {},
) {
  if (localFiles.isLocal(reference)) return reference;
  const inline = parseDataUrl(reference);
  return inline
    ? localFiles.write(inline.base64, inline.mediaType)
    : localFiles.download(imageUrl(reference, size), onProgress);
}

/** Lends a local file to `task` and removes it afterwards, unless the reference was that file itself. */
export async function withLocalImage<Result>(
  reference: string,
  task: (uri: string) => Promise<Result>,
  options?: Options,
): Promise<Result> {
  const uri = await downloadImageToLocalUri(reference, options);
  try {
    return await task(uri);
  } finally {
    if (uri !== reference) localFiles.remove(uri);
  }
}

const logged = (message: string) => (error: unknown) => {
  logger.error(message, error);
  throw error;
};

export const readFileAsBase64 = (uri: string) =>
  localFiles.readBase64(uri).catch(logged("Error reading file as base64:"));

/** The picture's content as base64 text, without a data URL's prefix. */
export async function downloadImageAsBase64(reference: string) {
  const inline = parseDataUrl(reference);
  if (inline) return inline.base64;
  if (localFiles.isLocal(reference)) return readFileAsBase64(reference);
  return withLocalImage(reference, localFiles.readBase64).catch(
    logged(`Error downloading image as base64 from URL: ${withoutSecrets(reference)}`),
  );
}

/** In pixels, as the picture is shown. Only callbacks work on every platform. */
export const measurePicture = (uri: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject);
  });

/** Measures and reads a local picture. */
export async function getImageSizeAndBase64FromUri(uri: string) {
  const [{ width, height }, base64] = await Promise.all([measurePicture(uri), downloadImageAsBase64(uri)]);
  return { width, height, base64, uri };
}
