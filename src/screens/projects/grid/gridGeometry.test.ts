/*
 * Checks the placing of rows and the handing on of views with short strings as rows and keys.
 */
import { handOn, placeRows } from "./gridGeometry";

test("cards stand in pairs, and a full row starts a new line after an odd one", () => {
  // Names longer than one letter are full rows 10 high, single letters are cards 100 high.
  const rows = ["Head", "a", "b", "c", "Next", "d"];
  const { cells, height } = placeRows(rows, String, (row) => ({
    isFullWidth: row.length > 1,
    height: row.length > 1 ? 10 : 100,
  }));
  // "c" stands alone at 110, so "Next" starts at 110 + 100 = 210 and "d" at 220, which ends the
  // grid at 320.
  expect(cells.map(({ top, isRight }) => `${top}${isRight ? " right" : ""}`)).toEqual([
    "0",
    "10",
    "10 right",
    "110",
    "210",
    "220",
  ]);
  expect(height).toBe(320);
});

test.each([
  ["at the start", [], ["a", "b"], ["a", "b"]],
  ["after a scroll", ["a", "b", "c"], ["b", "c", "d"], ["d", "b", "c"]],
  ["when a row goes", ["a", "b", "c"], ["a", "c"], ["a", "", "c"]],
  ["when rows come", ["a", "", "c"], ["x", "y", "a", "c"], ["a", "x", "c", "y"]],
])("views keep their rows %s", (_, shown, wanted, next) => {
  expect(handOn(shown, wanted)).toEqual(next);
});
