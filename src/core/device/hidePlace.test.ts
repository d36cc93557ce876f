/** @jest-environment node */
import sharp from "sharp";
import { hidePlace } from "./hidePlace";

const photo = () =>
  sharp({ create: { width: 8, height: 4, channels: 3, background: "red" } })
    .withExif({ IFD0: { Make: "Phone" }, IFD3: { GPSLatitude: "51/1 30/1 26/1", GPSMapDatum: "at home" } })
    .withMetadata({ orientation: 6 });

test.each(["jpeg", "webp", "png"] as const)(
  "a %s loses its place and stays the right way up",
  async (format) => {
    const file = await photo().toFormat(format).toBuffer();
    expect(file.includes("at home")).toBe(true);
    expect(hidePlace(file)).toBe(true);
    expect(file.includes("at home")).toBe(false);
    expect(hidePlace(file)).toBe(false);
    const { exif, orientation } = await sharp(file).metadata();
    expect([orientation, exif?.includes("Phone")]).toEqual([6, true]);
  },
);

test("so does a file in the other order of bytes, and one that only looks like it is left alone", () => {
  const entry = (tag: number, type: number, value: number[]) => [
    tag >> 8,
    tag & 255,
    0,
    type,
    0,
    0,
    0,
    1,
    ...value,
  ];
  const upright = entry(0x112, 3, [0, 6, 0, 0]);
  const details = [0x4d, 0x4d, 0, 0x2a, 0, 0, 0, 8];
  const place = [0, 1, ...entry(5, 1, [1, 0, 0, 0]), 0, 0, 0, 0];
  const file = new Uint8Array([
    ...details,
    0,
    2,
    ...upright,
    ...entry(0x8825, 4, [0, 0, 0, 38]),
    0,
    0,
    0,
    0,
    ...place,
  ]);
  expect(hidePlace(file)).toBe(true);
  expect([...file]).toEqual([...details, 0, 1, ...upright, ...Array(file.length - 22).fill(0)]);
  expect(hidePlace(new Uint8Array([...details, 255, 255, 1]))).toBe(false);
});
