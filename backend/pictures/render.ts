// What the generation service makes of a request: for an example room the same room restyled, for any other
// photo a grade towards the style, and the colours and materials that the instruction names on top.
import sharp from "sharp";
import { findMaterial } from "../catalogue/materials";
import { exteriorColorTones, interiorColorTones } from "../catalogue/colorTones";
import { interiorStyles, stylesOfSide, type StyleEntry } from "../catalogue/styles";
import { gradePicture } from "./grade";
import { makeRoom } from "./makeRoom";
import { blendInMask, feathered } from "./mask";
import { findPicture, storePicture, type StoredPicture } from "./pictureStore";
import { recognise } from "./recognise";
import { renderedStylesOf, renderId, type Scene } from "./scenes";
import { editArea } from "./tools/editArea";
import { colourNamedIn, materialNamedIn, mentions } from "./wishes";

export type RenderRequest = {
  inputId: string;
  side: "interior" | "exterior";
  styleId?: string;
  prompt?: string;
  colorToneId?: string;
  /** As "#rrggbb": the lead of a palette that the catalogue does not hold. */
  colour?: string;
  /** Goes further than the style alone would. */
  bold?: boolean;
  materialId?: string;
  /** White where the picture may change. */
  mask?: Buffer;
  /** White over the one thing that the instruction is about. */
  circled?: Buffer;
  /** Counts up, so that the same request twice does not give the same picture. */
  attempt: number;
};

/** What a picture shows: an example room or somebody's photo (`id`), and the style it was given, if any. */
type Origin = { id: string; scene?: Scene; styleId?: string };

const origins = new Map<string, Origin>();

/** The grades are written as a hint on top of a render; a photo has nothing else to show its style. */
const ON_A_PHOTO = 1.5;

/** Styles whose grades nobody takes for one another. */
const boldStyles = interiorStyles.filter(({ name }) =>
  ["Mid-Century", "Industrial", "Art Deco", "Coastal", "Minimalist"].includes(name),
);

function colourOf({ prompt = "", colorToneId, colour, materialId }: RenderRequest): string | undefined {
  const material = findMaterial(materialId) ?? materialNamedIn(prompt);
  const tone = [...interiorColorTones, ...exteriorColorTones].find(({ id }) => id === colorToneId);
  return material?.base ?? colourNamedIn(prompt) ?? colour ?? tone?.colors?.[1];
}

/** The style that is asked for by name or id. An instruction alone gets the next one that the input does not show. */
function styleOf({ side, styleId, prompt = "", attempt }: RenderRequest, origin: Origin): StyleEntry {
  const styles = stylesOfSide(origin.scene?.side ?? side);
  const isNew = ({ id }: StyleEntry) => id !== origin.styleId;
  const others = (origin.scene ? renderedStylesOf(origin.scene) : boldStyles).filter(isNew);
  return (
    styles.toSorted((a, b) => b.name.length - a.name.length).find(({ name }) => mentions(prompt, name)) ??
    styles.find((style) => style.id === styleId && (!prompt || isNew(style))) ??
    others[attempt % others.length]!
  );
}

/** Light of a colour on the picture. */
const washed = (picture: Buffer, tint: string) =>
  gradePicture(picture, { warmth: 0, saturation: 0.9, brightness: 1, contrast: 1, tint }, 2);

const boldGrade = { warmth: 0, saturation: 1.35, brightness: 1.04, contrast: 1.25 };

/** A little more or less light, as two renders of the same wish differ. */
const vary = (attempt: number) => ({
  warmth: (attempt % 3) * 0.012,
  saturation: 1,
  brightness: 1 - (attempt % 2) * 0.02,
  contrast: 1,
});

/** A photo may show only part of the example room. */
const cutLike = ({ width, height }: StoredPicture, render: Buffer) =>
  sharp(render).resize({ width, height, fit: "cover" }).jpeg({ quality: 92 }).toBuffer();

/** Always from the origin, so that grades do not pile up over many rounds. */
async function restyled(input: StoredPicture, origin: Origin, style: StyleEntry, attempt: number) {
  const source = (await findPicture(origin.scene ? renderId(origin.scene, style.id) : origin.id))!;
  return origin.scene
    ? gradePicture(await cutLike(input, source.data), vary(attempt))
    : gradePicture(source.data, style.grade, ON_A_PHOTO + (attempt % 3) * 0.15);
}

export async function renderPicture(request: RenderRequest, outputId: string): Promise<StoredPicture> {
  const input = await findPicture(request.inputId);
  if (!input) throw new Error("The input picture is gone");
  const origin: Origin = origins.get(input.id) ?? (await recognise(input, request.side)) ?? { id: input.id };
  const { mask, circled, prompt = "", materialId, side, attempt } = request;
  if (circled) {
    origins.set(outputId, origin);
    return storePicture(
      await editArea(input, { mask: circled, prompt, materialId, side, variant: attempt }),
      outputId,
    );
  }
  const style = styleOf(request, origin);
  const colour = colourOf(request);
  // The style's own warmth would cancel a colour that is asked for.
  const grade = colour ? { ...style.grade, warmth: 0, saturation: 0.7, tint: colour } : style.grade;
  const styled = await restyled(input, origin, { ...style, grade }, attempt);
  const coloured = colour ? await washed(styled, colour) : styled;
  const whole = request.bold ? await gradePicture(coloured, boldGrade) : coloured;
  origins.set(outputId, mask ? origin : { ...origin, styleId: style.id });
  if (!mask) return storePicture(whole, outputId);
  const around = origin.scene ? await makeRoom({ ...input, data: whole }, mask) : whole;
  return storePicture(await blendInMask(input.data, around, await feathered(mask)), outputId);
}
