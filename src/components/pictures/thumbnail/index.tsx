/*
 * Draws a picture cropped to its tile; the caller's props are spread first, so none overrides the
 * cropping.
 */
import { whiteBlurHash } from "@/core/constants";
import { Picture } from "../Picture";
import type { ThumbnailProps } from "./types";

export const Thumbnail = ({ source = "", blurhash = whiteBlurHash, ...picture }: ThumbnailProps) => (
  <Picture {...picture} source={source} placeholder={{ blurhash }} contentFit="cover" accessible={false} />
);
