// Photos of a phone say where they were taken, which is mostly the user's home. Their other details stay, as one of them
// says which side is up.

/** The entry that leads to the list of the place's entries. */
const PLACE = 0x8825;
const ENTRY = 12;
/** In bytes, by a value's type. */
const sizes = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];

/** Takes the place out of a picture file, whatever its format, and says whether there was one. */
export function hidePlace(file: Uint8Array) {
  let isFound = false;
  for (const [start, isLittleEndian] of detailsIn(file)) {
    try {
      isFound = wipePlace(file.subarray(start), isLittleEndian) || isFound;
    } catch {
      // These bytes only look like the beginning of details.
    }
  }
  return isFound;
}

/** They begin with "II*" or "MM*", by the order of their bytes. */
function* detailsIn(file: Uint8Array): Generator<[start: number, isLittleEndian: boolean]> {
  for (const [letter, ...rest] of [
    [0x49, 0x49, 0x2a, 0],
    [0x4d, 0x4d, 0, 0x2a],
  ] as const)
    for (let start = file.indexOf(letter); start >= 0; start = file.indexOf(letter, start + 1))
      if (rest.every((byte, index) => file[start + 1 + index] === byte)) yield [start, letter === 0x49];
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
