// Changes what a user circled, as an instruction says: takes it away, puts something there, or gives it a new finish.
import { findPicture, type StoredPicture } from "../pictureStore";
import {
  areaOfMask,
  blurred,
  both,
  boundsOf,
  extent,
  layOver,
  mapped,
  medianIn,
  type Area,
} from "../pixels/area";
import { apart, labOf, rgbOfHex, type Rgb } from "../pixels/colour";
import { copyOf, type Box, type Size } from "../pixels/raster";
import {
  areaOf,
  numbered,
  ofKind,
  sizesOf,
  type Photo,
  type Region,
  type RegionTest,
} from "../regions/layout";
import { closePhoto, openPhoto } from "../regions/photo";
import type { SceneEntry } from "../sceneLibrary";
import { finishNamedIn, mentions } from "../wishes";
import { markedRegions } from "./marked";
import { pieceNamedIn, setPiece } from "./pieces";
import { removeMarked } from "./removeObject";
import { repaint } from "./repaint";
import { facingOf, resurface } from "./resurface";

type AreaEdit = {
  /** White where the user marked. */
  mask: Buffer;
  prompt: string;
  materialId?: string;
  side?: SceneEntry["side"];
  /** Another number gives another picture for the same wish. */
  variant: number;
  /** A piece that is mostly marked changes as a whole, unless this is set. */
  staysInMask?: boolean;
};

/** For an instruction that names no colour. */
const FINISHES = ["#3f6470", "#b0603c", "#66754f", "#d9cfbd", "#c69a45", "#33425e", "#8d5560"].map(rgbOfHex);

const OTHER_WORDS: Record<string, string> = {
  sofa: "couch",
  cabinet: "cupboard",
  siding: "wall|facade",
  lawn: "grass",
  bath: "tub|bathtub",
  armchair: "chair",
  rug: "carpet",
};

const wordsFor = ({ kind, name }: Region) => {
  const word = kind === "object" ? name || kind : kind;
  return [word, OTHER_WORDS[word]].filter(Boolean).join("|");
};

/** What the instruction names inside the mark, else the piece that is circled, else the surface most marked. */
function targetsOf(photo: Photo, marked: Area, prompt: string): { numbers: number[]; isWhole: boolean } {
  const { regions, example } = photo.layout;
  const inside = sizesOf(photo, marked);
  const least = extent(marked) * 0.02;
  const touched = [...inside.keys()]
    .filter((number) => inside[number]! > least)
    .sort((a, b) => inside[b]! - inside[a]!);
  const isPiece: RegionTest = example ? ofKind("object", "door") : ofKind("object", "cabinet");
  const circled = markedRegions(photo, marked, isPiece);
  const named = touched.filter((number) => example && mentions(prompt, wordsFor(regions[number]!)));
  const numbers =
    [named, circled.slice(0, example ? 1 : undefined), touched.slice(0, 1)].find(({ length }) => length) ??
    [];
  return { numbers, isWhole: numbers.every((number) => circled.includes(number)) };
}

function newFinish({ raster }: Photo, area: Area, variant: number): Rgb {
  const old = labOf([0, 1, 2].map((channel) => medianIn(raster.data, area, 3, channel)) as Rgb);
  const others = FINISHES.filter((finish) => apart(labOf(finish), old) > 24);
  return others[variant % others.length]!;
}

async function refinish(photo: Photo, marked: Area, { prompt, materialId, variant }: AreaEdit) {
  const { numbers, isWhole } = targetsOf(photo, marked, prompt);
  const finish = finishNamedIn(prompt, materialId);
  const sample = finish.materialId && (await findPicture(`materials/${finish.materialId}`));
  const areas = numbers
    .map((number) => areaOf(photo, numbered(number)))
    .map((area) => (isWhole ? area : both(area, marked)));
  if (!areas[0]) return;
  // Two renders of one colour differ by a shade.
  const shade = [1, 0.86, 1.12][variant % 3]!;
  const colour = finish.colour
    ? (rgbOfHex(finish.colour).map((value) => value * shade) as Rgb)
    : newFinish(photo, areas[0], variant);
  for (const [turn, area] of areas.entries()) {
    const facing = facingOf(photo.layout.regions[numbers[turn]!]!);
    if (sample && facing) await resurface(photo, area, facing, { picture: sample.data, metres: 1 });
    else repaint(photo.raster, area, colour);
  }
}

/** The corners of a circle's box lie outside the circle. */
const inset = ({ left, top, width, height }: Box, share: number): Box => ({
  left: left + width * share,
  top: top + height * share,
  width: width * (1 - 2 * share),
  height: height * (1 - 2 * share),
});

const fadingInwards = (area: Area, size: Size, radius: number) =>
  mapped(blurred(area, size, radius), (share, at) => Math.max(0, 2 * share - 1) * area[at]!);

async function change(photo: Photo, marked: Area, bounds: Box, edit: AreaEdit) {
  const { prompt, variant, staysInMask } = edit;
  const { example } = photo.layout;
  const remove = () =>
    removeMarked(
      photo,
      marked,
      staysInMask ? fadingInwards(marked, photo.raster, bounds.width / 6) : undefined,
    );
  // In "replace the lamp with a plant", the plant is what is wanted.
  const [, replacement] = prompt.split(/\b(?:with|into|by)\b/i);
  const piece = pieceNamedIn(replacement ?? prompt);
  if (!replacement && mentions(prompt, "remove|delete|erase|get rid of")) return remove();

  const circled = markedRegions(photo, marked);
  const finish = finishNamedIn(replacement ?? prompt, edit.materialId);
  const isAdded = mentions(prompt, "add|put|place|hang");
  // "Make the chair blue" asks for no new chair.
  if (!piece || (finish.colour && !isAdded && !replacement)) return refinish(photo, marked, edit);

  if (example && circled.length && !isAdded) await remove();
  const isRound = extent(marked) < bounds.width * bounds.height * 0.9;
  const area = await setPiece(
    photo.raster,
    piece,
    inset(bounds, isRound && staysInMask ? 0.14 : 0.05),
    variant,
  );
  if (finish.colour && !piece.hangs && piece.name !== "plant")
    repaint(photo.raster, area, rgbOfHex(finish.colour));
}

/** As JPEG. Rejects when the mask is no picture. */
export async function editArea(picture: StoredPicture, edit: AreaEdit): Promise<Buffer> {
  const photo = await openPhoto(picture, edit.side ?? "interior");
  const { raster } = photo;
  const before = copyOf(raster);
  const marked = await areaOfMask(edit.mask, raster);
  const bounds = boundsOf(marked, raster);
  if (bounds) await change(photo, marked, bounds, edit);
  if (edit.staysInMask) {
    layOver(
      raster,
      mapped(fadingInwards(marked, raster, 2), (share) => 1 - share),
      before,
    );
  }
  return closePhoto(photo);
}
