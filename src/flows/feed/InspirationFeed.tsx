/*
 * Shows the feed's sample images as a two-column masonry and opens the pressed one on its own
 * screen. The list comes from the store; useGradualCount decides how much of it is drawn, and
 * layOutFeed spreads that part over the columns. While the list is empty each column shows a
 * placeholder, or a retry notice takes their place once loading has failed. Loading further pages
 * is left to useFeedPaging, which works on the same store list.
 */
import { memo } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { SectionHeader } from "@/components/headers/SectionHeader";
import { Skeleton } from "@/components/loaders/Skeleton";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { NotLoaded } from "@/components/states/NotLoaded";
import { navigate } from "@/core/navigation";
import { type RouteParams, routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { getFeedListThunk } from "@/store/session/appThunks";
import { selectFeedList, selectFeedLoading, selectHasFailed } from "@/store/session/sessionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { calculateItemHeight, feedTileCount, layOutFeed } from "./layOutFeed";
import { useGradualCount } from "./useGradualCount";

/**
 * layOutFeed has a rule of its own for exactly two columns; another number switches it to filling
 * the lowest column.
 */
const columnCount = 2;
/**
 * Taken off each column's share of the width: a window 390 wide gives tiles of 390 / 2 - 28 = 167.
 * The row's space-around spreads what is left.
 */
const tileInset = 28;
/**
 * Shared by tiles and placeholders, so the corners stay the same when the pictures replace them.
 */
const tileRadius = 20;

export function InspirationFeed() {
  const { width, height } = useScreenDimensions();
  const dispatch = useAppDispatch();
  const list = useAppSelector(selectFeedList);
  // A failure counts only while there is nothing to show; when a later page fails, the tiles
  // already loaded stay without a notice.
  const isMissing = useAppSelector(selectHasFailed(getFeedListThunk)) && !list.length;
  // Cutting from the front is what keeps the growth steady: layOutFeed places a tile by the
  // earlier ones alone, so each added tile leaves the others where they are.
  const drawn = list.slice(0, useGradualCount(list.length));
  const columns = layOutFeed(drawn, columnCount, height);
  const tileWidth = width / columnCount - tileInset;

  return (
    <View role="group" aria-label="Image Sandbox">
      <SectionHeader title="Image Sandbox" subtitle="Play with edits to these sample images" />
      <View
        role="group"
        aria-label={`${feedTileCount(list)} sample images. Double tap any image to view and edit`}
        style={styles.columns}
      >
        {columns.map((tiles, column) => (
          <View key={column} style={{ width: tileWidth, gap: width * 0.03 }}>
            {tiles.map(({ id, inputImageId, outputImageIds, itemHeight, ...size }) => (
              <Tile
                key={id}
                {...{ id, inputImageId, itemHeight }}
                imageAssetId={outputImageIds[0]!}
                aspectRatio={size.width / size.height}
              />
            ))}
            {!list.length && !isMissing && <Placeholder index={column} windowHeight={height} />}
          </View>
        ))}
      </View>
      {isMissing && (
        <NotLoaded
          title="The sample images could not be loaded"
          onRetry={() => dispatch(getFeedListThunk())}
        />
      )}
    </View>
  );
}

/**
 * The route's own params plus what only the tile needs. All are plain values, which memo can
 * compare; an object or array built during render would defeat it.
 */
type TileProps = RouteParams["MobileFeedImageScreen"] & { id: string; itemHeight: number };

/** Each page brings the earlier items again, as new records: a tile takes plain values, so that it can stay as it is. */
const Tile = memo(function Tile({ id, itemHeight, ...pictures }: TileProps) {
  // Here pictures holds what remains without id and itemHeight, which is just what the image
  // screen takes as its params.
  const open = () => {
    trackEvent("feed_item_press");
    navigate(routes.mobileFeedImageScreen, pictures);
  };
  return (
    <Press
      accessibilityLabel={`Sample image ${id}. Double tap to view and edit`}
      accessibilityHint="Double tap to open image in editor"
      activeScale={0.98}
      onPress={open}
      style={styles.tile}
    >
      <FeedImage url={pictures.imageAssetId} height={itemHeight} />
    </Press>
  );
});

/** It comes in the size that the feed's image screen shows, which then has it at once. */
const FeedImage = ({ url, height }: { url: string; height: number }) => (
  <Thumbnail source={url} size="original" transition={0} style={[styles.tile, { height }]} />
);

/** Until the first page is there. */
function Placeholder({ index, windowHeight }: { index: number; windowHeight: number }) {
  // Read here and not in the feed, so a change of the loading flag alone does not lay out the
  // columns again.
  const isLoading = useAppSelector(selectFeedLoading);
  // The column number serves as list index, so the placeholders are as tall as the first two tiles
  // will be: 160 and 248.8 in a window 800 high.
  const height = calculateItemHeight(index, windowHeight);
  return (
    <Skeleton
      isLoading={isLoading}
      baseColor={Colors.gray[100]}
      highlightColor="#E4E7EC"
      layout={[{ key: "tile", width: "100%", height, borderRadius: tileRadius }]}
    />
  );
}

const styles = createStyles((theme) => ({
  columns: view({
    flexDirection: "row",
    justifyContent: "space-around",
    paddingHorizontal: theme.spacing.lg,
    paddingTop: theme.spacing.sm,
  }),
  tile: { borderRadius: tileRadius },
}));
