// Pieces cut out of the example rooms and set into another picture.
import { blurred, boundsOf, mapped, paintOver, layOver, type Area } from "../pixels/area";
import { cut, stretched, type Box, type Raster } from "../pixels/raster";
import { areaOf, numbered, visible } from "../regions/layout";
import { surveyedPhoto } from "../regions/survey";
import { mentions } from "../wishes";

/** `words` ask for it. In each of its `looks` nothing stands in front of the largest region of that `name`. */
type Piece = { words: string; name: string; looks: string[]; hangs?: boolean };

const looks = (folder: string, names: string) => names.split(" ").map((name) => `${folder}/${name}`);

const pieces: Piece[] = [
  { words: "plant|tree|palm", name: "plant", looks: looks("living-room", "modern mid-century industrial") },
  { words: "armchair|chair|seat", name: "armchair", looks: looks("living-room", "modern art-deco bohemian") },
  { words: "lamp", name: "lamp", looks: looks("living-room", "original") },
  { words: "sideboard|dresser", name: "sideboard", looks: looks("living-room", "original") },
  { words: "bed", name: "bed", looks: looks("bedroom", "modern original") },
  { words: "mirror", name: "mirror", looks: looks("bathroom", "modern"), hangs: true },
  {
    words: "picture|painting|art(?! deco)|artwork|poster",
    name: "picture",
    looks: [...looks("living-room", "modern coastal"), ...looks("dining-room", "modern")],
    hangs: true,
  },
];

export const pieceNamedIn = (text: string) => pieces.find(({ words }) => mentions(text, words));

/** Darkens the ground along the foot of a box. */
export function castShadow(raster: Raster, { left, top, width, height }: Box) {
  const [x, y] = [left + width / 2, top + height - width * 0.05];
  const shadow = mapped(new Float32Array(raster.width * raster.height), (_, at) =>
    Math.hypot(((at % raster.width) - x) / (width * 0.48), (at / raster.width - y) / (width * 0.09)) < 1
      ? 0.3
      : 0,
  );
  paintOver(raster, blurred(blurred(shadow, raster, width * 0.04), raster, width * 0.04), () => 0);
}

/** As large as fits into the box: hanging in its middle, or standing on its foot. */
export async function setPiece(raster: Raster, piece: Piece, into: Box, variant: number): Promise<Area> {
  const [folder, name] = piece.looks[variant % piece.looks.length]!.split("/") as [string, string];
  const source = await surveyedPhoto({ folder, name });
  const outline = areaOf(source, numbered(visible(source, (region) => region.name === piece.name)[0]!));
  const own = boundsOf(outline, source.raster)!;
  const scale = Math.min(into.width / own.width, into.height / own.height);
  const [width, height] = [own.width * scale, own.height * scale];
  const left = into.left + (into.width - width) / 2;
  const top = into.top + (into.height - height) / (piece.hangs ? 2 : 1);
  if (!piece.hangs) castShadow(raster, { left, top, width, height });
  // The whole target, as seen from the source.
  const view = {
    left: own.left - left / scale,
    top: own.top - top / scale,
    width: raster.width / scale,
    height: raster.height / scale,
  };
  // Pixels on the outline are partly the old background.
  const area = mapped(stretched(outline, source.raster, view, raster), (share) => share * share);
  layOver(raster, area, cut(source.raster, view, raster));
  return area;
}
