import { View } from "react-native";
import { Picture } from "@/components/pictures/Picture";
import { createStyles, view } from "@/theme/createStyles";

type BoardImageProps = { width: number; height: number; images: readonly string[] };

/** A collage of the first three pictures: one large, two small beside it. */
export const BoardImage = ({ width, height, images: [first, second, third] }: BoardImageProps) => (
  <View style={[styles.collage, { width, height }]}>
    <Slot imageId={first} />
    <View style={[styles.column, { width: width / 2.2 - 1 }]}>
      <Slot imageId={second} />
      <Slot imageId={third} />
    </View>
  </View>
);

const Slot = ({ imageId }: { imageId?: string }) =>
  imageId ? <Picture source={imageId} size="original" style={styles.slot} /> : <View style={styles.slot} />;

const styles = createStyles(() => ({
  collage: view({ flexDirection: "row", gap: 2, borderRadius: 12, overflow: "hidden" }),
  column: view({ gap: 2 }),
  slot: { flex: 1, backgroundColor: "#E0E0E0" },
}));
