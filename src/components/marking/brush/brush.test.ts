/** @jest-environment node */
import sharp from "sharp";
import { drawingFile, readMaskFile } from "./bitmapFiles";
import { emptyBitmap, hasInk, liftStroke, paintStrokes, placeStroke, type Stroke } from "./strokes";

/**
 * The shorter side makes one share 50 pixels, around (50, 25). The tests can share it because
 * `paintStrokes` copies the rows before it draws.
 */
const sheet = emptyBitmap({ width: 100, height: 50 });
/**
 * On the sheet, from (20, 10) to (80, 40) and 10 pixels wide.
 */
const slope: Stroke = {
  points: [
    { x: -0.6, y: -0.3 },
    { x: 0.6, y: 0.3 },
  ],
  width: 0.2,
  erases: false,
};
const dot: Stroke = { points: [{ x: 0, y: 0 }], width: 0.28, erases: false };

/**
 * Greyscale leaves one byte a pixel, so the index needs no channel count, but the file must be as
 * wide as `sheet`.
 */
async function brightness(file: string, x: number, y: number) {
  const pixels = await sharp(Buffer.from(file, "base64")).greyscale().raw().toBuffer();
  return pixels[y * sheet.width + x];
}

// In the last case the dot's middle is at x = 102 and its radius is 7, so row 25 would run to 109.
// A row has 13 bytes, or 104 bits: without the cut at the sheet's width, the rest would ink the
// start of row 26.
test.each<[what: string, strokes: Stroke[], x: number, y: number, isInk: boolean]>([
  ["on a line", [slope], 50, 25, true],
  ["within its width", [slope], 50, 29, true],
  ["beside it", [slope], 50, 32, false],
  ["in its round end", [slope], 16, 10, true],
  ["past the round end", [slope], 15, 5, false],
  ["under a mere touch", [dot], 55, 25, true],
  ["where it was rubbed out", [slope, { ...dot, erases: true }], 50, 25, false],
  ["next to what was rubbed out", [slope, { ...dot, erases: true }], 60, 30, true],
  ["in the row after a line that left the sheet", [{ ...dot, points: [{ x: 1.04, y: 0 }] }], 0, 26, false],
])("%s", async (_, strokes, x, y, isInk) => {
  const bitmap = paintStrokes(sheet, strokes);
  expect(await brightness(drawingFile(bitmap), x, y)).toBe(isInk ? 0 : 255);
});

test("a drawing that was rubbed out altogether is none", () => {
  expect(hasInk(paintStrokes(sheet, [dot]))).toBe(true);
  expect(hasInk(paintStrokes(sheet, [dot, { ...dot, width: 0.4, erases: true }]))).toBe(false);
});

test("a drawing on a square sheet keeps its shape on that of a photo", () => {
  const corner = { x: 10, y: 10 };
  const end = { x: 90, y: 50 };
  // In shares, (-0.4, -0.4) and (0.4, 0). The photo's shorter side is 200, so the first x becomes
  // 150 - 0.4 * 200 = 70.
  const drawn = liftStroke({ points: [corner, end], width: 4 }, { width: 100, height: 100 });
  expect(placeStroke(drawn, { width: 300, height: 200 })).toEqual({
    points: [
      { x: 70, y: 20 },
      { x: 230, y: 100 },
    ],
    width: 8,
  });
});

test("a stored mask comes back as it was drawn, from a file in colour", async () => {
  const drawn = paintStrokes(sheet, [slope, dot]);
  // Four channels and filtered rows make the reader skip channels and undo the filters.
  const stored = await sharp(Buffer.from(drawingFile(drawn), "base64"))
    .toColourspace("srgb")
    .ensureAlpha()
    .png({ adaptiveFiltering: true })
    .toBuffer();
  expect(readMaskFile(stored.toString("base64"))).toEqual(drawn);
});
