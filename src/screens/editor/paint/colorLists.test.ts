/*
 * Pins the limit of the swatch list and the matching rules of the search, on ids and a two-colour
 * catalogue small enough to trace by hand.
 */
import type { PaintColor } from "@/core/api/projectTypes";
import { firstColorIds, searchColors } from "./colorLists";

test("the grid holds at most 48 colours, and always the selected one", () => {
  const group = Array.from({ length: 70 }, (_, id) => id);
  expect(firstColorIds(group, 10)).toEqual(group.slice(0, 48));
  // Id 60 lies past the first 48, so it takes the front and 47 of the group follow.
  expect(firstColorIds(group, 60)).toEqual([60, ...group.slice(0, 47)]);
  expect(firstColorIds(undefined, 60)).toEqual([60]);
});

const catalogue = [
  { id: 1, name: "Blue Moon", vendorName: "Behr", vendorColorId: "B7" },
  { id: 2, name: "Deep Blue", vendorName: "Sherwin-Williams", vendorColorId: "SW 6001" },
] as PaintColor[];

test.each([
  ["BLUE", "", [1, 2]],
  [" blue", "", [2]],
  ["blue", "Behr", [1]],
  ["sherwin", "", [2]],
  ["b7", "", [1]],
  [" ", "", []],
])("searching %j of the maker %j", (text, vendor, ids) => {
  expect(searchColors(catalogue, text, vendor).map(({ id }) => id)).toEqual(ids);
});
