// The tiles of the library's grids: a picture with its name, and the tile that starts an upload.
import { LinearGradient } from "expo-linear-gradient";
import { useRef } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Press, type PressProps } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";

/**
 * In the units of `pageY`. A press that moved by exactly 20 still counts; only more than that is a
 * drag.
 */
const DRAG_DISTANCE = 20;

/** A sheet dragged with the mouse carries the tile along under it, and the browser takes the release for a click. */
function TilePress({ onPress, ...press }: PressProps) {
  // A ref, since writing it must not draw the tile again between the press and its release.
  const downY = useRef<number>(undefined);
  return (
    <Press
      {...press}
      onPressIn={({ nativeEvent }) => (downY.current = nativeEvent.pageY)}
      onPress={(event) => {
        const { pageY } = event.nativeEvent;
        // Pressed at 300 and released at 325, the tile has moved by 25 and the press is dropped;
        // released at 315 it goes through. Only vertical movement is measured. Without a recorded
        // start the press counts, so an activation that skips `onPressIn` still works.
        const wasDragged = downY.current !== undefined && Math.abs(pageY - downY.current) > DRAG_DISTANCE;
        // Forgotten before the handler runs, so that a later press without its own start is not
        // measured against this one.
        downY.current = undefined;
        if (!wasDragged) onPress?.(event);
      }}
    />
  );
}

/**
 * `style` and `children` are left out because the tile sets its own. The other press properties
 * pass through, except that `onPressIn` is taken by `TilePress` for its measuring.
 */
type LibraryTileProps = Omit<PressProps, "style" | "children"> & {
  name: string;
  /**
   * Without it the tile shows an icon in place of the picture.
   */
  picture?: string;
  /** What the tile is called in the screen reader's hint. */
  kind: "style" | "material" | "image";
  isSelected: boolean;
  /** What the hint says beyond selecting. */
  moreHint?: string;
};

/**
 * Selected, a tile named "Oak" is announced as "Oak, selected"; one with an empty name as "Image,
 * selected". The face is hidden from screen readers, so the name is not read a second time. The
 * remaining properties are spread after the labels, so a caller can replace those, but not the
 * style.
 */
export function LibraryTile({ name, picture, kind, isSelected, moreHint = "", ...press }: LibraryTileProps) {
  return (
    <TilePress
      accessibilityLabel={`${name || "Image"}${isSelected ? ", selected" : ""}`}
      accessibilityHint={`Double tap to ${isSelected ? "deselect" : "select"} this ${kind}${moreHint}`}
      aria-selected={isSelected}
      {...press}
      style={styles.tile}
    >
      <View aria-hidden style={styles.face}>
        {picture ? (
          <Thumbnail source={picture} transition={180} style={StyleSheet.absoluteFill} />
        ) : (
          <Icon name="image" size={28} color={theme.colors.gray[400]} />
        )}
        <LinearGradient
          colors={["transparent", "rgba(0, 0, 0, 0.5)"]}
          locations={[0.66, 1]}
          style={StyleSheet.absoluteFill}
        />
        <Text numberOfLines={1} variant="xs" style={styles.name}>
          {name}
        </Text>
        <View style={[styles.border, isSelected && styles.selectedBorder]} />
        {isSelected && (
          <View style={styles.badge}>
            <Icon name="check" size={16} color="white" />
          </View>
        )}
      </View>
    </TilePress>
  );
}

type UploadTileProps = { kind: "style" | "material"; isUploading: boolean; onPress: () => void };

/**
 * While uploading, a spinner takes the place of the icon and the word, and the tile is dimmed and
 * disabled, so a second upload cannot be started from it. `onPress` is called without the press
 * event.
 */
export function UploadTile({ kind, isUploading, onPress }: UploadTileProps) {
  return (
    <TilePress
      accessibilityLabel="Upload"
      accessibilityHint={`Double tap to upload a custom ${kind}`}
      disabled={isUploading}
      onPress={() => onPress()}
      style={[styles.tile, isUploading && styles.dimmed]}
    >
      <View style={styles.face}>
        {isUploading ? (
          <ActivityIndicator size="small" color={theme.colors.text} />
        ) : (
          <>
            <Icon name="cloud-upload-outline" size={26} />
            <Text variant="sm" style={styles.uploadLabel}>
              Upload
            </Text>
          </>
        )}
        <View style={styles.border} />
      </View>
    </TilePress>
  );
}

/**
 * Shared by the tile, its face and its border, whose corners must coincide.
 */
const radius = theme.borderRadius.xl;

/**
 * The border is a layer over the picture, so going from 1 to 2 on selection shifts nothing. The
 * face takes no pointer events; they land on the pressable around it.
 */
const styles = createStyles(({ colors, spacing, fontFamily }) => ({
  tile: view({ flex: 1, borderRadius: radius }),
  face: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    overflow: "hidden",
    borderRadius: radius,
    backgroundColor: colors.gray[100],
    pointerEvents: "none",
  }),
  border: view({
    position: "absolute",
    inset: 0,
    borderRadius: radius,
    borderWidth: 1,
    borderColor: "rgba(16, 24, 40, 0.08)",
  }),
  selectedBorder: view({ borderWidth: 2, borderColor: colors.secondary }),
  name: text({
    position: "absolute",
    left: 6,
    right: 6,
    bottom: spacing.sm,
    textAlign: "center",
    fontFamily: fontFamily.semibold,
    color: "white",
    // The gradient alone is too light over a white room.
    textShadowColor: "rgba(0, 0, 0, 0.7)",
    textShadowRadius: 4,
  }),
  badge: view({
    position: "absolute",
    top: spacing.sm,
    right: spacing.sm,
    padding: 2,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: "white",
    backgroundColor: colors.secondary,
  }),
  uploadLabel: text({ fontFamily: fontFamily.medium }),
  dimmed: view({ opacity: 0.5 }),
}));
