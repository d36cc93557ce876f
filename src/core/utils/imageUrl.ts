// Addresses of stored pictures. The image proxy fetches a picture from storage and fits it inside a square box.
import { config } from "@/core/config";

export const ImageSizePreset = {
  iconsize: 200,
  smallpreview: 240,
  mediumpreview: 300,
  mid: 600,
  inpaint: 768,
  replace: 768,
  public: 1366,
  /** In effect the full picture. */
  original: 600000,
} as const;

export type ImageSize = keyof typeof ImageSizePreset;

const defaultBox = 512;

const startsWithAny = (text: string, prefixes: string[]) =>
  prefixes.some((prefix) => text.startsWith(prefix));

function proxyUrl(size: string | undefined, source: string) {
  const box = size && Object.hasOwn(ImageSizePreset, size) ? ImageSizePreset[size as ImageSize] : defaultBox;
  return `${config.hosts.imageProxy}/qix/resize:fit:${box}:${box}:0/watermark:0:sowe:0:0:0.5/plain/s3://${source}`;
}

/** The address of a stored picture. Web addresses and inline pictures pass unchanged. */
export function imageUrl(imageId: string, size?: ImageSize) {
  return startsWithAny(imageId, ["data:image", "http"])
    ? imageId
    : proxyUrl(size, `${config.imageBucket}/${imageId}`);
}

/** The way back, from a stored picture's address to its id. Anything else passes unchanged. */
export const storedImageId = (reference: string) =>
  reference.split(`/plain/s3://${config.imageBucket}/`)[1] ?? reference;

/** The address of a picture of the library, kept under `folder`. */
export function imageUrlLibrary(imageId: string, size: ImageSize | undefined, folder: string) {
  return startsWithAny(imageId, ["data:image", "http"])
    ? imageId
    : proxyUrl(size, `${config.libraryBucket}/${folder}/${imageId}`);
}

/** For values that may be a stored id, a web address, an inline picture or a local file. */
export function imageUrlFromUnknown(value: string, size: ImageSize = "public") {
  return startsWithAny(value, ["http", "data:image", "file://", "content://", "blob:"])
    ? value
    : imageUrl(value, size);
}
