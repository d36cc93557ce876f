// The older home's masonry of the feed: two columns on a phone, three on a tablet.
import { memo, useState } from "react";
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
import {
  extendThreeColumns,
  type PlacedTile,
  placeInTwoColumns,
  type Position,
  threeColumns,
  twoColumns,
} from "./placeTiles";

export function MobileFeedV2() {
  const { height } = useScreenDimensions();
  const tiles = placeInTwoColumns(useAppSelector(selectFeedList), height);
  return <Masonry tiles={tiles} columns={twoColumns} share={0.48} transition={0} />;
}

/** Its heights are drawn by lot, so it keeps the tiles that it has placed. */
export function MobileFeedV2Ipad() {
  const { height } = useScreenDimensions();
  const list = useAppSelector(selectFeedList);
  const [tiles, setTiles] = useState<PlacedTile[]>([]);
  if (list.length > tiles.length) setTiles(extendThreeColumns(tiles, list, height));
  return <Masonry tiles={tiles} columns={threeColumns} share={0.315} transition={180} />;
}

type MasonryProps = {
  tiles: PlacedTile[];
  columns: readonly Position[];
  /** Of the window's width, for one column. */
  share: number;
  transition: number;
};

function Masonry({ tiles, columns, share, transition }: MasonryProps) {
  const { width } = useScreenDimensions();
  const gap = width * 0.02;
  return (
    <View role="group" aria-label="Inspiration Feed" style={styles.columns}>
      {columns.map((column) => (
        <View key={column} style={{ width: width * share, gap, paddingBottom: gap }}>
          {tiles.map(
            (tile, index) =>
              tile.position === column && (
                <Tile
                  key={index}
                  label={`Inspiration ${index + 1}`}
                  height={tile.itemHeight}
                  transition={transition}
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

type TileProps = RouteParams["MobileFeedImageScreen"] & { label: string; height: number; transition: number };

/** Takes plain values, since each page brings the earlier items again as new records. */
const Tile = memo(function Tile({ label, height, transition, ...params }: TileProps) {
  const open = () => {
    trackEvent("feed_item_press");
    navigate(routes.mobileFeedImageScreen, params);
  };
  return (
    <Press accessibilityLabel={label} activeScale={0.98} onPress={open}>
      <Thumbnail
        source={params.imageAssetId}
        size="original"
        transition={transition}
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
