import { Platform, StyleSheet } from "react-native";
import { Picture, type PictureProps } from "@/components/pictures/Picture";
import { blurHash } from "@/core/constants";

/** A browser would paint the hash on two canvases for each picture. */
const placeholder = Platform.OS === "web" ? undefined : { placeholder: { blurhash: blurHash } };

/** A picture of the project that fills its place. */
export const ResultPicture = ({ style, ...picture }: PictureProps) => (
  <Picture transition={350} {...placeholder} {...picture} style={[StyleSheet.absoluteFill, style]} />
);
