// Picture types and the file name endings that stand for them.

const typeByExtension: Record<string, string> = {
  jpg: "image/jpeg",
  jpeg: "image/jpeg",
  png: "image/png",
  webp: "image/webp",
  heic: "image/heic",
  gif: "image/gif",
};

/** The last part of an address, its query included; possibly empty. */
export const lastSegment = (uri: string) => uri.slice(uri.lastIndexOf("/") + 1);

/** By the address's ending; undefined for one that says nothing. */
export function mediaTypeOf(uri: string): string | undefined {
  const extension = lastSegment(uri).split(".").pop()?.split("?")[0]?.toLowerCase();
  return extension && Object.hasOwn(typeByExtension, extension) ? typeByExtension[extension] : undefined;
}

export const extensionOf = (mediaType: string) =>
  Object.keys(typeByExtension).find((extension) => typeByExtension[extension] === mediaType) ?? "jpg";
