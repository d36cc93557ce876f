/*
 * Compares results as x, y, width and height. The table calls the functions while it is being
 * built, so an exception in one of them would stop the whole table, not fail one row.
 */
import { firstFrame, moveFrame, resizeFrame, scaleFrame, toPixels } from "./frameGeometry";

const picture = { width: 400, height: 300 };
/**
 * There are 100 points free on all four sides, so the far drag ends at x 200. With the bottom edge
 * at 200, a height of 48 puts y at 152.
 */
const frame = { x: 100, y: 100, width: 200, height: 100 };

test.each([
  ["a drag stops at the picture's edge", moveFrame(frame, 500, -500, picture), [200, 0, 200, 100]],
  [
    "a corner leaves the opposite one in place",
    resizeFrame(frame, { x: 0, y: 0 }, [-20, 10], picture, false),
    [80, 110, 220, 90],
  ],
  [
    "a corner stops at the edge",
    resizeFrame(frame, { x: 1, y: 1 }, [999, 999], picture, false),
    [100, 100, 300, 200],
  ],
  [
    "a frame stays large enough to hold",
    resizeFrame(frame, { x: 1, y: 0 }, [-999, 999], picture, false),
    [100, 152, 48, 48],
  ],
  [
    "a square stays square",
    resizeFrame(firstFrame(picture, true), { x: 1, y: 1 }, [-100, -50], picture, true),
    [50, 0, 250, 250],
  ],
  ["zooming keeps the shape inside the picture", scaleFrame(frame, 9, picture), [0, 50, 400, 200]],
  [
    "the cut is measured in the picture's own pixels",
    toPixels(frame, picture, { width: 1601, height: 1201 }),
    [400, 400, 801, 400],
  ],
])("%s", (_, { x, y, width, height }, expected) => {
  expect([x, y, width, height]).toEqual(expected);
});
