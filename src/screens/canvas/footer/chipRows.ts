// How many suggestion chips fit above the footer.
export const chipGap = 8;
export const seeAllWidthEstimate = 97;

/** Until a chip has been measured. */
export const estimateChipWidth = (name: string) => 48 + 7 * name.length;

/** Whether chips of these widths, in order, fit into that many rows. */
export function canFitWithinRows(widths: number[], rowWidth: number, maxRows: number): boolean {
  if (rowWidth <= 0) return false;
  let rows = 1;
  let line = 0;
  for (const width of widths) {
    line = line === 0 ? width : line + chipGap + width;
    if (line <= rowWidth) continue;
    rows += 1;
    line = width;
    if (rows > maxRows || width > rowWidth) return false;
  }
  return true;
}

type ChipRows = {
  items: { id: string; name: string }[];
  containerWidth: number;
  itemWidths: Record<string, number>;
  seeAllWidth: number;
  maxRows: number;
};

/** Fewer than all leave room for the chip that leads to the rest. */
export function getVisibleCountForMaxRows(chips: ChipRows): number {
  const { items, containerWidth, itemWidths, seeAllWidth, maxRows } = chips;
  const widths = items.map(({ id, name }) => itemWidths[id] ?? estimateChipWidth(name));
  const fits = (list: number[]) => canFitWithinRows(list, containerWidth, maxRows);

  let count = 0;
  while (count < widths.length && fits(widths.slice(0, count + 1))) count += 1;
  if (count === widths.length) return count;
  while (count > 0 && !fits([...widths.slice(0, count), seeAllWidth])) count -= 1;
  return count;
}
