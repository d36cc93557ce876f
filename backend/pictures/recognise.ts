// Tells which example room a picture shows, and in which style: by its id, or else by how it looks.
import sharp from "sharp";
import { fingerprintOf, likeness, type Fingerprint } from "./fingerprint";
import { findPicture, type StoredPicture } from "./pictureStore";
import { renderedStylesOf, renderId, scenes, stylesOf, type Scene } from "./scenes";

export type Example = { id: string; scene: Scene; styleId?: string };

const SAME_ROOM = 0.8;
/** A photo is hardly ever as bright on average as lines on white paper. */
const PAPER_WHITE = 225;

const examplesIn = (styles: typeof stylesOf): Example[] =>
  scenes.flatMap((scene) => [
    { id: scene.id, scene },
    ...styles(scene).map(({ id }) => ({ id: renderId(scene, id), scene, styleId: id })),
  ]);

const named = examplesIn(stylesOf);
const rendered = examplesIn(renderedStylesOf);
const fingerprintsByShape = new Map<number, Promise<Fingerprint[]>>();

function fingerprintsIn(shape: number) {
  const fingerprints =
    fingerprintsByShape.get(shape) ??
    Promise.all(rendered.map(async ({ id }) => fingerprintOf((await findPicture(id))!.data, shape)));
  fingerprintsByShape.set(shape, fingerprints);
  return fingerprints;
}

export async function recognise(picture: StoredPicture, side: Scene["side"]): Promise<Example | undefined> {
  const known = named.find(({ id }) => id === picture.id);
  if (known) return known;
  const shape = Number((picture.width / picture.height).toPrecision(3));
  const [own, others] = await Promise.all([fingerprintOf(picture.data, shape), fingerprintsIn(shape)]);
  const likenesses = others.map((other) => likeness(own, other));
  const best = Math.max(...likenesses);
  if (best >= SAME_ROOM) return rendered[likenesses.indexOf(best)];
  // A drawing has no room of its own, so it becomes one of the examples.
  const grey = await sharp(picture.data)
    .flatten({ background: "#ffffff" })
    .greyscale()
    .resize(1, 1, { fit: "fill" })
    .raw()
    .toBuffer();
  return grey[0]! > PAPER_WHITE ? named.find(({ scene }) => scene.side === side) : undefined;
}
