/*
 * Checks the tone derivation against fixed channel values, along with the limit of the swatch list
 * and the matching rules of the search.
 */
import type { PaintColor } from "@/core/api/projectTypes";
import { firstColorIds, searchColors } from "./colorLists";
import { deriveTone } from "@/core/utils/deriveTone";

// Each expected tone has four colours with an alpha of 1, so the 0.5 of the second base does not
// carry over into its tone.
test.each([
  ["rgba(240, 234, 214, 1)", ["241, 241, 213", "234, 243, 211", "242, 228, 212", "241, 221, 213"]],
  ["rgba(80,80,80,0.5)", ["84, 78, 76", "88, 80, 72", "86, 74, 77", "82, 78, 80"]],
  ["#ff0000", ["0, 0, 0", "0, 0, 0", "0, 0, 0", "0, 0, 0"]],
])("the tone of %s", (base, channels) => {
  expect(deriveTone(base)).toEqual(channels.map((rgb) => `rgba(${rgb}, 1)`));
});

test("the grid holds at most 48 colours, and always the selected one", () => {
  const group = Array.from({ length: 70 }, (_, id) => id);
  expect(firstColorIds(group, 10)).toEqual(group.slice(0, 48));
  expect(firstColorIds(group, 60)).toEqual([60, ...group.slice(0, 47)]);
  expect(firstColorIds(undefined, 60)).toEqual([60]);
});

const catalogue = [
  { id: 1, name: "Blue Moon", vendorName: "Behr", vendorColorId: "B7" },
  { id: 2, name: "Deep Blue", vendorName: "Sherwin-Williams", vendorColorId: "SW 6001" },
] as PaintColor[];

// The leading blank is part of what is sought: "Deep Blue" contains " blue", "Blue Moon" does not.
// A blank alone finds nothing.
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
