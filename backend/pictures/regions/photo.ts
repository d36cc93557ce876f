// Opens a picture for a tool, and closes it again so that the next tool knows its regions without a search.
import { createHash } from "node:crypto";
import { decode, encode, type Size } from "../pixels/raster";
import type { SceneEntry } from "../sceneLibrary";
import { guessLayout } from "./guess";
import type { Layout, Photo } from "./layout";
import { locate } from "./locate";
import { surveyedLayout } from "./survey";

const REMEMBERED = 40;

/** By the picture's bytes, since many come back as base64 without an id. */
const layouts = new Map<string, Promise<Layout | undefined>>();
const keyOf = (picture: Buffer) => createHash("sha1").update(picture).digest("hex");

function remembered<Found extends Layout | undefined>(key: string, find: () => Promise<Found>) {
  const layout = layouts.get(key) ?? find();
  layouts.delete(key);
  layouts.set(key, layout);
  if (layouts.size > REMEMBERED) layouts.delete(layouts.keys().next().value!);
  return layout as Promise<Found>;
}

type Picture = Size & { data: Buffer };

/** Nothing for a picture that shows no example room. */
export const exampleLayoutOf = (picture: Picture) =>
  remembered(keyOf(picture.data), async () => {
    const example = await locate(picture);
    return example && surveyedLayout(example);
  });

/** `side` is what the tool takes an unknown picture for. */
export async function openPhoto(picture: Picture, side: SceneEntry["side"]): Promise<Photo> {
  const layout =
    (await exampleLayoutOf(picture)) ??
    (await remembered(keyOf(picture.data) + side, () => guessLayout(picture, side)));
  return { raster: await decode(picture.data), layout };
}

/** As JPEG. */
export async function closePhoto({ raster, layout }: Photo): Promise<Buffer> {
  const picture = await encode(raster);
  await remembered(keyOf(picture), async () => (layout.example ? layout : undefined));
  return picture;
}
