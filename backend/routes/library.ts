// The library service: styles, materials and the materials that users upload.
import { randomUUID } from "node:crypto";
import { Hono } from "hono";
import type { LibraryMaterial } from "@/core/api/libraryMaterial";
import { materials } from "../catalogue/materials";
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
import { storeFile } from "../pictures/incoming";
import { offerPicture } from "../pictures/pictureStore";
import { pictureUrl } from "../pictures/pictureUrl";

export const libraryRoutes = new Hono<BackendEnv>();

const CATALOGS = ["MARBLE", "WOOD", "TILE", "STONE", "PAINT", "FABRIC", "METAL", "CONCRETE", "OTHER"];

const uploads = new Map<string, LibraryMaterial[]>();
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

libraryRoutes.post("/upload", async (c) => {
  const { uid } = signedIn(c);
  const form = await readForm(c);
  const file = form.get("file");
  if (!(file instanceof File)) return refuse(400, "There is no picture to keep");
  const picture = await storeFile(file);
  const id = randomUUID();
  offerPicture(`materials/${id}`, () => Promise.resolve(picture.data));
  let attributes: Json = {};
  try {
    attributes = JSON.parse(optionalText(form.get("attributes")) ?? "{}") as Json;
  } catch {
    return refuse(400, '"attributes" must be JSON');
  }
  const material = {
    id,
    url: pictureUrl(c, `materials/${id}`),
    filename: file.name,
    uploaderId: uid,
    catalog: optionalText(attributes.catalog),
    attributes: { ...attributes, name: optionalText(form.get("name")) ?? optionalText(attributes.name) },
  } as LibraryMaterial;
  uploads.set(uid, [material, ...uploadsOf(uid)]);
  return c.json(material);
});

libraryRoutes.get("/uploads/me", (c) => c.json({ data: uploadsOf(signedIn(c).uid) }));

libraryRoutes.delete("/uploads/:id", (c) => {
  const { uid } = signedIn(c);
  const left = uploadsOf(uid).filter(({ id }) => id !== c.req.param("id"));
  if (left.length === uploadsOf(uid).length) return refuse(404, "No such upload");
  uploads.set(uid, left);
  return c.json({ success: true });
});

libraryRoutes.patch("/uploads/:id", async (c) => {
  const { uid } = signedIn(c);
  const { name, attributes } = await readJson<{ name: string; attributes: Json }>(c);
  const known = uploadsOf(uid).find(({ id }) => id === c.req.param("id")) ?? refuse(404, "No such upload");
  const changed = { ...known, attributes: { ...known.attributes, ...attributes, ...(name && { name }) } };
  uploads.set(
    uid,
    uploadsOf(uid).map((one) => (one === known ? (changed as LibraryMaterial) : one)),
  );
  return c.json(changed);
});

libraryRoutes.post("/analyze", async (c) => {
  signedIn(c);
  const file = (await readForm(c)).get("file");
  if (!(file instanceof File)) return refuse(400, "There is no picture to look at");
  await storeFile(file);
  return c.json({ name: "New Material", catalog: "OTHER" });
});
