/*
 * Shows a style either as a thumbnail that fades in over a blurred placeholder or, without a
 * preview image, as an icon on grey. Both are positioned absolutely, so the parent has to bring
 * its own size and clip the corners.
 */
import { StyleSheet, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Thumbnail } from "@/components/pictures/thumbnail";
import type { Style } from "@/core/api/projectTypes";
import { blurHash } from "@/core/constants";
import type { ImageSize } from "@/core/utils/imageUrl";
import { createStyles, view } from "@/theme/createStyles";

/** A style's preview, filling its parent. The catalogue's entry for "no style" has none. */
export function StylePicture({ style, size = "smallpreview" }: { style: Style; size?: ImageSize }) {
  // Other styles can lack a preview too: they get the picture icon, and only the type "none" gets
  // the ban sign.
  if (!style.previewImage) {
    return (
      <View style={styles.blank}>
        <Icon name={style.type === "none" ? "ban-outline" : "image"} size={32} color="white" />
      </View>
    );
  }
  return (
    <Thumbnail
      source={style.previewImage}
      size={size}
      blurhash={blurHash}
      transition={150}
      style={StyleSheet.absoluteFill}
    />
  );
}

const styles = createStyles(({ colors }) => ({
  blank: view({
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.gray[500],
  }),
}));
