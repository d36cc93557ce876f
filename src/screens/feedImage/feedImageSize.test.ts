import { feedImageSize } from "./feedImageSize";

test.each([
  ["a phone", 1.5, [420, 900], false, [420, 280]],
  ["an upright tablet", 2, [800, 1280], true, [800, 400]],
  ["a wide tablet, a wide picture", 1.5, [1024, 750], true, [450, 300]],
  ["a wide tablet, a square picture", 1, [1024, 1000], true, [700, 700]],
  ["an item without a size", NaN, [400, 900], false, [400, 300]],
] as const)("the pictures' size for %s", (_, ratio, [width, height], isTablet, size) => {
  expect(feedImageSize(ratio, { width, height }, isTablet)).toEqual({ width: size[0], height: size[1] });
});
