// What the generation service makes of a request: for an example room the same room restyled, for any other
// photo a grade towards the style, and the colours and materials that the instruction names on top.
import sharp from "sharp";
import { findMaterial, materials } from "../catalogue/materials";
import { exteriorColorTones, interiorColorTones } from "../catalogue/colorTones";
import { stylesOfSide, type StyleEntry } from "../catalogue/styles";
import { distance, fingerprintOf } from "./fingerprint";
import { gradePicture } from "./grade";
import { blendInMask } from "./mask";
import { findPicture, storePicture, type StoredPicture } from "./pictureStore";
import { renderId, scenes, stylesOf, type Scene } from "./scenes";

export type RenderRequest = {
  inputId: string;
  side: "interior" | "exterior";
  styleId?: string;
  prompt?: string;
  colorToneId?: string;
  materialId?: string;
  /** White where the picture may change. */
  mask?: Buffer;
  /** Counts up, so that the same request twice does not give the same picture. */
  attempt: number;
};

const SAME_ROOM = 0.13;
/** A photo is hardly ever as bright on average as lines on white paper. */
const PAPER_WHITE = 225;
const sceneOfPicture = new Map<string, Scene | undefined>();

/** The example room that a picture shows, if it shows one. */
async function sceneOf(picture: StoredPicture): Promise<Scene | undefined> {
  if (sceneOfPicture.has(picture.id)) return sceneOfPicture.get(picture.id);
  const named = scenes.find((scene) => picture.id === scene.id || picture.id.startsWith(`${scene.id}_`));
  let found = named;
  if (!found) {
    const fingerprint = await fingerprintOf(picture.data);
    const distances = await Promise.all(
      scenes.map(async (scene) => {
        const original = (await findPicture(scene.id))!;
        return distance(fingerprint, await fingerprintOf(original.data));
      }),
    );
    const nearest = Math.min(...distances);
    // A drawing has no room of its own, so it becomes one of the examples.
    const { channels } = await sharp(picture.data).flatten({ background: "#ffffff" }).greyscale().stats();
    const isDrawing = channels[0]!.mean > PAPER_WHITE;
    if (nearest <= SAME_ROOM || isDrawing) found = scenes[distances.indexOf(nearest)];
  }
  sceneOfPicture.set(picture.id, found);
  return found;
}

const words: Record<string, string> = {
  white: "#f5f3ee",
  black: "#2a2a2c",
  grey: "#8f9499",
  gray: "#8f9499",
  red: "#b33a32",
  orange: "#d9793a",
  yellow: "#e5bf4a",
  green: "#5f8a56",
  sage: "#a3b08e",
  teal: "#3b8686",
  blue: "#3f6fa3",
  navy: "#2b3c5e",
  purple: "#76569a",
  pink: "#dc9aa6",
  brown: "#8a6240",
  beige: "#dcc8a8",
  wood: "#a97c50",
};

const mentions = (text: string, word: string) =>
  new RegExp(`\\b${word.toLowerCase()}`).test(text.toLowerCase());

function colourOf({ prompt = "", colorToneId, materialId }: RenderRequest): string | undefined {
  const material = findMaterial(materialId) ?? materials.find(({ name }) => mentions(prompt, name));
  const tone = [...interiorColorTones, ...exteriorColorTones].find(({ id }) => id === colorToneId);
  const word = Object.keys(words).find((name) => mentions(prompt, name));
  return material?.base ?? (word && words[word]) ?? tone?.colors?.[1];
}

const hash = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7);

/** The style that is asked for by name or id; an instruction alone picks one by its words. */
function styleOf({ side, styleId, prompt = "", attempt }: RenderRequest, known: StyleEntry[]): StyleEntry {
  const styles = known.filter((style) => style.side === side);
  const offered = styles.length ? styles : known;
  return (
    offered.find(({ name }) => prompt && mentions(prompt, name)) ??
    offered.find(({ id }) => id === styleId) ??
    offered[(hash(prompt) + attempt) % offered.length]!
  );
}

/** The picture's own light and shade in another colour. */
const recoloured = (picture: Buffer, colour: string) =>
  sharp(picture).tint(colour).jpeg({ quality: 90 }).toBuffer();

/** Light of a colour on the whole picture. */
async function washed(picture: Buffer, colour: string): Promise<Buffer> {
  const { width, height } = await sharp(picture).metadata();
  const wash = { create: { width, height, channels: 4 as const, background: colour } };
  const input = await sharp(wash).ensureAlpha(0.3).png().toBuffer();
  return sharp(picture)
    .composite([{ input, blend: "soft-light" }])
    .jpeg({ quality: 90 })
    .toBuffer();
}

/** A little more or less light, as two renders of the same wish differ. */
const vary = (attempt: number) => ({
  warmth: ((attempt % 3) - 1) * 0.03,
  saturation: 1,
  brightness: 1 + ((attempt % 4) - 1.5) * 0.02,
  contrast: 1,
});

/** A photo may show only part of the example room. */
const cutLike = ({ width, height }: StoredPicture, render: Buffer) =>
  sharp(render).resize({ width, height, fit: "cover" }).jpeg({ quality: 92 }).toBuffer();

export async function renderPicture(request: RenderRequest, outputId: string): Promise<StoredPicture> {
  const input = await findPicture(request.inputId);
  if (!input) throw new Error("The input picture is gone");
  const scene = await sceneOf(input);
  const style = styleOf(request, scene ? stylesOf(scene) : stylesOfSide(request.side));
  const restyled = scene && (await findPicture(renderId(scene, style.id)));
  let result = restyled
    ? await gradePicture(await cutLike(input, restyled.data), vary(request.attempt))
    : await gradePicture(input.data, style.grade, 1 + (request.attempt % 3) * 0.15);
  const colour = colourOf(request);
  if (colour) result = await (request.mask ? recoloured : washed)(result, colour);
  if (request.mask) result = await blendInMask(input.data, result, request.mask);
  sceneOfPicture.set(outputId, scene);
  return storePicture(result, outputId);
}
