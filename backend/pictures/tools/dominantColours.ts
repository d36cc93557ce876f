// The colours that fill most of a picture, each with a place where it is.
import { heartOf } from "../pixels/area";
import { apart, labsOf, type Lab, type Rgb } from "../pixels/colour";
import { groupsOf } from "../pixels/groups";
import { decode, sizeWithin, type Size } from "../pixels/raster";

const MOST = 7;
const ROUNDS = 10;
/** Nearer colours are one to the eye, in sun and shade. */
const DISTINCT = 6;
const LIGHT = 0.6;

const meanOf = (colours: number[][]) =>
  [0, 1, 2].map((axis) => colours.reduce((sum, colour) => sum + colour[axis]!, 0) / colours.length);

const distances = (colour: Lab, centres: Lab[]) => centres.map((centre) => apart(colour, centre, LIGHT));

/** Each next centre is the colour that is both common and far from those before. */
function firstCentres(colours: Lab[]): Lab[] {
  const cells = groupsOf(colours, (colour) => colour.map((value) => Math.round(value / 8)).join())
    .filter((cell) => cell.length >= colours.length / 1000)
    .map((cell) => ({ colour: meanOf(cell) as Lab, weight: Math.sqrt(cell.length) }));
  const centres: Lab[] = [];
  while (centres.length < MOST) {
    const worth = cells.map(
      ({ colour, weight }) => weight * (Math.min(100, ...distances(colour, centres)) - DISTINCT),
    );
    if (Math.max(...worth) <= 0) break;
    centres.push(cells[worth.indexOf(Math.max(...worth))]!.colour);
  }
  return centres;
}

/** The commonest first; `place` is in fractions of the picture. */
export async function dominantColours(picture: Size & { data: Buffer }) {
  const small = await decode(picture.data, sizeWithin(picture, 128));
  const colours = labsOf(small);
  const groupsAround = (centres: Lab[]) =>
    groupsOf(colours.keys(), (at) => {
      const ways = distances(colours[at]!, centres);
      return ways.indexOf(Math.min(...ways));
    });
  let groups = groupsAround(firstCentres(colours));
  for (let round = 0; round < ROUNDS; round++) {
    groups = groupsAround(groups.map((group) => meanOf(group.map((at) => colours[at]!)) as Lab));
  }
  return groups
    .sort((one, other) => other.length - one.length)
    .map((group) => {
      const area = new Float32Array(colours.length);
      for (const at of group) area[at] = 1;
      const colour = meanOf(group.map((at) => [...small.data.subarray(at * 3, at * 3 + 3)])).map(
        Math.round,
      ) as Rgb;
      return { colour, place: heartOf(area, small) };
    });
}
