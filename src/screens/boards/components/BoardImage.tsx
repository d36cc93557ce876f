import { View } from "react-native";
import { Thumbnail } from "@/components/pictures/thumbnail";
import type { ImageSize } from "@/core/utils/imageUrl";
import { createStyles, image, view } from "@/theme/createStyles";

type BoardImageProps = { width: number; height: number; images: readonly string[] };

/** A collage of the first three pictures: one large, two small beside it. */
export const BoardImage = ({ width, height, images: [first, second, third] }: BoardImageProps) => (
  <View style={[styles.collage, { width, height }]}>
    <Slot imageId={first} size="mid" />
    <View style={[styles.column, { width: width / 2.2 - 1 }]}>
      <Slot imageId={second} size="mediumpreview" />
      <Slot imageId={third} size="mediumpreview" />
    </View>
  </View>
);

const Slot = ({ imageId, size }: { imageId?: string; size: ImageSize }) =>
  imageId ? (
    <Thumbnail source={imageId} size={size} transition={180} style={styles.picture} />
  ) : (
    <View style={styles.slot} />
  );

const styles = createStyles(() => ({
  collage: view({ flexDirection: "row", gap: 2, borderRadius: 12, overflow: "hidden" }),
  column: view({ gap: 2 }),
  picture: image({ flex: 1 }),
  slot: view({ flex: 1, backgroundColor: "#E0E0E0" }),
}));
