// Writes a black-and-white picture as a PNG file.
import { zlibSync } from "fflate";
import { crc32 } from "@/core/utils/crc32";

const signature = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];

const bigEndian = (value: number) => [value >>> 24, (value >>> 16) & 255, (value >>> 8) & 255, value & 255];

/** `rows` holds one bit for each pixel, highest first, and starts every row on a new byte. */
export function encodeBitmap(rows: Uint8Array, width: number, height: number): Uint8Array {
  const stride = rows.length / height;
  // Every row is preceded by the number of its filter: none.
  const filtered = new Uint8Array(rows.length + height);
  for (let y = 0; y < height; y += 1) {
    filtered.set(rows.subarray(y * stride, (y + 1) * stride), y * (stride + 1) + 1);
  }
  const oneBitGrey = [1, 0, 0, 0, 0];
  return join([
    signature,
    chunk("IHDR", [...bigEndian(width), ...bigEndian(height), ...oneBitGrey]),
    chunk("IDAT", zlibSync(filtered, { level: 1 })),
    chunk("IEND", []),
  ]);
}

function join(parts: ArrayLike<number>[]): Uint8Array {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

function chunk(name: string, content: ArrayLike<number>) {
  const named = join([[...name].map((letter) => letter.charCodeAt(0)), content]);
  return join([bigEndian(content.length), named, bigEndian(crc32(named))]);
}
