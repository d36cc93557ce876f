// Every result of the open project in a grid, to share or delete several at once. It keeps its selection for as long
// as its host keeps it mounted.
import { FlashList } from "@shopify/flash-list";
import { ActivityIndicator, useWindowDimensions, View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Row } from "@/components/layout/Row";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { spacing } from "@/theme/tokens";
import { PhotoTile, TILE_GAP } from "./PhotoTile";
import { usePhotoSelection } from "./usePhotoSelection";

/**
 * Used for the list and for the height calculation alike, so both agree on the number of rows.
 */
const COLUMNS = 3;
/**
 * Fixed, because the top bar and the footer are counted into the card's height before anything is
 * measured.
 */
const BAR_HEIGHT = 56;

type AllPhotosModalProps = {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Called from a tile's "View in Project" with no chip number and closeAfter set to true. This
   * component doesn't call onClose itself then; closing is left to whoever receives the call.
   */
  onImagePress?: (imageId: string, chipNumber: number | undefined, closeAfter: boolean) => void;
  /** Lists the workspace's copy of the project instead of the bubble state's. */
  isNonBubble?: boolean;
};

/**
 * The dialog only lays things out; picking, sharing and deleting all live in usePhotoSelection,
 * and its result is spread into the footer whole. A field added to that hook's result reaches
 * Footer without further wiring.
 */
export function AllPhotosModal({ isOpen, onClose, onImagePress, isNonBubble = false }: AllPhotosModalProps) {
  const photos = usePhotoSelection(isNonBubble);
  const { imageIds, selecting, selected } = photos;
  // Tiles are square, so a row is as high as a third of the grid's width. With 7 pictures and 360
  // of width that is ceil(7 / 3) = 3 rows of 120, plus 2 bars of 56: 472. The card's styles then
  // hold the result between 50% and 70% of the space, and the list scrolls when it needs more.
  const { width } = useWindowDimensions();
  // A recycling list has no height of its own.
  const height = 2 * BAR_HEIGHT + (Math.ceil(imageIds.length / COLUMNS) * (width - 2 * spacing.lg)) / COLUMNS;

  // A tile gets onToggle only while selecting, and its absence is what turns the tile from a
  // checkbox into a button. The menu actions of a tile work on that picture alone, whatever else
  // is selected.
  return (
    <OverlayWindow
      visible={isOpen}
      onRequestClose={onClose}
      onPressOutside={onClose}
      backdropColor="rgba(0, 0, 0, 0.8)"
    >
      <View style={[centred, styles.margin]}>
        <View accessibilityViewIsModal style={[styles.card, { height }]}>
          <Row justify="space-between" style={styles.bar}>
            <IconButton icon="close" label="Close" onPress={onClose} />
            <Press hitSlop={8} onPress={photos.toggleSelecting} style={styles.pill}>
              <Text style={styles.pillText}>{selecting ? "Cancel" : "Select"}</Text>
            </Press>
          </Row>
          {imageIds.length ? (
            <View style={styles.grid}>
              <FlashList
                data={imageIds}
                numColumns={COLUMNS}
                keyExtractor={(id) => id}
                maintainVisibleContentPosition={{ disabled: true }}
                renderItem={({ item: id, index }) => (
                  <PhotoTile
                    imageId={id}
                    label={`Renovation ${index + 1}`}
                    isSelected={selected.includes(id)}
                    onToggle={selecting ? () => photos.toggle(id) : undefined}
                    onView={() => onImagePress?.(id, undefined, true)}
                    onShare={() => photos.shareOne(id)}
                    onDelete={() => photos.deleteOne(id)}
                  />
                )}
              />
            </View>
          ) : (
            <View style={centred}>
              <Text style={styles.empty}>No renovations</Text>
            </View>
          )}
          <Row justify="center" style={styles.bar}>
            <Footer {...photos} />
          </Row>
        </View>
      </View>
    </OverlayWindow>
  );
}

/**
 * Shows one of three states, and their order matters: work in progress hides everything else, then
 * comes the plain count, and the share and delete buttons appear only while selecting.
 */
function Footer({ busy, selecting, selected, imageIds, ...photos }: ReturnType<typeof usePhotoSelection>) {
  // With the spinner in their place, the buttons can't be pressed a second time during a share or
  // a deletion.
  if (busy) return <ActivityIndicator size="small" accessibilityLabel="Working" />;
  if (!selecting) return <Text style={styles.count}>{`${imageIds.length} Renovations`}</Text>;
  // With nothing selected both buttons are grey and disabled, so this footer doesn't start sharing
  // or deleting with an empty list.
  const look = selected.length
    ? { color: Colors.primary }
    : { color: "gray", disabled: true, style: styles.disabled };
  return (
    <>
      <IconButton icon="share" label="Share" onPress={photos.shareSelected} {...look} />
      <Text aria-live="polite" style={styles.count}>
        {selected.length ? `${selected.length} selected` : "Select Items"}
      </Text>
      <IconButton icon="trash" label="Delete" onPress={photos.deleteSelected} {...look} />
    </>
  );
}

/**
 * The grid's negative margin of 1.25 on each side cancels the outer padding of the edge tiles, so
 * the pictures reach the card's sides. The footer text takes all the width between the two
 * buttons, which keeps it centred.
 */
const styles = createStyles(({ colors, borderRadius, fontFamily, textVariants }) => ({
  margin: view({ paddingHorizontal: spacing.lg }),
  card: view({
    width: "100%",
    minHeight: "50%",
    maxHeight: "70%",
    overflow: "hidden",
    borderRadius: borderRadius.xl,
    backgroundColor: colors.surface,
  }),
  bar: view({ height: BAR_HEIGHT, paddingHorizontal: spacing.sm }),
  pill: view({
    marginRight: spacing.xs,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[200],
  }),
  pillText: text({ ...textVariants.sm, fontFamily: fontFamily.medium }),
  grid: view({ flex: 1, marginHorizontal: -TILE_GAP / 2 }),
  empty: text({ ...textVariants.sm, color: colors.textSecondary }),
  count: text({ flex: 1, ...textVariants.sm, fontFamily: fontFamily.semibold, textAlign: "center" }),
  disabled: view({ opacity: 0.6 }),
}));
