// A picture that takes the size it is not given from its file.
import { Asset } from "expo-asset";
import type { ImageProps } from "expo-image";
import { useEffect, useState } from "react";
import { ActivityIndicator, type ImageStyle, Image as NativeImage, type StyleProp, View } from "react-native";
import { logger } from "@/core/logger";
import type { Size } from "@/core/utils/geometry";
import { Picture } from "./Picture";

type AdaptiveImageProps = Omit<ImageProps, "source" | "style"> & {
  source: number | { uri: string };
  width?: number;
  height?: number;
  style?: StyleProp<ImageStyle>;
};

/** One given side keeps the picture's proportions; without any the picture has its own size. */
function fitSize(picture: Size, width?: number, height?: number): Size {
  return {
    width: width || (height ? (height * picture.width) / picture.height : picture.width),
    height: height || (width ? (width * picture.height) / picture.width : picture.height),
  };
}

/** The size of a packaged picture is known at once; a remote one is asked for unless `isNeeded` is false. */
function usePictureSize(source: AdaptiveImageProps["source"], isNeeded: boolean): Size | undefined {
  const uri = typeof source === "number" ? undefined : source.uri;
  const [remote, setRemote] = useState<Size>();

  useEffect(() => {
    if (!uri || !isNeeded) return;
    let isCurrent = true;
    NativeImage.getSize(
      uri,
      (width, height) => isCurrent && setRemote({ width, height }),
      (error) => logger.error("Failed to read a picture's size:", error),
    );
    return () => {
      isCurrent = false;
    };
  }, [uri, isNeeded]);

  if (typeof source !== "number") return remote;
  const { width, height } = Asset.fromModule(source);
  return width && height ? { width, height } : undefined;
}

export function AdaptiveImage({ source, width, height, style, ...props }: AdaptiveImageProps) {
  const isGiven = Boolean(width && height);
  const picture = usePictureSize(source, !isGiven);
  const size = picture ? fitSize(picture, width, height) : isGiven && { width, height };
  if (size) return <Picture {...props} source={source} style={[size, style]} />;
  return (
    <View style={{ width, height, alignItems: "center", justifyContent: "center" }}>
      <ActivityIndicator accessibilityLabel="Loading" size="small" color="#999" />
    </View>
  );
}
