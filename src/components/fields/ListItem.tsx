// The square tile of a style or an option, with its name beneath.
import { StyleSheet, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

type ListItemEntry = {
  id: string;
  name: string;
  /**
   * Not displayed here. Its presence alone makes the entry count as one with a picture.
   */
  prompt?: string;
  previewImage?: string;
  backgroundColor?: string;
  /** Shown by an entry that has no picture. */
  icon?: IconName;
};

type ListItemProps = {
  item: ListItemEntry;
  /**
   * Darkens the tile and shows a radio mark, unless the overlay is disabled.
   */
  isSelected?: boolean;
  onPress?: (id: string) => void;
  /** In steps of four points. */
  width?: number;
  textColor?: string;
  bold?: boolean;
  /**
   * Replaces the name with "Styling.." on any tile; the animation is added only where there is a
   * picture. The tile can still be pressed.
   */
  loading?: boolean;
  /** The selected tile is not darkened. */
  disableOverlay?: boolean;
  /**
   * Needs a selected entry that also has a picture; otherwise no border is drawn.
   */
  enableActiveBorder?: boolean;
  /** Laid over the picture. */
  icon?: IconName;
  /** A blur hash. */
  placeHolder?: string;
};

/**
 * The layers are drawn in the order written: picture, icon, loading animation, border, then the
 * dark overlay with its mark. Later ones lie over earlier ones, so reordering them changes what is
 * covered.
 */
export function ListItem(props: ListItemProps) {
  // The width counts steps of four points, so the default of 16 gives a tile 64 points wide, and
  // the square's aspect ratio makes it as high.
  const { item, isSelected = false, onPress, width = 16, textColor = "black", bold, loading } = props;
  const { disableOverlay, enableActiveBorder, icon, placeHolder = "LVGvCjM_abV@cI%1V@kCtoM{V?jX" } = props;
  // An entry with a prompt but no preview image still takes the picture branch, with an undefined
  // source and the blur hash as placeholder. With neither, or with empty strings, the tile shows
  // the entry's icon, or "auto-fix" if it names none.
  const hasPicture = Boolean(item.prompt || item.previewImage);
  return (
    <Press
      accessibilityLabel={item.name}
      accessibilityState={{ selected: isSelected, busy: loading }}
      onPress={() => onPress?.(item.id)}
      style={[styles.tile, { width: uiKitTheme.space(width) }]}
    >
      <View style={[styles.square, { backgroundColor: item.backgroundColor ?? "#F2F2F2" }]}>
        {hasPicture ? (
          <Picture
            source={item.previewImage}
            size="smallpreview"
            placeholder={{ blurhash: placeHolder }}
            alt=""
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <Icon name={item.icon ?? "auto-fix"} color="white" />
        )}
        {hasPicture && icon && <Icon name={icon} color="white" style={styles.icon} />}
        {hasPicture && loading && (
          <AnimationView source={Animations.ChipLoading} style={StyleSheet.absoluteFill} />
        )}
        {hasPicture && isSelected && enableActiveBorder && <View style={styles.border} />}
        {isSelected && !disableOverlay && (
          <View style={styles.overlay}>
            <Icon name="radio-button-on" size={16} color="white" />
          </View>
        )}
      </View>
      <Text numberOfLines={2} style={[styles.name, bold && styles.bold, { color: textColor }]}>
        {loading ? "Styling.." : item.name}
      </Text>
    </Press>
  );
}

/**
 * The square hides its overflow so that the picture and the layers filling it are cut to the
 * rounded corners. The border repeats the same radius to follow that edge.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  tile: view({ marginRight: spacing.sm, gap: spacing.xs }),
  square: view({
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: borderRadius.lg,
  }),
  icon: text({ position: "absolute", top: "33%" }),
  border: view({
    ...StyleSheet.absoluteFill,
    borderWidth: 3,
    borderColor: "white",
    borderRadius: borderRadius.lg,
  }),
  overlay: view({
    ...StyleSheet.absoluteFill,
    alignItems: "flex-end",
    padding: spacing.xs,
    backgroundColor: "rgba(0, 0, 0, 0.4)",
  }),
  name: text({ fontSize: 11, lineHeight: 14, textAlign: "center" }),
  bold: text({ fontFamily: fontFamily.bold }),
}));
