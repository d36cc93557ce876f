/*
 * Checks sizes for a window 400 wide, where an upright picture may take 400 * 0.75 - 60 = 240.
 */
import { imageAreaSize } from "./imageAreaSize";

test.each([
  ["a wide picture", 2, undefined, 400, 200],
  ["an upright one", 0.5, undefined, 240, 480],
  ["one that is too high for the screen", 0.5, 300, 150, 300],
  ["one of unknown shape", 0, undefined, 240, 0],
])("the place of %s", (_, ratio, maxHeight, width, height) => {
  expect(imageAreaSize(ratio, 400, maxHeight)).toEqual({ width, height });
});
