/** @jest-environment node */
import sharp from "sharp";
import { hidePlace } from "./hidePlace";

/** As an editor leaves it: the place stands in the details, and once more in a text. */
const text = `<x:xmpmeta xmlns:x="adobe:ns:meta/"><rdf:RDF xmlns:rdf="http://www.w3.org/1999/02/22-rdf-syntax-ns#">
<rdf:Description rdf:about="" xmlns:exif="http://ns.adobe.com/exif/1.0/" xmlns:xmp="http://ns.adobe.com/xap/1.0/"
 exif:GPSLatitude="51,30.43N" xmp:Label="Hall"><exif:GPSLongitude>0,7.65W</exif:GPSLongitude>
<xmp:Rating>5</xmp:Rating></rdf:Description></rdf:RDF></x:xmpmeta>`;

/**
 * Carries the place in three traces: "at home" in the EXIF details and two coordinates in the XMP
 * text. The maker and orientation 6 are there to survive.
 */
const photo = () =>
  sharp({ create: { width: 8, height: 4, channels: 3, background: "red" } })
    .withExif({ IFD0: { Make: "Phone" }, IFD3: { GPSLatitude: "51/1 30/1 26/1", GPSMapDatum: "at home" } })
    .withXmp(text)
    .withMetadata({ orientation: 6 });

/**
 * Searches the raw bytes and also the XMP as Sharp reads it, since compressed text would escape a
 * search of the bytes.
 */
const findPlace = async (file: Buffer) => {
  const { xmp } = await sharp(file, { failOn: "warning" }).metadata();
  return ["at home", "51,30", "7.65W"].filter((place) => file.includes(place) || xmp?.includes(place));
};

test.each(["jpeg", "webp", "png"] as const)(
  "a %s loses its place, stays the right way up and can be opened by strict readers",
  async (format) => {
    const file = await photo().toFormat(format).toBuffer();
    // Proves that all three traces are found beforehand; without it, the empty result below would
    // mean nothing.
    expect(await findPlace(file)).toHaveLength(3);
    expect(hidePlace(file)).toBe(true);
    expect(await findPlace(file)).toEqual([]);
    expect(hidePlace(file)).toBe(false);
    const { exif, orientation, xmp = "" } = await sharp(file).metadata();
    expect([orientation, exif?.includes("Phone")]).toEqual([6, true]);
    // Sharp writes a PNG's text compressed.
    if (format !== "png") expect(String(xmp)).toMatch(/xmp:Label="Hall">\s+<xmp:Rating>5</);
  },
);

test("so does a file in the other order of bytes, and one that only looks like it is left alone", () => {
  // Twelve bytes, high byte first: tag, type, a count of 1 and four bytes of value.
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
  // The place's list starts at byte 38: 8 for the header, 2 for the entry count, 24 for two
  // entries and 4 for the next list's address.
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
  // The header, the new count of 1 and the upright entry take 22 bytes; everything behind them is
  // zero.
  expect([...file]).toEqual([...details, 0, 1, ...upright, ...Array(file.length - 22).fill(0)]);
  // Announces 65,535 entries but ends at once, so reading fails and the file counts as having no
  // place.
  expect(hidePlace(new Uint8Array([...details, 255, 255, 1]))).toBe(false);
});
