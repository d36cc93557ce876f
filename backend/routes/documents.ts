// Live queries on the document database. Everybody reads their own collections only.
import { Hono } from "hono";
import { type Ask, type BackendEnv, type Json, readJson, refuse, requireText, signedIn } from "../http";
import { addDocument, documentsAt, nextChange, ownerOfPath } from "../stores/documents";

export const documentRoutes = new Hono<BackendEnv>();

const HOLD_MS = 25_000;

function ownPath(c: Ask) {
  const path = requireText(c.req.query("path"), "path");
  return ownerOfPath(path) === signedIn(c).uid ? path : refuse(403, "This collection is somebody else's");
}

/** Answers at once unless the asker has this `version` already; then after a change, or after a while without one. */
documentRoutes.get("/documents/listen", async (c) => {
  const path = ownPath(c);
  const field = requireText(c.req.query("orderBy"), "orderBy");
  if (c.req.query("version") === String(documentsAt(path).length)) {
    const waiting = new AbortController();
    const timer = setTimeout(() => waiting.abort(), HOLD_MS).unref();
    await nextChange(path, AbortSignal.any([c.req.raw.signal, waiting.signal]));
    clearTimeout(timer);
  }
  const all = documentsAt(path) as Json[];
  const rank = (document: Json) => document[field] as string;
  const documents = all
    .filter((document) => Object.hasOwn(document, field))
    .sort((one, other) => Number(rank(one) > rank(other)) - Number(rank(one) < rank(other)));
  // A browser's cache would queue a second asker behind the request that is held.
  return c.json({ version: all.length, documents }, 200, { "Cache-Control": "no-store" });
});

/** For tests: the app itself writes nothing here. */
documentRoutes.post("/control/documents", async (c) => {
  addDocument(ownPath(c), await readJson(c));
  return c.json({});
});
