/*
 * Draws one tile of a project's favourites, as wide as its row or nearly half of it. A press
 * reports the project and the image to the owner, which does the opening.
 */
import { StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { BeforeBadge } from "@/components/pictures/BeforeBadge";
import { Thumbnail } from "@/components/pictures/thumbnail";
import type { CollectionImage } from "@/core/api/projectTypes";
import { createStyles, image, view } from "@/theme/createStyles";

type FavoriteListImageProps = {
  image: CollectionImage;
  singleColumn: boolean;
  collectionId: string;
  /** Width by height. */
  ratio: number;
  /**
   * May be missing; the badge then gets no source.
   */
  originalImageId?: string;
  onFavoritePress: (collectionId: string, imageId: string) => void;
};

/** One favourite. Holding its badge shows the picture that it was made from. */
export function FavoriteListImage({
  image: { imageId },
  singleColumn,
  collectionId,
  ratio,
  originalImageId,
  onFavoritePress,
}: FavoriteListImageProps) {
  // Two tiles of 48% leave 4% of the row between them. A ratio of 0 or NaN gives a square. The
  // badge is beside the pressable area and not inside it, so holding it doesn't count as a press
  // on the tile.
  return (
    <View style={[styles.tile, { width: singleColumn ? "100%" : "48%", aspectRatio: ratio || 1 }]}>
      <Press
        accessibilityLabel="Open favorite"
        activeScale={1}
        onPress={() => onFavoritePress(collectionId, imageId)}
        style={StyleSheet.absoluteFill}
      >
        <Thumbnail
          transition={180}
          source={imageId}
          size={singleColumn ? "public" : "mid"}
          style={styles.picture}
        />
      </Press>
      <BeforeBadge original={{ source: originalImageId, alt: "Original" }} large={singleColumn} />
    </View>
  );
}

const styles = createStyles(() => ({
  tile: view({ borderRadius: 10, overflow: "hidden" }),
  picture: image({ flex: 1 }),
}));
