/** @jest-environment node */
import sharp from "sharp";
import { areaInside, drawMask } from "./drawMask";
import { cornersOf } from "./selectionGeometry";

/**
 * Raw data is one run of bytes, row after row, so a pixel's index is multiplied by the number of
 * channels.
 */
async function pixelsOf(mask: Uint8Array) {
  const { data, info } = await sharp(mask).greyscale().raw().toBuffer({ resolveWithObject: true });
  return { info, at: (x: number, y: number) => data[(y * info.width + x) * info.channels] };
}

test("a mask is as large as its box, white inside the outline and black outside", async () => {
  // A star drawn in one stroke runs around its middle twice.
  const star = [0, 2, 4, 1, 3].map((corner) => {
    // Corners lie 72 degrees apart, and the quarter turn taken off puts corner 0 at the top.
    const angle = (corner * 2 * Math.PI) / 5 - Math.PI / 2;
    return { x: 200 + 100 * Math.cos(angle), y: 300 + 100 * Math.sin(angle) };
  });
  const { info, at } = await pixelsOf(drawMask(star, { width: 379.6, height: 626.8 }));
  expect([info.width, info.height]).toEqual([380, 627]);
  // The middle, run around twice, stays white, as does the top tip. The point at y 390 lies below
  // the lower tips, which end near 381, and (130, 230) lies between two arms.
  expect([at(200, 300), at(200, 215), at(200, 390), at(130, 230), at(0, 0)]).toEqual([255, 255, 0, 0, 0]);
});

test("edges are exact, and what reaches past the box is cut off", async () => {
  const corners = [
    [10, 20],
    [110, 20],
    [110, 9000],
    [10, 9000],
  ];
  const outline = corners.map(([x, y]) => ({ x: x!, y: y! }));
  const { at } = await pixelsOf(drawMask(outline, { width: 900, height: 1200 }));
  // Pixel 9 has its middle at 9.5, before the edge at 10; pixel 109 has its at 109.5, still inside
  // 110.
  expect([at(9, 20), at(10, 19), at(10, 20), at(109, 1199), at(110, 30)]).toEqual([0, 0, 255, 255, 0]);
});

test("only what lies on the picture counts as selected", () => {
  const square = cornersOf({ x: 0, y: 10, width: 20, height: 20 });
  // The two overlap from 10 to 20 both ways.
  expect(areaInside(square, { x: 10, y: 0, width: 50, height: 20 })).toBe(100);
  expect(areaInside(square, { x: 10, y: 40, width: 50, height: 20 })).toBe(0);
});
