/*
 * Checks the chip count against estimated widths first, then against a measured one.
 */
import { getVisibleCountForMaxRows } from "./chipRows";

const named = (...names: string[]) => names.map((name) => ({ id: name, name }));
/**
 * Estimated at 69, 90, 90, 83 and 83: in rows of 200 four fit, but the 97 of the last chip pushes
 * out the fourth.
 */
const five = named("Oak", "Marble", "Walnut", "Slate", "Brick");

test.each([
  ["nothing to show", [], 200, 0],
  ["a row that is not laid out yet", five, 0, 0],
  ["all of them", five.slice(0, 4), 200, 4],
  ["room left for the way to the rest", five, 200, 3],
  ["only the way to the rest", named("A material with a very long name", "Oak"), 200, 0],
])("%s", (_, items, containerWidth, count) => {
  const sizes = { itemWidths: {}, seeAllWidth: 97, maxRows: 2 };
  expect(getVisibleCountForMaxRows({ items, containerWidth, ...sizes })).toBe(count);
});

test("a measured width counts before the estimate", () => {
  const sizes = { containerWidth: 200, seeAllWidth: 97, maxRows: 2 };
  // Oak fills the first row; Marble and the last chip take 90 + 8 + 97 = 195 of the second,
  // leaving no place for Walnut.
  expect(getVisibleCountForMaxRows({ items: five, itemWidths: { Oak: 190 }, ...sizes })).toBe(2);
});
