// Where the rows of a two-column grid stand, and which of a few views shows which row.

export type RowSize = { height: number; isFullWidth: boolean };
export type Cell<Row> = RowSize & { key: string; row: Row; top: number; isRight: boolean };

export function placeRows<Row>(
  rows: readonly Row[],
  keyOf: (row: Row) => string,
  sizeOf: (row: Row) => RowSize,
) {
  const cells: Cell<Row>[] = [];
  let height = 0;
  for (const row of rows) {
    const size = sizeOf(row);
    const last = cells.at(-1);
    const isRight = !size.isFullWidth && last !== undefined && !last.isFullWidth && !last.isRight;
    const top = isRight ? last.top : height;
    cells.push({ ...size, key: keyOf(row), row, top, isRight });
    height = Math.max(height, top + size.height);
  }
  return { cells, height };
}

/**
 * The key that each view shows next. A view keeps its row while that is wanted, and then takes one that has no view;
 * without such a row it stays empty, as the empty key.
 */
export function handOn(shown: readonly string[], wanted: readonly string[]): string[] {
  const waiting = wanted.filter((key) => !shown.includes(key));
  const kept = shown.map((key) => (wanted.includes(key) ? key : (waiting.shift() ?? "")));
  return [...kept, ...waiting];
}
