// The regions of a picture that nobody has mapped: patches of like colour, named by where they lie.
import { apart, labsOf, type Lab } from "../pixels/colour";
import { groupsOf } from "../pixels/groups";
import { decode, sizeWithin, type Size } from "../pixels/raster";
import type { SceneEntry } from "../sceneLibrary";
import type { Layout, RegionKind } from "./layout";

const EDGE = 320;
/** How much a step in light counts against one in hue. */
const LIGHT = 0.45;
/** Smaller patches, as a share of the picture, join a neighbour. That leaves fewer than 256. */
const SMALLEST = 1 / 250;

/** `size` is a share of the picture, and the places are fractions of it. */
type Patch = { size: number; colour: Lab; x: number; y: number; top: number; bottom: number };

/** For each pixel, one pixel that stands for its patch. Neighbours join, the most alike first. */
function joinAlike(colours: Lab[], { width }: Size): number[] {
  const links = colours
    .flatMap((_, at) => [...((at + 1) % width ? [[at, at + 1]] : []), [at, at + width]] as [number, number][])
    .filter(([, other]) => other < colours.length)
    .map(([one, other]) => ({ one, other, step: apart(colours[one]!, colours[other]!, LIGHT) }))
    .sort((a, b) => a.step - b.step);
  const parents = [...colours.keys()];
  const sizes = colours.map(() => 1);
  const means = [...colours];
  const rootOf = (start: number) => {
    let at = start;
    while (parents[at] !== at) at = parents[at] = parents[parents[at]!]!;
    return at;
  };
  const rules: ((step: number, distance: number, smaller: number) => boolean)[] = [
    (step, distance, smaller) => step < 6 && distance < 3 + 12 / Math.sqrt(smaller),
    // Light fades across a wall without an edge.
    (step, distance) => distance < 5.5 || (step < 0.8 && distance < 9),
    (_, distance, smaller) => distance < 12 && smaller < colours.length * SMALLEST,
    (_, __, smaller) => smaller < colours.length * SMALLEST,
  ];
  for (const joins of rules) {
    for (const link of links) {
      const [one, other] = [rootOf(link.one), rootOf(link.other)];
      if (one === other) continue;
      const smaller = Math.min(sizes[one]!, sizes[other]!);
      if (!joins(link.step, apart(means[one]!, means[other]!, LIGHT), smaller)) continue;
      const share = sizes[other]! / (sizes[one]! += sizes[other]!);
      means[one] = means[one]!.map((value, axis) => value + (means[other]![axis]! - value) * share) as Lab;
      parents[other] = one;
    }
  }
  // Sunlight makes lighter patches of nearly their surface's hue, with that surface along most of their outline.
  const borders = links.flatMap(({ one, other }) => {
    const ends = [rootOf(one), rootOf(other)] as const;
    return ends[0] === ends[1] ? [] : [ends, [ends[1], ends[0]] as const];
  });
  for (const outline of groupsOf(borders, ([patch]) => patch)) {
    const longest = groupsOf(outline, ([, beside]) => beside).sort((a, b) => b.length - a.length)[0]!;
    const [patch, surface] = longest[0]!;
    const isInside = longest.length > outline.length * 0.4 && sizes[surface]! > sizes[patch]! * 3;
    if (isInside && means[patch]![0] > means[surface]![0] && apart(means[patch]!, means[surface]!, 0.15) < 13)
      parents[patch] = surface;
  }
  return parents.map((_, at) => rootOf(at));
}

function patchOf(pixels: number[], colours: Lab[], { width, height }: Size): Patch {
  const mean = (of: (at: number) => number) => pixels.reduce((sum, at) => sum + of(at), 0) / pixels.length;
  return {
    size: pixels.length / colours.length,
    colour: [0, 1, 2].map((axis) => mean((at) => colours[at]![axis]!)) as Lab,
    x: mean((at) => at % width) / width,
    y: mean((at) => at / width) / height,
    top: Math.floor(pixels[0]! / width) / height,
    bottom: (Math.floor(pixels.at(-1)! / width) + 1) / height,
  };
}

const isGreen = ({ colour: [, red, yellow] }: Patch) => red < -3 && yellow > 8;
const isSkyBlue = ({ colour: [light, , yellow] }: Patch) => light > 45 && yellow < -4;
const isPale = ({ colour: [light, , yellow] }: Patch) => light > 72 && yellow < 6;
const isGround = ({ y, bottom, size }: Patch) => y > 0.6 && bottom > 0.97 && size > 0.015;

/** The first rule that fits names a patch. */
const RULES: Record<SceneEntry["side"], [RegionKind, (patch: Patch) => boolean][]> = {
  interior: [
    ["floor", isGround],
    // The ceiling, and windows.
    ["other", ({ top, bottom, colour }) => (top === 0 && bottom < 0.25) || colour[0] > 96],
    ["wall", ({ y, top, size }) => y < 0.58 && top < 0.3 && size > 0.025],
    ["cabinet", ({ y, size }) => y > 0.25 && y < 0.75 && size > 0.012],
  ],
  exterior: [
    [
      "sky",
      (patch) => patch.y < 0.5 && (isSkyBlue(patch) ? patch.top < 0.3 : isPale(patch) && patch.top < 0.15),
    ],
    ["lawn", (patch) => isGreen(patch) && patch.y > 0.68],
    ["other", isGreen],
    ["paving", isGround],
    ["roof", ({ y, top, bottom, size }) => y < 0.42 && bottom - top < 0.25 && size > 0.01],
    ["siding", ({ y, size, colour }) => y < 0.75 && size > 0.006 && colour[0] > 25],
  ],
};

export async function guessLayout(
  picture: Size & { data: Buffer },
  side: SceneEntry["side"],
): Promise<Layout> {
  const size = sizeWithin(picture, EDGE);
  const colours = labsOf(await decode(picture.data, size));
  const roots = joinAlike(colours, size);
  const numbers = new Uint8Array(roots.length);
  const groups = groupsOf(roots.keys(), (at) => roots[at]);
  const regions = groups.map((pixels, number) => {
    for (const at of pixels) numbers[at] = number;
    const patch = patchOf(pixels, colours, size);
    return { kind: RULES[side].find(([, fits]) => fits(patch))?.[0] ?? "object", name: "" };
  });
  return { ...size, numbers, regions };
}
