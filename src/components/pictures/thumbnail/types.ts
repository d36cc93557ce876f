// A stored picture that fills a tile of a long list: an ornament, cropped, of which hundreds pass by in a few seconds.
import type { ImageStyle, StyleProp } from "react-native";
import type { ImageSize } from "@/core/utils/imageUrl";

export type ThumbnailProps = {
  /** A stored picture's id or an address. Without one the placeholder stays. */
  source: string | undefined;
  size?: ImageSize;
  /** What shows until the picture is there; near-white when left out. */
  blurhash?: string;
  /** Of the fade-in, in milliseconds. */
  transition: number;
  style: StyleProp<ImageStyle>;
};
