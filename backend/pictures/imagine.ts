// Pictures from words alone: the example rooms in the styles that fit the words, seen from changing places.
import sharp from "sharp";
import { interiorStyles, type StyleEntry } from "../catalogue/styles";
import { findPicture, storePicture } from "./pictureStore";
import { SCENE_SIZE } from "./sceneLibrary";
import { renderedStylesOf, renderId, type Scene, scenes, stylesOf } from "./scenes";
import { mentions } from "./wishes";

export type Idea = { scene: Scene; style: StyleEntry };

/** By the room's folder: what names it, and what only hints at it. */
const roomWords: Record<string, [name: string, hints: string]> = {
  "living-room": ["living room|lounge|sitting room", "sofa|couch|armchair|fireplace"],
  kitchen: ["kitchen", "cabinet|cabinetry|island|worktop|countertop|cook"],
  bedroom: ["bedroom", "bed|sleep|nightstand"],
  bathroom: ["bathroom", "bath|tub|shower|spa|vanity"],
  "dining-room": ["dining", "dinner|table|guest"],
  facade: ["facade|exterior|house front", "house|villa|porch|roof|cabin"],
  garden: ["garden|backyard|patio|terrace", "yard|lawn|outdoor|pergola"],
};

const styleWords: Record<string, string> = {
  Modern: "marble|sleek|clean|glass|white",
  Scandinavian: "nordic|bright|airy|light|pale",
  Japandi: "calm|zen|japanese|quiet|beige|oak",
  "Mid-Century": "retro|walnut|teak|mustard|vintage",
  Industrial: "loft|brick|concrete|steel|dark|black",
  "Modern Farmhouse": "farmhouse|country|wood|cosy|cozy",
  Bohemian: "boho|plant|terracotta|colorful|colourful|warm",
  "Art Deco": "gold|brass|velvet|glamorous|emerald|green",
  Coastal: "beach|sea|blue|navy",
};

export function sceneNamedIn(text: string) {
  const by = (column: 0 | 1) =>
    scenes.find(({ folder }) => mentions(text, roomWords[folder]?.[column] ?? folder));
  return by(0) ?? by(1);
}

/** The longest name first: "Modern Farmhouse" is not "Modern". */
export const styleNamedIn = (text: string, styles: StyleEntry[]) =>
  styles
    .toSorted((one, other) => other.name.length - one.name.length)
    .find(({ name }) => mentions(text, name));

export const stylesHintedIn = (text: string, styles: StyleEntry[]) =>
  styles.filter(({ name }) => name in styleWords && mentions(text, styleWords[name]!));

const inTurn = <Item>(items: Item[], turn: number) => items[turn % items.length]!;

/** A chosen style holds over the words. What both leave open changes with each `turn`. */
export function ideaOf(text: string, styleId: string | undefined, turn: number): Idea {
  const scene =
    sceneNamedIn(text) ??
    inTurn(
      scenes.filter(({ side }) => side === "interior"),
      turn,
    );
  const styles = stylesOf(scene);
  const chosen = interiorStyles.find(({ id }) => id === styleId)?.name ?? "";
  const named = styleNamedIn(chosen, styles) ?? styleNamedIn(text, styles);
  const hinted = stylesHintedIn(text, styles);
  return { scene, style: named ?? inTurn(hinted.length ? hinted : renderedStylesOf(scene), turn) };
}

/** Where the square lies across the room's picture, how much of its height it takes, and whether it is mirrored. */
const views: [across: number, share: number, isMirrored: boolean][] = [
  [0.5, 1, false],
  [0.05, 0.85, true],
  [0.95, 0.85, false],
  [0.5, 0.72, true],
  [0, 1, false],
  [1, 1, true],
  [0.3, 0.7, false],
];

const ideas = new Map<string, Idea>();

/** What a picture of `imagine` shows. */
export const ideaBehind = (pictureId: string) => ideas.get(pictureId);

/** A square picture. */
export async function imagine(idea: Idea, turn: number) {
  const [across, share, isMirrored] = inTurn(views, turn);
  const side = Math.round(SCENE_SIZE.height * share);
  const square = {
    left: Math.round((SCENE_SIZE.width - side) * across),
    top: Math.round((SCENE_SIZE.height - side) * 0.6),
    width: side,
    height: side,
  };
  const room = (await findPicture(renderId(idea.scene, idea.style.id)))!;
  const view = sharp(room.data).extract(square).resize(SCENE_SIZE.height).flop(isMirrored);
  const picture = await storePicture(await view.jpeg({ quality: 90 }).toBuffer());
  ideas.set(picture.id, idea);
  return picture;
}
