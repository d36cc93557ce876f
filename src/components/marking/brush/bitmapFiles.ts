// Bitmaps as the picture files that the service takes and gives, in base64.
import { unzlibSync } from "fflate";
import { base64ToBytes, bytesToBase64 } from "@/core/utils/base64";
import { encodeBitmap } from "../selection/encodeBitmap";
import { type Bitmap, emptyBitmap, fillRow } from "./strokes";

/** White where there is ink, on black: what the drawing surface lets its colour through. */
export const stencilFile = ({ rows, width, height }: Bitmap) =>
  bytesToBase64(encodeBitmap(rows, width, height));

/** Black ink on white paper, for a mask and a sketch alike. A render changes only what a mask leaves white. */
export const drawingFile = (bitmap: Bitmap) =>
  stencilFile({ ...bitmap, rows: bitmap.rows.map((byte) => ~byte) });

/** By the colour type of a PNG file: grey, colour, and each with alpha. */
const channelCounts: Record<number, number> = { 0: 1, 2: 3, 4: 2, 6: 4 };

/** The dark pixels of a PNG file as the platforms write it: eight bits a channel, no palette, not interlaced. */
export function readMaskFile(base64: string): Bitmap {
  const bytes = base64ToBytes(base64);
  const file = new DataView(bytes.buffer);
  const bitmap = emptyBitmap({ width: file.getUint32(16), height: file.getUint32(20) });
  const channels = channelCounts[file.getUint8(25)];
  if (!channels || file.getUint8(24) !== 8 || file.getUint8(28)) throw new Error("Unsupported mask picture");

  const pixels = unzlibSync(pixelChunks(bytes, file));
  const length = bitmap.width * channels;
  let above: Uint8Array = new Uint8Array(length);
  for (let y = 0; y < bitmap.height; y += 1) {
    const start = y * (length + 1);
    const row = pixels.subarray(start + 1, start + 1 + length);
    const predict = predictors[pixels[start]!]!;
    // Only the first channel is read, and no filter mixes channels.
    for (let at = 0, x = 0; at < length; at += channels, x += 1) {
      row[at]! += predict(row[at - channels] ?? 0, above[at]!, above[at - channels] ?? 0);
      if (row[at]! < 128) fillRow(bitmap, y, x, x + 1, true);
    }
    above = row;
  }
  return bitmap;
}

function pixelChunks(bytes: Uint8Array, file: DataView) {
  const joined = new Uint8Array(bytes.length);
  let length = 0;
  for (let at = 8; at < bytes.length; at += file.getUint32(at) + 12) {
    if (String.fromCharCode(...bytes.subarray(at + 4, at + 8)) !== "IDAT") continue;
    joined.set(bytes.subarray(at + 8, at + 8 + file.getUint32(at)), length);
    length += file.getUint32(at);
  }
  return joined.subarray(0, length);
}

/** By the number of a row's filter: what a value was stored as the difference from. */
const predictors: ((left: number, above: number, corner: number) => number)[] = [
  () => 0,
  (left) => left,
  (_, above) => above,
  (left, above) => (left + above) >> 1,
  (left, above, corner) => {
    const fromLeft = Math.abs(above - corner);
    const fromAbove = Math.abs(left - corner);
    const fromCorner = Math.abs(left + above - 2 * corner);
    if (fromLeft <= fromAbove && fromLeft <= fromCorner) return left;
    return fromAbove <= fromCorner ? above : corner;
  },
];
