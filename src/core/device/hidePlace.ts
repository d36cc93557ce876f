// Photos of a phone say where they were taken, which is mostly the user's home. Their other details stay, as one of them
// says which side is up.
import { bytesToLetters } from "@/core/utils/base64";
import { crc32 } from "@/core/utils/crc32";

/** The entry that leads to the list of the place's entries. */
const PLACE = 0x8825;
const ENTRY = 12;
const SPACE = 0x20;
/** In bytes, by a value's type. */
const sizes = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];

/** Takes the place out of a picture file, whatever its format, and says whether there was one. */
export function hidePlace(file: Uint8Array) {
  const parts = [...partsOfPng(file)];
  const isFound = [wipeDetails(file), wipeText(file), wipeHiddenText(file, parts)].includes(true);
  // Strict readers refuse a file with a wrong checksum.
  if (isFound)
    for (const { view, start, end } of parts) view.setUint32(end, crc32(file.subarray(start - 4, end)));
  return isFound;
}

const toBytes = (letters: string) => Array.from(letters, (letter) => letter.charCodeAt(0));

function* placesOf(sign: string, file: Uint8Array) {
  const [first, ...rest] = toBytes(sign);
  for (let start = file.indexOf(first!); start >= 0; start = file.indexOf(first!, start + 1))
    if (rest.every((byte, index) => file[start + 1 + index] === byte)) yield start;
}

/** The details begin with these, by the order of their bytes. */
const detailsSigns = [
  ["II*\0", true],
  ["MM\0*", false],
] as const;

function wipeDetails(file: Uint8Array) {
  let isFound = false;
  for (const [sign, isLittleEndian] of detailsSigns)
    for (const start of placesOf(sign, file))
      try {
        isFound = wipePlace(file.subarray(start), isLittleEndian) || isFound;
      } catch {
        // These bytes only look like the beginning of details.
      }
  return isFound;
}

/** An editor writes the details once more, as XML: each is an attribute, or an element. */
const placeInText =
  /\s[\w.-]+:gps\w*\s*=\s*("[^"]*"|'[^']*')|<([\w.-]+:gps\w*)(\s[^>]*)?(\/>|>[^]*?<\/\2\s*>)/gi;

function wipeText(file: Uint8Array) {
  let isFound = false;
  for (const start of placesOf("<rdf:RDF", file)) {
    const { value: length } = placesOf("</rdf:RDF", file.subarray(start)).next();
    const text = bytesToLetters(file.subarray(start, start + (length ?? 0)));
    for (const { index, 0: place } of text.matchAll(placeInText)) {
      file.fill(SPACE, start + index, start + index + place.length);
      isFound = true;
    }
  }
  return isFound;
}

type Part = { view: DataView; start: number; end: number };

/** A PNG's parts around its picture. A part's length and its name stand before it, and a checksum of both behind it. */
function* partsOfPng(file: Uint8Array): Generator<Part> {
  const view = new DataView(file.buffer, file.byteOffset, file.byteLength);
  const textAt = (at: number) => bytesToLetters(file.subarray(at, at + 4));
  if (textAt(0) !== "\x89PNG") return;
  for (let start = 16, name; (name = textAt(start - 4)) !== "IEND";) {
    const end = start + view.getUint32(start - 8);
    if (name !== "IDAT") yield { view, start, end };
    start = end + 12;
  }
}

/** By their name and first words: text that is compressed, or holds the details as a row of figures. */
const hiddenText = /^(zTXt|iTXt[^\0]+\0\x01|tEXtRaw profile[^\0]+\0\s*\S)/;

/** Text that cannot be searched goes as a whole. */
function wipeHiddenText(file: Uint8Array, parts: Part[]) {
  const headOf = ({ start, end }: Part) =>
    bytesToLetters(file.subarray(start - 4, Math.min(start + 100, end)));
  const hidden = parts.filter((part) => hiddenText.test(headOf(part)));
  for (const { start, end } of hidden) {
    file.set(toBytes("tEXt"), start - 4);
    file.fill(SPACE, file.indexOf(0, start) + 1, end);
  }
  return hidden.length > 0;
}

function wipePlace(details: Uint8Array, isLittleEndian: boolean) {
  const view = new DataView(details.buffer, details.byteOffset, details.byteLength);
  const short = (at: number) => view.getUint16(at, isLittleEndian);
  const long = (at: number) => view.getUint32(at, isLittleEndian);
  /** A list begins with its length. */
  const endOf = (list: number) => list + 2 + short(list) * ENTRY;

  const list = long(4);
  // The address of the next list follows.
  const end = endOf(list) + 4;
  let entry = list + 2;
  while (entry < end - 4 && short(entry) !== PLACE) entry += ENTRY;
  if (entry >= end - 4) return false;

  const place = long(entry + 8);
  for (let at = place + 2; at < endOf(place); at += ENTRY) {
    const length = (sizes[short(at + 2)] ?? 0) * long(at + 4);
    // A shorter value stands in the entry itself.
    if (length > 4) details.fill(0, long(at + 8), long(at + 8) + length);
  }
  details.fill(0, place, endOf(place));
  details.copyWithin(entry, entry + ENTRY, end).fill(0, end - ENTRY, end);
  view.setUint16(list, short(list) - 1, isLittleEndian);
  return true;
}
