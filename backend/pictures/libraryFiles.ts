// The files under `library`, which `art/scenes` makes.
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { offerPicture } from "./pictureStore";

export const libraryPath = (path: string) => join(__dirname, "library", path);

export const offerFile = (id: string, path: string) => offerPicture(id, () => readFile(libraryPath(path)));

/** A sample's file goes by the name that the catalogue shows. */
export function offerSwatch(id: string, name: string) {
  const words =
    name
      .normalize("NFD")
      .toLowerCase()
      .match(/[a-z]+/g) ?? [];
  offerFile(id, `swatches/${words.join("-")}.jpg`);
}
