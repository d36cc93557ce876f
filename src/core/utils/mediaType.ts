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

export type ImageAssetMeta = { localUri: string; filename: string; type: string };

/** What a form says of a local picture. The picker's own word on the type holds over the name's ending. */
export function getImageAssetMeta({ uri, mimeType }: { uri: string; mimeType?: string }): ImageAssetMeta {
  const stated = mimeType?.toLowerCase().replace(/^image\/jpg$/, "image/jpeg");
  return { localUri: uri, filename: lastSegment(uri), type: stated || mediaTypeOf(uri) || "image/jpeg" };
}
