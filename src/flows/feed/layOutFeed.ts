// The masonry of the feed's tiles. Where a tile stands and how tall it is depends on the tiles before it alone, so a
// longer list leaves the earlier ones in their places.
import type { FeedItem } from "@/core/api/sessionTypes";

/** Further items are never shown, nor asked for. */
export const MAX_FEED_TILES = 20;
/** How much taller the left of two columns may grow before the right one gets a tile. */
const tolerance = 130;

type FeedTile = FeedItem & { itemHeight: number };

const hasOutput = ({ outputImageIds }: FeedItem) => Boolean(outputImageIds?.[0]);

export const feedTileCount = (list: readonly FeedItem[]) =>
  Math.min(list.filter(hasOutput).length, MAX_FEED_TILES);

/** Between a fifth and a half of the window's height, scattered by the tile's place in the list. */
export function calculateItemHeight(index: number, windowHeight: number) {
  const tallest = windowHeight * 0.5;
  const lowest = tallest * 0.4;
  return lowest + (((index * 37) % 100) / 100) * (tallest - lowest);
}

function nextColumn(heights: number[]) {
  if (heights.length === 2) return heights[0]! - heights[1]! <= tolerance ? 0 : 1;
  return heights.indexOf(Math.min(...heights));
}

/** The tiles of each column, from left to right. */
export function layOutFeed(
  list: readonly FeedItem[],
  columnCount: number,
  windowHeight: number,
): FeedTile[][] {
  const columns: FeedTile[][] = Array.from({ length: columnCount }, () => []);
  const heights = columns.map(() => 0);
  list
    .filter(hasOutput)
    .slice(0, MAX_FEED_TILES)
    .forEach((item, index) => {
      const itemHeight = calculateItemHeight(index, windowHeight);
      const column = nextColumn(heights);
      heights[column]! += itemHeight;
      columns[column]!.push({ ...item, itemHeight });
    });
  return columns;
}
