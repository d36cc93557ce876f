// Which column a tile of the older home's feed stands in. A longer list never moves the tiles that were there.
import type { FeedItem } from "@/core/api/sessionTypes";
import { calculateItemHeight } from "@/flows/feed/layOutFeed";

export const columns = ["left", "right"] as const;

type PlacedTile = FeedItem & { position: (typeof columns)[number]; itemHeight: number };

const TOLERANCE = 130;

/** Left and right in turn, unless one column has fallen behind. */
export function placeInTwoColumns(list: readonly FeedItem[], windowHeight: number): PlacedTile[] {
  const heights = { left: 0, right: 0 };
  return list.map((item, index) => {
    const itemHeight = calculateItemHeight(index, windowHeight);
    const lead = heights.left - heights.right;
    const goesRight = Math.abs(lead) > TOLERANCE ? lead > 0 : index % 2 === 1;
    const position = goesRight ? "right" : "left";
    heights[position] += itemHeight;
    return { ...item, itemHeight, position };
  });
}
