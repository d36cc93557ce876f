// Every picture that the app shows: a stored picture's id, an address, a data URI, a file, or one of the app's
// own. Remote ones fade in over a near-white placeholder, and a recycled row never shows its last picture.
import { Image, type ImageLoadEventData, type ImageProps, type ImageSource } from "expo-image";
import { useRef } from "react";
import { Platform } from "react-native";
import { whiteBlurHash } from "@/core/constants";
import { type ImageSize, imageUrlFromUnknown } from "@/core/utils/imageUrl";
import { useLaterTry } from "./useLaterTry";

export type PictureProps = Omit<ImageProps, "source" | "recyclingKey"> & {
  /** The app's own pictures are numbers on a phone and records in a browser. */
  source: string | number | ImageSource | null | undefined;
  /** Which size of a stored picture to load; "public" when left out. */
  size?: ImageSize;
};

const FADE_IN_MS = 180;
/** The same colour as one pixel: a browser would paint the hash on two canvases for each picture. */
const whitePixel =
  "data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVQI12P49OU7AAW5At6XIn+qAAAAAElFTkSuQmCC";
const placeholder = Platform.OS === "web" ? { uri: whitePixel } : { blurhash: whiteBlurHash };

const decoration = Platform.OS === "web" ? "" : undefined;

export function Picture({ source, size, alt, ...props }: PictureProps) {
  const uri = typeof source === "string" && source ? imageUrlFromUnknown(source, size) : undefined;
  const { key, tryLater } = useLaterTry(uri);
  const told = useRef<PictureProps["source"]>(undefined);
  /**
   * A phone reads a picture anew for each size of its view, and tells of one that is a pixel off. A view that takes its
   * size from that would never come to rest.
   */
  const onLoad = (event: ImageLoadEventData) => {
    if (told.current === source) return;
    told.current = source;
    props.onLoad?.(event);
  };
  // In a browser `alt` alone would name the placeholder only, and a picture without one is read out by its address.
  const image = { accessibilityLabel: alt ?? decoration, ...props, onLoad: props.onLoad && onLoad };
  // In a browser the mouse moves what holds the picture, not a copy of it.
  if (typeof source !== "string") return <Image source={source} draggable={false} {...image} />;
  return (
    <Image
      key={key}
      source={uri}
      recyclingKey={uri}
      draggable={false}
      placeholder={placeholder}
      placeholderContentFit="cover"
      transition={FADE_IN_MS}
      cachePolicy="memory-disk"
      {...image}
      onError={(event) => {
        tryLater();
        props.onError?.(event);
      }}
    />
  );
}
