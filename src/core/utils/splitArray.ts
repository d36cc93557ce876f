/** Cuts a list into pieces of `size`; the last one may be shorter. */
export function splitArray<Item>(list: readonly Item[], size: number): Item[][] {
  const pieces: Item[][] = [];
  for (let start = 0; start < list.length; start += size) pieces.push(list.slice(start, start + size));
  return pieces;
}
