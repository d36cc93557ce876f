// Finds what a project call is about and refuses what is not the user's own.
import type { Context } from "hono";
import { refuse, requireText, signedIn, type BackendEnv, type Json } from "./http";
import { findPicture, type StoredPicture } from "./pictures/pictureStore";
import type { Account } from "./stores/accounts";
import { personOf } from "./stores/people";
import { findProject, type StoredProject } from "./stores/projects";

/** The user's project by id. One that belongs to somebody else looks like one that does not exist. */
export function ownProject(c: Context<BackendEnv>, id: unknown): StoredProject {
  const { uid } = signedIn(c);
  const stored = findProject(requireText(id, "project id"));
  return stored?.ownerId === uid ? stored : refuse(404, "No such project");
}

/** Every project call names it by one of three fields. */
export function projectOfBody(c: Context<BackendEnv>, body: object) {
  const { collectionId, project_id, projectId } = body as Json;
  return ownProject(c, collectionId ?? project_id ?? projectId);
}

export async function pictureById(id: unknown): Promise<StoredPicture> {
  return (await findPicture(requireText(id, "image id"))) ?? refuse(404, "No such picture");
}

/** What the user chose among the pictures of /account/assets: an upload has an id of its own, a result its picture's. */
export const chosenPicture = (account: Account, id: string) =>
  pictureById(personOf(account).uploads.find((upload) => upload.id === id)?.asset_id ?? id);
