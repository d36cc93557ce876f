// The older home's masonry of the feed.
import { memo } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { Thumbnail } from "@/components/pictures/thumbnail";
import { navigate } from "@/core/navigation";
import { type RouteParams, routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppSelector } from "@/store/hooks";
import { selectFeedList } from "@/store/session/sessionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { columns, placeInTwoColumns } from "./placeTiles";

/**
 * Each column goes through the full list of tiles and keeps those placed in it. The index
 * therefore counts across both columns, which makes the spoken labels unique.
 */
export function MobileFeedV2() {
  const { width, height } = useScreenDimensions();
  const tiles = placeInTwoColumns(useAppSelector(selectFeedList), height);
  // At a width of 400 the gap is 8 and each column 192. The 16 left over are spread by
  // `space-around` as 4 at each edge and 8 in the middle, so the gaps match in both directions.
  const gap = width * 0.02;
  return (
    <View role="group" aria-label="Inspiration Feed" style={styles.columns}>
      {columns.map((column) => (
        <View key={column} style={{ width: width * 0.48, gap, paddingBottom: gap }}>
          {tiles.map(
            (tile, index) =>
              tile.position === column && (
                <Tile
                  key={index}
                  label={`Inspiration ${index + 1}`}
                  height={tile.itemHeight}
                  imageAssetId={tile.outputImageIds[0] ?? ""}
                  inputImageId={tile.inputImageId}
                  aspectRatio={tile.width / tile.height}
                />
              ),
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * The route's parameters plus two props for display only. Those two are taken out before the rest
 * goes to the image screen, so any prop added here would travel along as a parameter.
 */
type TileProps = RouteParams["MobileFeedImageScreen"] & { label: string; height: number };

/** Takes plain values, since each page brings the earlier items again as new records. */
const Tile = memo(function Tile({ label, height, ...params }: TileProps) {
  // Built from the tile's own props, so the parent passes no callback, which would be new on each
  // render and defeat the memo.
  const open = () => {
    trackEvent("feed_item_press");
    navigate(routes.mobileFeedImageScreen, params);
  };
  // The height was worked out with the placement and is set outright, so a tile keeps its size
  // while its picture loads.
  return (
    <Press accessibilityLabel={label} activeScale={0.98} onPress={open}>
      <Thumbnail
        source={params.imageAssetId}
        size="original"
        transition={0}
        style={{ height, borderRadius: 8 }}
      />
    </Press>
  );
});

const styles = createStyles((theme) => ({
  columns: view({
    flexDirection: "row",
    justifyContent: "space-around",
    backgroundColor: theme.colors.gray[100],
  }),
}));
