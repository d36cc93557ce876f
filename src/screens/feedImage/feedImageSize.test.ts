/*
 * Checks feedImageSize in a room of 420 by 700.
 */
import { feedImageSize } from "./feedImageSize";

// 420 / 0.5 = 840 is too tall, so the width becomes 700 * 0.5 = 350.
test.each([
  ["a wide picture", 1.5, [420, 280]],
  ["one that is too tall for its room", 0.5, [350, 700]],
  ["an item without a size", NaN, [420, 315]],
] as const)("the pictures' size for %s", (_, ratio, [width, height]) => {
  expect(feedImageSize(ratio, { width: 420, height: 700 })).toEqual({ width, height });
});
