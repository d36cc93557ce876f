// The project's own picture and its results, newest first. It keeps the current one in sight.
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { type ReactNode, useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { Text } from "@/components/text/Text";
import { blurHash } from "@/core/constants";
import { useAppSelector } from "@/store/hooks";
import { selectInputImageId, type WorkspaceOutputImage } from "@/store/workspace/projectSelectors";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { selectIsRendering } from "../rendering";

/**
 * The side of a square tile and the height of the strip. Together with GAP, the right margin of
 * each tile, it makes the step of 62 in which the scroll offset is counted, so a change here moves
 * the tiles and the scroll target alike.
 */
const TILE = 58;
const GAP = 4;
/** How many tiles stay in sight before the current one. */
const LEAD = 2.8;

type OutputStripProps = {
  outputs: WorkspaceOutputImage[];
  /**
   * The "Original" tile counts as current when this is empty.
   */
  currentId: string | undefined;
  /** Without an id for the project's own picture. */
  onChoose: (imageId?: string) => void;
};

/**
 * The original is the list's header, the results are its items, and a placeholder is its footer
 * during a render. Two things scroll it: the effect below, when the current result or its place
 * changes, and a change of content size while rendering.
 */
export function OutputStrip({ outputs, currentId, onChoose }: OutputStripProps) {
  const inputId = useAppSelector(selectInputImageId);
  const isRendering = useAppSelector(selectIsRendering);
  const list = useRef<FlashListRef<WorkspaceOutputImage>>(null);
  // Gives -1 when the original is chosen or the id is not among the results, and the effect then
  // leaves the scroll position alone.
  const place = outputs.findIndex(({ imageId }) => imageId === currentId);

  useEffect(() => {
    // The added 1 counts the original's tile, which stands before the results. Index 0 gives (1 -
    // 2.8) * 62 = -111.6, which is raised to 0, and index 4 gives (5 - 2.8) * 62 = 136.4. The
    // divider and the padding of the content are not counted, so the lead is approximate.
    const centerOnClick = (index: number) =>
      list.current?.scrollToOffset({
        offset: Math.max(0, (index + 1 - LEAD) * (TILE + GAP)),
        animated: true,
      });
    // Both dependencies matter: a result added in front moves the current one to another place
    // under the same id, and a different result can become current at the same place.
    if (place >= 0) centerOnClick(place);
  }, [place, currentId]);

  // FlashList's keeping of the visible position is turned off because results are added at the
  // start, where it would hold the older tiles in view and leave the new one out of sight.
  return (
    <View role="group" aria-label="Results" style={styles.strip}>
      <FlashList
        ref={list}
        horizontal
        data={outputs}
        keyExtractor={({ imageId }) => imageId}
        showsHorizontalScrollIndicator={false}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={styles.content}
        // Only the placeholder is worth going to the end for: the newest result stands at the start.
        onContentSizeChange={() => isRendering && list.current?.scrollToEnd({ animated: true })}
        ListHeaderComponent={
          <Row>
            <Tile label="Original" imageId={inputId} isCurrent={!currentId} onPress={() => onChoose()}>
              <Text style={[styles.mark, styles.corner, styles.original]}>Original</Text>
            </Tile>
            {(isRendering || outputs.length > 0) && <View style={styles.divider} />}
          </Row>
        }
        ListFooterComponent={isRendering ? <LoadingPlaceHolders /> : null}
        renderItem={({ item: { imageId, upscaled }, index }) => (
          <Tile
            label={`Result ${index + 1}${upscaled ? ", 4K" : ""}`}
            imageId={imageId}
            isCurrent={imageId === currentId}
            onPress={() => onChoose(imageId)}
          >
            {imageId === currentId ? (
              <Icon name="radio-button-on" size={15} color="black" style={styles.top} />
            ) : (
              <Text style={[styles.mark, styles.top]}>{index + 1}</Text>
            )}
            {upscaled && <Text style={[styles.mark, styles.corner]}>4K</Text>}
          </Tile>
        )}
      />
    </View>
  );
}

type TileProps = {
  label: string;
  imageId: string | undefined;
  isCurrent: boolean;
  onPress: () => void;
  children: ReactNode;
};

/**
 * The children come after the veil, so the number, the icon and the 4K mark stay bright on a
 * darkened tile.
 */
const Tile = ({ label, imageId, isCurrent, onPress, children }: TileProps) => (
  <Press accessibilityLabel={label} aria-selected={isCurrent} onPress={onPress} style={styles.tile}>
    <Thumbnail
      source={imageId}
      size="smallpreview"
      blurhash={blurHash}
      transition={150}
      style={styles.picture}
    />
    {!isCurrent && <View style={styles.veil} />}
    {children}
  </Press>
);

const LoadingPlaceHolders = () => (
  <View accessible role="progressbar" aria-label="Rendering" style={[styles.tile, styles.placeholder]}>
    <AnimationView source={Animations.ImagePlaceHolderAnimation} style={styles.picture} />
  </View>
);

/**
 * The divider's margins come out even: the tile before it already adds GAP, so 4 + 2 on its left
 * meets GAP + 2 on its right.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily }) => ({
  strip: view({ height: TILE, marginVertical: 5 }),
  content: view({ paddingHorizontal: spacing.base }),
  tile: view({ marginRight: GAP, overflow: "hidden", borderRadius: borderRadius.base }),
  picture: image({ width: TILE, height: TILE }),
  placeholder: view({ backgroundColor: colors.gray[300] }),
  veil: view({ ...StyleSheet.absoluteFill, backgroundColor: "rgba(0,0,0,0.4)" }),
  divider: view({
    width: 1,
    height: 44,
    marginLeft: 2,
    marginRight: GAP + 2,
    backgroundColor: colors.gray[300],
  }),
  mark: text({
    fontSize: 10,
    fontFamily: fontFamily.bold,
    color: "white",
    textShadowColor: "rgba(0, 0, 0, 0.6)",
    textShadowRadius: 3,
  }),
  top: text({ position: "absolute", top: 3, left: 4 }),
  corner: text({ position: "absolute", right: 4, bottom: 3 }),
  original: text({ fontSize: 9 }),
}));
