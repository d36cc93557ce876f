// Which column a tile of the older feeds stands in. A longer list never moves the tiles that were there.
import type { FeedItem } from "@/core/api/sessionTypes";
import { calculateItemHeight } from "@/flows/feed/layOutFeed";

export const threeColumns = ["left", "center", "right"] as const;
export const twoColumns = ["left", "right"] as const;

export type Position = (typeof threeColumns)[number];
export type PlacedTile = FeedItem & { position: Position; itemHeight: number };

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

/** The first column, shortest first, that would end near both others; else the shortest, among equals the last. */
export function determinePosition(
  { itemHeight }: Pick<PlacedTile, "itemHeight">,
  heights: Record<Position, number>,
  tolerance = TOLERANCE,
): Position {
  const shortest = threeColumns.reduce((choice, next) => (heights[choice] < heights[next] ? choice : next));
  const endsNearOthers = (column: Position) =>
    threeColumns.every(
      (other) => other === column || Math.abs(heights[column] + itemHeight - heights[other]) <= tolerance,
    );
  return [shortest, ...threeColumns].find(endsNearOthers) ?? shortest;
}

/** `placed`, followed by the items of the list beyond it, each between a fifth and a half of the window high. */
export function extendThreeColumns(
  placed: readonly PlacedTile[],
  list: readonly FeedItem[],
  windowHeight: number,
) {
  const heights = { left: 0, center: 0, right: 0 };
  for (const { position, itemHeight } of placed) heights[position] += itemHeight;
  const added = list.slice(placed.length).map((item): PlacedTile => {
    const itemHeight = windowHeight * (0.2 + Math.random() * 0.3);
    const position = determinePosition({ itemHeight }, heights);
    heights[position] += itemHeight;
    return { ...item, itemHeight, position };
  });
  return [...placed, ...added];
}
