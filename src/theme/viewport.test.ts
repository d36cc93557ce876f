/*
 * Checks `scalingFor` for upright and sideways windows: each row gives a width, a height and the
 * three rounded lengths.
 */
import { scalingFor } from "./viewport";

test.each([
  [375, 812, [100, 100, 100]],
  [375, 667, [100, 82, 82]],
  [360, 800, [96, 99, 99]],
  [768, 1024, [205, 126, 205]],
  [800, 360, [44, 213, 44]],
])("a length of 100 in a window of %d by %d", (width, height, lengths) => {
  const { vp, vph, vpa } = scalingFor(width, height);
  expect([vp(100), vph(100), vpa(100)]).toEqual(lengths);
});
