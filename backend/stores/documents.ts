// The document database: collections by path, each under "users/<uid>/" of the account that it belongs to.
import { EventEmitter, once } from "node:events";
import { byAccount } from "./accountDeletion";

const collections = byAccount<Map<string, object[]>>();
const changes = new EventEmitter().setMaxListeners(0);

export const ownerOfPath = (path: string) => /^users\/([^/]+)\//.exec(path)?.[1];

export const collectionsOf = (uid: string) => collections.get(uid) ?? new Map<string, object[]>();

/** In the order in which they were added. None is ever changed, so their count is the collection's version. */
export const documentsAt = (path: string) => collectionsOf(ownerOfPath(path) ?? "").get(path) ?? [];

export function addDocument(path: string, document: object) {
  const uid = ownerOfPath(path)!;
  collections.set(uid, collectionsOf(uid).set(path, [...documentsAt(path), document]));
  changes.emit(path);
}

/** Resolves at the collection's next change, or at the signal. */
export const nextChange = (path: string, signal: AbortSignal) =>
  once(changes, path, { signal }).catch(() => undefined);
