/*
 * Draws one found product as a card with its thumbnail, name and source. It keeps no state and
 * leaves the opening of the page to `onPress`.
 */
import { StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import type { Product } from "@/core/api/productSearchApi";
import { createStyles, text, view } from "@/theme/createStyles";

export function ProductListItem({ product, onPress }: { product: Product; onPress: () => void }) {
  const { name, thumbnailUrl, thumbnail } = product;
  // A picture of 300 by 200 gives 1.5. A missing size gives NaN, and a height of 0 gives Infinity
  // or NaN; the check below turns these into a square.
  const ratio = Number(thumbnail?.width) / Number(thumbnail?.height);
  // The source is the first of three names that is not empty, since `||` passes over empty text as
  // well as missing values.
  return (
    <Press role="link" accessibilityLabel={name || "Product"} onPress={onPress} style={styles.card}>
      <View style={[styles.thumbnail, { aspectRatio: ratio > 0 && Number.isFinite(ratio) ? ratio : 1 }]}>
        <Picture source={thumbnailUrl} placeholder={null} style={StyleSheet.absoluteFill} />
      </View>
      <Text numberOfLines={3} style={styles.name}>
        {name}
      </Text>
      <Text numberOfLines={1} style={styles.source}>
        {product.friendlyHostName || product.hostPageDomainFriendlyName || product.hostPageDisplayUrl}
      </Text>
    </Press>
  );
}

/**
 * A width of 50% puts two cards in each row of the wrapping grid. The grey behind the thumbnail
 * holds its place while the picture loads.
 */
const styles = createStyles(({ spacing, borderRadius, colors, fontFamily }) => ({
  card: view({ width: "50%", gap: spacing.xs2, padding: 6, paddingBottom: spacing.base }),
  thumbnail: view({
    marginBottom: spacing.xs,
    overflow: "hidden",
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[200],
  }),
  name: text({ fontSize: 13, lineHeight: 18, fontFamily: fontFamily.bold }),
  source: text({ fontSize: 11, lineHeight: 16, color: colors.textSecondary }),
}));
