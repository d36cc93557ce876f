// The community forum. Anybody reads; writing and liking need a named account.
import { Hono } from "hono";
import {
  addPost,
  authorOf,
  deletePost,
  findPost,
  FORUM_ID,
  isHidden,
  newWriting,
  pageAfter,
  shownPost,
} from "../forum/posts";
import { drawWelcomePicture } from "../forum/welcomePicture";
import { type Ask, type BackendEnv, readForm, refuse, requireText, signedIn } from "../http";
import { storeBytes, storeFile } from "../pictures/incoming";
import { offerPicture } from "../pictures/pictureStore";
import { pictureById } from "../projectAccess";
import type { Account } from "../stores/accounts";
import { notify, plain } from "../stores/notifications";
import { personOf } from "../stores/people";
import { projectsOf } from "../stores/projects";

export const forumRoutes = new Hono<BackendEnv>().basePath(`/forum/${FORUM_ID}`);

offerPicture("imagcommunitye.png", drawWelcomePicture);

/**
 * Being signed in is not enough here: an anonymous account has a uid too, and is turned away with
 * a 403.
 */
function member(c: Ask) {
  const account = signedIn(c);
  return account.isAnonymous ? refuse(403, "Sign in to take part") : account;
}

const postOf = (c: Ask) => findPost(c.req.param("id") ?? "") ?? refuse(404, "No such post");

/**
 * An absent field counts as an empty list. Text that is not JSON and JSON that is not a list, such
 * as {"a":1}, both end at the refusal below.
 */
function idsOf(field: unknown): unknown[] {
  try {
    const ids: unknown = JSON.parse(String(field ?? "[]"));
    if (Array.isArray(ids)) return ids;
  } catch {
    // refused below
  }
  return refuse(400, '"asset_ids" must be a list');
}

/** A copy under a new id, since the picture's own would tie an anonymous post to its author's other ones. */
async function copyOfOwnPicture(account: Account, id: unknown) {
  // Only the account's uploads and the results in its projects are searched, so nobody can post
  // another account's picture by its id.
  const outputs = projectsOf(account.uid).flatMap((project) => project.outputs);
  const own =
    personOf(account).uploads.find((upload) => upload.id === id) ??
    outputs.find(({ asset }) => asset.asset_id === id)?.asset ??
    refuse(404, "No such picture");
  return storeBytes((await pictureById(own.asset_id)).data);
}

/**
 * The text and the list of ids are checked before any picture is stored. `Promise.all` keeps the
 * order given, whichever finishes first: new files come first, then copies of the account's own
 * pictures.
 */
async function writingOf(account: Account, form: FormData) {
  const content = requireText(form.get("content"), "content");
  const ownIds = idsOf(form.get("asset_ids"));
  const pictures = await Promise.all([
    ...form
      .getAll("images")
      .map(async (file) => storeFile(file instanceof File ? file : refuse(400, "No file"))),
    ...ownIds.map((id) => copyOfOwnPicture(account, id)),
  ]);
  const pictureIds = pictures.map(({ id }) => id);
  return newWriting(account.uid, content, pictureIds);
}

forumRoutes.get("/", (c) => {
  // A page is continued only when both id and date are given; with one of them the first page is
  // returned.
  const { last_post_id: id, last_post_date: at } = c.req.query();
  return c.json({ forum_id: FORUM_ID, posts: pageAfter(id && at ? { id, at } : undefined).map(shownPost) });
});

forumRoutes.post("/post", async (c) => {
  const account = member(c);
  const form = await readForm(c);
  // Form fields arrive as text, hence the comparison with "true". Anything else posts under the
  // author's name.
  return c.json(shownPost(addPost(await writingOf(account, form), form.get("is_anonymous") === "true")));
});

forumRoutes.get("/post/:id", (c) => c.json(shownPost(postOf(c))));

forumRoutes.post("/post/:id/like", (c) => {
  const { uid } = member(c);
  const post = postOf(c);
  // Liking is a toggle. If taking the asker out shortens the list, the like was there and is now
  // gone: from [a, b], b leaves [a]. If the length stays the same, b is added again.
  const others = post.likerIds.filter((other) => other !== uid);
  post.likerIds = others.length < post.likerIds.length ? others : [...others, uid];
  return c.json(shownPost(post));
});

forumRoutes.post("/post/:id/comment", async (c) => {
  const account = member(c);
  const post = postOf(c);
  const comment = await writingOf(account, await readForm(c));
  post.comments.push(comment);
  // An author who is hidden on this post is called "Somebody" in the notices, as is an account
  // without a name.
  const name = (!isHidden(post, account.uid) && authorOf(account.uid).name) || "Somebody";
  // A set, so a person who commented three times gets one notice. The new comment is already in
  // the list, which is why its author is removed next.
  const listeners = new Set([post, ...post.comments].map(({ authorId }) => authorId));
  listeners.delete(account.uid);
  for (const uid of listeners) {
    notify(uid, {
      title: uid === post.authorId ? "New comment on your post" : "New comment on a post you replied to",
      body: `**${plain(name)}**: ${plain(comment.content)}`,
      type: "personal",
    });
  }
  return c.json(shownPost(post));
});

forumRoutes.delete("/post/:id", (c) => {
  const { uid } = member(c);
  const post = postOf(c);
  // Moderators are told by their role in the forum, and may delete any post.
  if (post.authorId !== uid && authorOf(uid).community_role !== "admin")
    return refuse(403, "Only its author or a moderator can delete a post");
  deletePost(post);
  return c.json({ success: true });
});
