// Every picture that the app shows: a stored picture's id, an address, a data URI, a file, or one of the app's
// own. Remote ones fade in over a near-white placeholder, and a recycled row never shows its last picture.
import { Image, type ImageProps } from "expo-image";
import { whiteBlurHash } from "@/core/constants";
import { imageUrlFromUnknown } from "@/core/utils/imageUrl";

export type PictureProps = Omit<ImageProps, "source" | "placeholder" | "recyclingKey"> & {
  source: string | number | null | undefined;
  /** Which size of a stored picture to load; "public" when left out. */
  size?: Parameters<typeof imageUrlFromUnknown>[1];
};

const FADE_IN_MS = 180;

export function Picture({ source, size, ...image }: PictureProps) {
  const isOwn = typeof source === "number";
  const uri = isOwn || !source ? undefined : imageUrlFromUnknown(source, size);
  return (
    <Image
      source={isOwn ? source : uri}
      recyclingKey={isOwn ? String(source) : uri}
      placeholder={isOwn ? undefined : { blurhash: whiteBlurHash }}
      placeholderContentFit="cover"
      transition={isOwn ? 0 : FADE_IN_MS}
      cachePolicy="memory-disk"
      {...image}
    />
  );
}
