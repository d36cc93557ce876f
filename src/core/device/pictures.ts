// Turns any picture reference into what a caller needs. A reference is a stored picture's id, a web address, a data
// URL, or a file (in the browser: an object URL).
import { parseDataUrl } from "@/core/utils/dataUrl";
import { imageUrl, type ImageSize } from "@/core/utils/imageUrl";
import { localFiles } from "./files";
import type { OnProgress } from "./files/types";

type Options = {
  /** For stored pictures; the full picture when left out. */
  size?: ImageSize;
  onProgress?: OnProgress;
};

/** The address of a local file. One that was made for the call is the caller's to remove: see `withPictureFile`. */
export async function pictureToFile(reference: string, { size = "original", onProgress }: Options = {}) {
  if (localFiles.isLocal(reference)) return reference;
  const inline = parseDataUrl(reference);
  return inline
    ? localFiles.write(inline.base64, inline.mediaType)
    : localFiles.download(imageUrl(reference, size), onProgress);
}

/** Lends a local file to `use` and removes it afterwards, unless the reference was that file itself. */
export async function withPictureFile<Result>(
  reference: string,
  use: (uri: string) => Promise<Result>,
  options?: Options,
): Promise<Result> {
  const uri = await pictureToFile(reference, options);
  try {
    return await use(uri);
  } finally {
    if (uri !== reference) localFiles.remove(uri);
  }
}

/** The picture's content as base64 text, without a data URL's prefix. */
export async function pictureToBase64(reference: string, options?: Options) {
  const inline = parseDataUrl(reference);
  return inline ? inline.base64 : withPictureFile(reference, localFiles.readBase64, options);
}
