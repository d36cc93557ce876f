// Finds the things that stand out in a picture: the busiest cell of each third.
import sharp from "sharp";

type Point = { x: number; y: number };

const COLUMNS = 12;
const ROWS = 9;
const CELL = 8;
/** Half the width and height of a found area, as fractions of the picture. */
const REACH = 0.14;

/** Corners of each area, clockwise from the top left, as fractions. */
export async function findObjects(picture: Buffer): Promise<{ vertices: Point[] }[]> {
  const width = COLUMNS * CELL;
  const pixels = await sharp(picture)
    .autoOrient()
    .flatten()
    .greyscale()
    .resize(width, ROWS * CELL, { fit: "fill" })
    .raw()
    .toBuffer();
  const contrast = (column: number, row: number) => {
    const cell = Array.from({ length: CELL * CELL }, (_, index) => {
      const x = column * CELL + (index % CELL);
      const y = row * CELL + Math.floor(index / CELL);
      return pixels[y * width + x]!;
    });
    return Math.max(...cell) - Math.min(...cell);
  };
  return [0, 1, 2].map((third) => {
    const cells = Array.from({ length: (COLUMNS / 3) * ROWS }, (_, index) => ({
      column: (third * COLUMNS) / 3 + (index % (COLUMNS / 3)),
      row: Math.floor(index / (COLUMNS / 3)),
    }));
    const busiest = cells.reduce((best, cell) =>
      contrast(cell.column, cell.row) > contrast(best.column, best.row) ? cell : best,
    );
    const [x, y] = [(busiest.column + 0.5) / COLUMNS, (busiest.row + 0.5) / ROWS];
    const [left, right, top, bottom] = [x - REACH, x + REACH, y - REACH, y + REACH].map((edge) =>
      Math.min(1, Math.max(0, edge)),
    ) as [number, number, number, number];
    return {
      vertices: [
        { x: left, y: top },
        { x: right, y: top },
        { x: right, y: bottom },
        { x: left, y: bottom },
      ],
    };
  });
}
