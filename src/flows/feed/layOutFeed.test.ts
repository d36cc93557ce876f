/*
 * Pins the masonry's exact places and heights, so a change to the height formula or the column
 * rule shows up here. It also covers the growing list, the limit of twenty and items without a
 * result.
 */
import type { FeedItem } from "@/core/api/sessionTypes";
import { feedTileCount, layOutFeed } from "./layOutFeed";

const item = (id: number, outputImageIds = [`output_${id}`]): FeedItem => ({
  id: String(id),
  collectionId: "",
  renovationId: "",
  inputImageId: "input",
  outputImageIds,
  width: 4,
  height: 3,
  mode: "renovate",
});
const items = (count: number) => Array.from({ length: count }, (_, id) => item(id));
const places = (columns: { id: string }[][]) => columns.map((column) => column.map(({ id }) => id).join(" "));

test("tiles of scattered heights fill two columns, or the lowest of three", () => {
  const columns = layOutFeed(items(6), 2, 800);
  expect(places(columns)).toEqual(["0 2 4", "1 3 5"]);
  // Listed column by column, not by id. Tile 2 is second: 2 * 37 = 74, so 160 + 0.74 * 240 =
  // 337.6.
  expect(columns.flat().map(({ itemHeight }) => Math.round(itemHeight * 10) / 10)).toEqual([
    160, 337.6, 275.2, 248.8, 186.4, 364,
  ]);
  expect(places(layOutFeed(items(9), 3, 800))).toEqual(["0 3 6 8", "1 4 7", "2 5"]);
});

test("a longer list leaves the earlier tiles in place and ends at twenty; items without a result are left out", () => {
  // One count lies below the limit and one above, so the same pair tests steady places and the
  // cut.
  const [short, long] = [9, 27].map((count) => layOutFeed(items(count), 2, 915));
  short!.forEach((column, index) => expect(long![index]!.slice(0, column.length)).toEqual(column));
  expect(long!.flat()).toHaveLength(20);

  const unfinished = [item(0, []), ...items(2)];
  expect(layOutFeed(unfinished, 2, 800).flat()).toHaveLength(2);
  expect(feedTileCount(unfinished)).toBe(2);
});
