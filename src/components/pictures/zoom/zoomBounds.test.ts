/*
 * Checks the zoom arithmetic with plain numbers, on a 400 by 800 frame whose content is 400 by 300
 * at scale 1. That content fills the width but not the height, so the two axes reach their limits
 * at different scales.
 */
import { containedSize } from "@/core/utils/geometry";
import { clampOffset, offsetAbout, offsetLimit, resist } from "./zoomBounds";

const frame = { width: 400, height: 800 };
const content = { width: 400, height: 300 };

test("content can be moved only as far as it overhangs the frame", () => {
  expect(offsetLimit(content, frame, 1)).toEqual({ x: 0, y: 0 });
  // At 1.5 the content is 600 by 450: 200 too wide, so 100 each way, and still lower than the
  // frame, so y stays 0.
  expect(offsetLimit(content, frame, 1.5)).toEqual({ x: 100, y: 0 });
  expect(offsetLimit(content, frame, 3)).toEqual({ x: 400, y: 50 });
});

test("zooming about a point keeps it in place, within the limits", () => {
  // Taps at the frame's (100, 400) and (0, 0), measured from its middle.
  const zoomedAt = (x: number, y: number) =>
    clampOffset(offsetAbout({ x: 0, y: 0 }, 1.5, { x, y }), offsetLimit(content, frame, 1.5));
  expect(zoomedAt(-100, 0)).toEqual({ x: 50, y: 0 });
  // The corner alone would ask for (100, 200); the limit of 0 takes the y away.
  expect(zoomedAt(-200, -400)).toEqual({ x: 100, y: 0 });

  // Content that is zoomed and moved already: what was under the fingers goes where they go.
  const offset = { x: 30, y: -20 };
  const moved = offsetAbout(offset, 2, { x: 80, y: 10 }, { x: 90, y: 0 });
  expect(moved).toEqual({ x: 90 - 2 * (80 - 30), y: 0 - 2 * (10 + 20) });
});

test("a drag past the limit is held back", () => {
  expect(resist(150, 200, 0.1)).toBe(150);
  // 100 past the limit at a share of 0.1 adds 10 to 200.
  expect(resist(300, 200, 0.1)).toBe(210);
  expect(resist(-300, 200, 0)).toBe(-200);
});

test("a picture is fitted whole", () => {
  expect(containedSize({ width: 800, height: 600 }, frame)).toEqual(content);
});
