import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { iconAssets } from "@/assets/icons";
import { Press } from "@/components/buttons/Press";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { CollectionImage } from "@/core/api/projectTypes";
import { runHaptic } from "@/core/device/haptics";
import { createStyles, image, view } from "@/theme/createStyles";

type FavoriteListImageProps = {
  image: CollectionImage;
  singleColumn: boolean;
  collectionId: string;
  /** Width by height. */
  ratio: number;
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
  const [showsBefore, setShowsBefore] = useState(false);
  const hold = (isHeld: boolean) => () => {
    runHaptic("light");
    setShowsBefore(isHeld);
  };
  const iconSize = singleColumn ? 22 : 16;

  return (
    <View style={[styles.tile, { width: singleColumn ? "100%" : "48%", aspectRatio: ratio || 1 }]}>
      <Press
        accessibilityLabel="Open favorite"
        activeScale={1}
        onPress={() => onFavoritePress(collectionId, imageId)}
        style={StyleSheet.absoluteFill}
      >
        <Picture source={imageId} style={styles.picture} />
        <AnimatedPresence
          visible={showsBefore}
          initial={{ opacity: 0 }}
          animate={{ transition: { duration: 150 } }}
          style={StyleSheet.absoluteFill}
        >
          <Picture source={originalImageId} alt="Original" placeholder={null} style={styles.picture} />
        </AnimatedPresence>
      </Press>
      <Pressable
        role="button"
        onPressIn={hold(true)}
        onPressOut={hold(false)}
        style={[styles.badge, showsBefore && styles.held]}
      >
        <Picture source={iconAssets.BeforeAfter} style={{ width: iconSize, height: iconSize }} />
        <Text style={{ fontSize: singleColumn ? 9.5 : 8, color: "white" }}>Before</Text>
      </Pressable>
    </View>
  );
}

const styles = createStyles(() => ({
  tile: view({ borderRadius: 10, overflow: "hidden" }),
  picture: image({ flex: 1 }),
  badge: view({
    position: "absolute",
    right: 0,
    bottom: 0,
    alignItems: "center",
    padding: 6,
    borderTopLeftRadius: 10,
    backgroundColor: "rgba(0, 0, 0, 0.5)",
  }),
  held: view({ opacity: 0.5 }),
}));
