// The release-notes service. It knows users by the id in the query, not by a token.
import { Hono } from "hono";
import type { ReleaseNote } from "@/core/api/sessionTypes";
import { releaseNotes } from "../catalogue/releaseNotes";
import { readJson, refuse, requireText, type BackendEnv } from "../http";
import { pictureUrl } from "../pictures/pictureUrl";
import { onAccountDeleted } from "../stores/accountDeletion";

/**
 * Lists the releases with their likes and lets a user like one or take the like back. Both routes
 * work on the `likes` map, which holds a set of user ids for each release, so the count is the
 * size of the set. The sets live in memory and are filled from the catalogue's counts when the
 * module loads.
 */
export const releaseNoteRoutes = new Hono<BackendEnv>();

/**
 * Made-up ids stand in for the catalogue's count: 3 gives earlier_0, earlier_1 and earlier_2.
 */
const earlierReaders = (length: number) => new Set(Array.from({ length }, (_, index) => `earlier_${index}`));

/** Who likes each release. */
const likes = new Map(releaseNotes.map(({ id, likes: count }) => [id, earlierReaders(count)]));
onAccountDeleted((uid) => likes.forEach((readers) => readers.delete(uid)));

releaseNoteRoutes.get("/releases", (c) => {
  const user = c.req.query("user_id") ?? "";
  const releases = releaseNotes.map(({ id, version, date, text, picture }): ReleaseNote => ({
    id,
    version,
    date,
    blocks: [
      { type: "text", content: text },
      ...(picture ? [{ type: "image" as const, images: [pictureUrl(c, picture, 1366)] }] : []),
    ],
    liked_by_user: likes.get(id)!.has(user),
    likes_count: likes.get(id)!.size,
  }));
  return c.json({ releases });
});

releaseNoteRoutes.on(["POST", "DELETE"], "/releases/:id/like", async (c) => {
  // The id must be one from the catalogue, as no set is ever added later.
  const liked = likes.get(c.req.param("id")) ?? refuse(404, "No such release");
  const user = requireText((await readJson(c)).user_id, "user_id");
  // A set makes repeats harmless: a second POST by the same user leaves the count as it was.
  if (c.req.method === "POST") liked.add(user);
  else liked.delete(user);
  return c.json({ success: true, likes_count: liked.size });
});
