// Decoders draw what there is of a broken picture, and leave the rest black or grey. The file itself tells.

/** Whether a JPEG, PNG or WebP file ends before its picture does, as a broken download leaves it. */
export function isCutOff(file: Uint8Array) {
  const view = new DataView(file.buffer, file.byteOffset, file.byteLength);
  const textAt = (at: number) => String.fromCharCode(...file.subarray(at, at + 4));
  try {
    if (textAt(0) === "RIFF") return view.getUint32(4, true) + 8 > file.length;
    if (textAt(0) === "\x89PNG") {
      let chunk = 8;
      while (textAt(chunk + 4) !== "IEND") chunk += view.getUint32(chunk) + 12;
      return false;
    }
    return view.getUint16(0) === 0xffd8 && !hasEnd(file, scanOf(view));
  } catch {
    // Read past the end of the file.
    return true;
  }
}

/** Where a JPEG's picture begins, behind its details, which may hold a smaller picture with an end of its own. */
function scanOf(view: DataView) {
  let segment = 2;
  for (let mark; (mark = view.getUint16(segment)) !== 0xffda;)
    // Filling may stand before a mark.
    segment += mark === 0xffff ? 1 : view.getUint16(segment + 2) + 2;
  return segment;
}

/** From behind, where it mostly stands: a phone may write a film after it. */
function hasEnd(file: Uint8Array, start: number) {
  for (let at = file.length - 2; at > start; at--)
    if (file[at] === 0xff && file[at + 1] === 0xd9) return true;
  return false;
}
