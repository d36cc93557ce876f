// A picture of a given width or height that keeps its proportions.
import { Image as CachedImage } from "expo-image";
import { useEffect, useState } from "react";
import { Image as NativeImage } from "react-native";
import { Picture, type PictureProps } from "@/components/pictures/Picture";
import { logger } from "@/core/logger";
import type { Size } from "@/core/utils/geometry";

/** One of the app's own, which in a browser is a record with its size, or a remote one. */
type Source = number | ({ uri: string } & Partial<Size>);

type ImageProps = Omit<PictureProps, "source"> & Partial<Size> & { source: Source };

const knownSizes = new Map<string, Size>();

const measure = (uri: string) =>
  new Promise<Size>((resolve, reject) =>
    NativeImage.getSize(
      uri,
      (width, height) => {
        knownSizes.set(uri, { width, height });
        resolve({ width, height });
      },
      reject,
    ),
  );

/** So that the pages that show them open finished. A failure is left for those to meet. */
export function preloadPictures(uris: string[]) {
  CachedImage.prefetch(uris).catch(() => undefined);
  for (const uri of uris) measure(uri).catch(() => undefined);
}

export function scaledSize({ width, height }: Partial<Size>, own: Partial<Size> = {}): Size | undefined {
  if (width && height) return { width, height };
  if (!own.width || !own.height) return undefined;
  const scale = width ? width / own.width : height ? height / own.height : 1;
  return { width: own.width * scale, height: own.height * scale };
}

export function Image({ source, width, height, style, ...props }: ImageProps) {
  const record = typeof source === "number" ? NativeImage.resolveAssetSource(source) : source;
  const remote = record.width ? undefined : record.uri;
  const [measured, setMeasured] = useState<Size & { uri: string }>();
  const ownSize = !remote ? record : measured?.uri === remote ? measured : knownSizes.get(remote);
  const size = scaledSize({ width, height }, ownSize);
  const unmeasured = size ? undefined : remote;

  useEffect(() => {
    if (!unmeasured) return;
    measure(unmeasured).then(
      (found) => setMeasured({ ...found, uri: unmeasured }),
      (error: unknown) => logger.log("Error loading image:", error),
    );
  }, [unmeasured]);

  return <Picture {...props} source={remote ?? source} style={[size, style]} />;
}
