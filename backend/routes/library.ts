// The library service: styles, materials and the materials that users upload.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type { LibraryMaterial } from "@/core/api/libraryMaterial";
import { materials, nearestMaterial, offerMaterial } from "../catalogue/materials";
import { interiorStyles } from "../catalogue/styles";
import {
  optionalText,
  readForm,
  readJson,
  refuse,
  signedIn,
  type Ask,
  type BackendEnv,
  type Json,
} from "../http";
import { averageColour } from "../pictures/describe";
import { storeFile } from "../pictures/incoming";
import { offerPicture } from "../pictures/pictureStore";
import { pictureUrl } from "../pictures/pictureUrl";
import { byAccount } from "../stores/accountDeletion";

/**
 * Answers for the built-in catalogue and for each account's own uploads. An upload is stored, its
 * average colour is taken, and one new id registers it with the picture store and the material
 * catalogue before it enters the uploader's list. Changes and deletions search only the signed-in
 * account's list, so another account's upload is answered as not found.
 */
export const libraryRoutes = new Hono<BackendEnv>();

const CATALOGS = ["MARBLE", "WOOD", "TILE", "STONE", "PAINT", "FABRIC", "METAL", "CONCRETE", "OTHER"];

/**
 * The handlers put a new array in place of an account's list and do not change the old one.
 */
const uploads = byAccount<LibraryMaterial[]>();
const uploadsOf = (uid: string) => uploads.get(uid) ?? [];

const builtIn = (c: Ask): LibraryMaterial[] =>
  materials.map(({ id, name, catalog, category }) => ({
    id,
    url: pictureUrl(c, `materials/${id}`),
    filename: `${id}.jpg`,
    catalog,
    attributes: { name, catalog, category },
  }));

/** Everybody sees the built-in catalogue, and of the uploads their own. */
const visible = (c: Ask) => [...builtIn(c), ...uploadsOf(c.get("account")?.uid ?? "")];

libraryRoutes.get("/materials", (c) => c.json({ data: visible(c) }));
// Must be registered before "/materials/:id", which would otherwise take "attributes" for an id.
// The same holds for the styles below.
libraryRoutes.get("/materials/attributes", (c) => c.json({ attributes: { catalog: { values: CATALOGS } } }));
libraryRoutes.get("/materials/:id", (c) =>
  c.json(visible(c).find(({ id }) => id === c.req.param("id")) ?? refuse(404, "No such material")),
);

const styles = interiorStyles.map(({ id, name }) => ({ id, name }));
libraryRoutes.get("/styles", (c) => c.json({ data: styles }));
libraryRoutes.get("/styles/attributes", (c) => c.json({ attributes: {} }));
libraryRoutes.get("/styles/:id", (c) =>
  c.json(styles.find(({ id }) => id === c.req.param("id")) ?? refuse(404, "No such style")),
);

/**
 * Shared by the upload and the analysis. The colour is computed from the stored picture, not from
 * the file as it was sent.
 */
async function pictureOf(form: FormData) {
  const file = form.get("file");
  if (!(file instanceof File)) return refuse(400, '"file" must be a picture');
  const picture = await storeFile(file);
  return { filename: file.name, data: picture.data, colour: await averageColour(picture) };
}

/**
 * Absent attributes are read as "{}" and give no catalog. The text "null" parses, but reading a
 * property of it throws, so it ends with 400 like malformed JSON.
 */
function catalogOf(form: FormData) {
  try {
    return optionalText((JSON.parse(optionalText(form.get("attributes")) ?? "{}") as Json).catalog);
  } catch {
    return refuse(400, '"attributes" must be a JSON object');
  }
}

libraryRoutes.post("/upload", async (c) => {
  const { uid } = signedIn(c);
  const form = await readForm(c);
  // Read before the picture, so that bad attributes are refused before anything is stored.
  const catalog = catalogOf(form);
  const { filename, data, colour } = await pictureOf(form);
  const id = randomUUID();
  offerPicture(`materials/${id}`, () => Promise.resolve(data));
  offerMaterial(id, colour);
  // A blank name counts as none. An account with two uploads gets "Material 3"; the number follows
  // the current count, so after a deletion it can come up again.
  const name = optionalText(form.get("name"))?.trim() || `Material ${uploadsOf(uid).length + 1}`;
  const url = pictureUrl(c, `materials/${id}`);
  const material = { id, url, filename, uploaderId: uid, attributes: { name, catalog } };
  // The list is read here, after the last await, so an upload that finished in the meantime is not
  // lost. The newest comes first.
  uploads.set(uid, [material, ...uploadsOf(uid)]);
  return c.json(material, 201);
});

libraryRoutes.get("/uploads/me", (c) => c.json({ data: uploadsOf(signedIn(c).uid) }));

libraryRoutes.delete("/uploads/:id", (c) => {
  const { uid } = signedIn(c);
  const left = uploadsOf(uid).filter(({ id }) => id !== c.req.param("id"));
  // An unchanged length means that no upload had this id.
  if (left.length === uploadsOf(uid).length) return refuse(404, "No such upload");
  uploads.set(uid, left);
  return c.json({ success: true });
});

libraryRoutes.patch("/uploads/:id", async (c) => {
  const { uid } = signedIn(c);
  const { name, attributes } = await readJson<{ name: string; attributes: Json }>(c);
  const known = uploadsOf(uid).find(({ id }) => id === c.req.param("id")) ?? refuse(404, "No such upload");
  // Later spreads win: the sent attributes override the stored ones, and `name` overrides a name
  // among them. A missing or empty `name` leaves that result alone.
  const changed = { ...known, attributes: { ...known.attributes, ...attributes, ...(name && { name }) } };
  uploads.set(
    uid,
    uploadsOf(uid).map((one) => (one === known ? (changed as LibraryMaterial) : one)),
  );
  return c.json(changed);
});

/** Goes by colour alone: the picture is taken for the built-in material that comes nearest. */
libraryRoutes.post("/analyze", async (c) => {
  signedIn(c);
  const { name, catalog } = nearestMaterial((await pictureOf(await readForm(c))).colour);
  return c.json({ name, catalog });
});
