// Lays a material on a floor, a wall or a roof: in the picture's perspective and under its light.
import sharp from "sharp";
import { blurredWithin, boundsOf, paintOver, type Area } from "../pixels/area";
import { decode, lightOf, sample, type Box, type Raster } from "../pixels/raster";
import type { Photo, Region, RegionKind } from "../regions/layout";
import { cameraOf, LOOK_SHAPE, WHOLE } from "../regions/survey";
import { lit, shadeOf, withRim } from "./repaint";

/** A picture of a material, and how many metres of it that shows. */
export type Surface = { picture: Buffer; metres: number };

/** `ground` lies flat, `side` stands along the view, and `front` and `slope` face it. */
type Facing = "ground" | "side" | "front" | "slope";

const FACINGS: Partial<Record<RegionKind, Facing>> = {
  floor: "ground",
  lawn: "ground",
  paving: "ground",
  wall: "front",
  siding: "front",
  roof: "slope",
};

/** Nothing for what is not flat. */
export const facingOf = ({ kind, name }: Region) =>
  name === "left" || name === "right" ? "side" : FACINGS[kind];

/** From a place in the picture, in fractions, to metres on the surface. */
type Projection = (x: number, y: number) => [number, number];

/** Rays at the horizon would meet the ground nowhere. */
const FLATTEST = 0.015;

function projectionOf({ layout, raster }: Photo, facing: Facing, bounds: Box): Projection {
  const { example } = layout;
  const shape = example ? LOOK_SHAPE : raster.width / raster.height;
  const crop = example?.crop ?? WHOLE;
  // An unknown photo was taken at eye level, with its horizon somewhat above where the ground ends.
  const horizon = Math.min(0.5, bounds.top / raster.height - 0.15);
  const { place, turn, lens, rise } = example
    ? cameraOf(example.look)
    : { place: [0, -5, 1.4], turn: 0, lens: 0.85, rise: (horizon - 0.5) / shape };
  const [east, north, up] = place as [number, number, number];
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  return (x, y) => {
    const right = (crop.left + x * crop.width - 0.5) / lens;
    const dz = ((0.5 - crop.top - y * crop.height) / shape + rise) / lens;
    const [dx, dy] = [right * cos - sin, right * sin + cos];
    if (facing === "ground") {
      const way = up / Math.max(FLATTEST, -dz);
      return [east + dx * way, north + dy * way];
    }
    const way = facing === "side" ? 2.4 / Math.max(FLATTEST, Math.abs(dx)) : -north / dy;
    const height = -(up + dz * way) * (facing === "slope" ? 2 : 1);
    return [facing === "side" ? dy * way : east + dx * way, height];
  };
}

/** The material at ever half the size: far away, one pixel stands for much of it. */
const SIZES = [448, 224, 112, 56, 28, 14, 7];

/** Every other copy is mirrored, so that no seam shows. */
const folded = (value: number) => Math.abs(value - 2 * Math.round(value / 2));

function spread(
  levels: Raster[],
  project: Projection,
  metres: number,
  { width, height }: Raster,
  area: Area,
) {
  const colours = new Float32Array(area.length * 3);
  area.forEach((share, at) => {
    if (!share) return;
    const [x, y] = [at % width, Math.floor(at / width)];
    const [one, other] = [0.25, 0.75].map((part) => project((x + part) / width, (y + part) / height));
    const texels = (Math.hypot(one![0] - other![0], one![1] - other![1]) / metres) * SIZES[0]!;
    const level = levels[Math.min(levels.length - 1, Math.floor(Math.log2(Math.max(1, texels))))]!;
    for (const [u, v] of [one!, other!]) {
      const [across, down] = [folded(u / metres) * level.width, folded(v / metres) * level.height];
      for (let c = 0; c < 3; c++) colours[at * 3 + c]! += sample(level.data, level, across, down, 3, c) / 2;
    }
  });
  return colours;
}

export async function resurface(photo: Photo, area: Area, facing: Facing, { picture, metres }: Surface) {
  const { raster } = photo;
  const bounds = boundsOf(area, raster);
  if (!bounds) return;
  const levels = await Promise.all(SIZES.map((width) => decode(picture, { width, height: width })));
  const covered = withRim(area, raster);
  const colours = spread(levels, projectionOf(photo, facing, bounds), metres, raster, covered);
  // Blurred, so that the old joints and grain go and the shadows stay.
  const shade = shadeOf(blurredWithin(lightOf(raster), area, raster, raster.width / 220), area);
  paintOver(raster, covered, (at, channel) => lit(colours[at * 3 + channel]!, shade[at]!));
  photo.layout = { ...photo.layout, isResurfaced: true };
}

/** The lower right corner of a picture: where a sample shows its ground without plants. */
export async function cornerOf(picture: Buffer, share: number): Promise<Buffer> {
  const { width, height } = await sharp(picture).metadata();
  const edge = Math.round(Math.min(width, height) * share);
  return sharp(picture)
    .extract({ left: width - edge, top: height - edge, width: edge, height: edge })
    .toBuffer();
}
