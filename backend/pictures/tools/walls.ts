// Finds the walls of a room and paints them one by one.
import { heartOf } from "../pixels/area";
import type { Rgb } from "../pixels/colour";
import { sizeWithin } from "../pixels/raster";
import { coverage, numbered, ofKind, visible, type Photo } from "../regions/layout";
import { repaintRegions } from "./repaint";

const MOST_WALLS = 6;

/** The walls' regions, always in the same order. Where nothing looks like a wall, the largest patch stands in. */
export function wallsOf(photo: Photo): number[] {
  const walls = visible(photo, ofKind("wall", "siding"), 0.004);
  return walls.length ? walls.slice(0, MOST_WALLS) : visible(photo, () => !photo.layout.example).slice(0, 1);
}

/** The app hangs a marker from its top left corner, and a marker is about this wide against the picture's longer edge. */
const MARKER = 0.085;

/** Where each wall's marker goes, in fractions of the picture. */
export function markersOf({ layout }: Photo, walls: number[]) {
  const size = sizeWithin(layout, 160);
  const longer = Math.max(size.width, size.height);
  const corner = (middle: number, marker: number) => Math.max(0, Math.min(1 - marker, middle - marker / 2));
  return walls.map((wall) => {
    const { x, y } = heartOf(coverage(layout, numbered(wall), size), size);
    return { x: corner(x, (MARKER * longer) / size.width), y: corner(y, (MARKER * longer) / size.height) };
  });
}

export const paintWalls = (photo: Photo, walls: number[], colours: Rgb[]) =>
  repaintRegions(
    photo,
    walls.map((number, turn) => ({ number, colour: colours[turn]! })),
  );
