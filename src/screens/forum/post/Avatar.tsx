/*
 * Draws a round badge for a writer: a hat on dark ground when anonymous, else the picture, else a
 * grey person.
 */
import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { createStyles, image, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/**
 * Anonymity is tested before the picture, so a picture passed along with isAnonymous is not drawn.
 * An empty picture string ends at the person icon.
 */
export function Avatar({ picture, isAnonymous }: { picture?: string; isAnonymous?: boolean }) {
  return (
    <View style={[styles.ring, isAnonymous && styles.dark]}>
      {isAnonymous ? (
        <Icon name="hat" color="white" />
      ) : picture ? (
        <Picture source={picture} size="iconsize" style={styles.picture} />
      ) : (
        <Icon name="person" size={20} color={Colors.gray[500]} />
      )}
    </View>
  );
}

/**
 * Each radius is half its width, which makes circles; the picture leaves a rim of (40 - 36) / 2 =
 * 2 points.
 */
const styles = createStyles(({ colors }) => ({
  ring: view({
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
    backgroundColor: colors.gray[200],
  }),
  dark: view({ backgroundColor: colors.gray[700] }),
  picture: image({ width: 36, height: 36, borderRadius: 18 }),
}));
