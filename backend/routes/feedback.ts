// The feedback board's service: anybody reads, members write.
import { Hono } from "hono";
import type { FeatureRequest, WatchersInfo } from "@/core/api/feedbackTypes";
import { askedPost, boardAdmin, isBoardAdmin, member } from "../feedback/access";
import { addComment, addPost, newestFirst, now, search, toggle, type Post } from "../feedback/board";
import { categories, statuses } from "../feedback/labels";
import { seedBoard } from "../feedback/seedBoard";
import {
  readForm,
  readJson,
  refuse,
  requireText,
  signedIn,
  type Ask,
  type BackendEnv,
  type Json,
} from "../http";
import { storeFile } from "../pictures/incoming";
import { dropPicture } from "../pictures/pictureStore";
import { pictureUrl } from "../pictures/pictureUrl";
import { feedbackAdminRoutes } from "./feedbackAdmin";

export const feedbackRoutes = new Hono<BackendEnv>();

// Runs once, when this module is loaded, so the board is filled before the routes below can
// answer.
seedBoard();

const MAX_SCREENSHOTS = 3;
const maxLengths = { title: 300, description: 5000, comment: 5000 };

/** Uploaded screenshots that no post holds yet, by their address. */
const loose = new Map<string, { pictureId: string; uid: string }>();

/**
 * The upload route uses this address as the key in `loose`, and clients send the same string back
 * to post or delete a screenshot. A change to its form has to keep that round trip intact.
 */
const screenshotUrl = (c: Ask, pictureId: string) => pictureUrl(c, pictureId, 1600);

/**
 * Voters go out as a number only, and stored picture ids become addresses. Watchers are left out
 * here; they have a route of their own.
 */
const toWire = (c: Ask, post: Post): FeatureRequest => ({
  id: post.id,
  title: post.title,
  description: post.description,
  category: post.category,
  status: post.status,
  tags: post.tags,
  vote_count: post.voters.size,
  comment_count: post.comments.length,
  screenshots: post.pictures.map((id) => screenshotUrl(c, id)),
  user_id: post.author.uid,
  user_email: post.author.email,
  updated_at: post.updatedAt,
});

/**
 * Trims before measuring, so a title of 300 characters with spaces around it still fits, and the
 * trimmed text is what gets stored.
 */
function written(body: Json, field: keyof typeof maxLengths) {
  const text = requireText(body[field], field).trim();
  return text.length <= maxLengths[field] ? text : refuse(400, `"${field}" is too long`);
}

const textsOf = (body: Json) => ({
  title: written(body, "title"),
  description: written(body, "description"),
});

/**
 * Looks only among the comments of the post in the path, so a comment's id under another post's
 * address is a 404. The post is returned too, since deleting needs its list.
 */
function askedComment(c: Ask) {
  const post = askedPost(c);
  const comment = post.comments.find(({ id }) => id === c.req.param("commentId"));
  return { post, comment: comment ?? refuse(404, "No such comment") };
}

feedbackRoutes.get("/status", (c) => c.json({ status: "ok" }));
feedbackRoutes.get("/categories", (c) => c.json(categories));
feedbackRoutes.get("/request-statuses", (c) => c.json(statuses));

feedbackRoutes.get("/feature-requests", (c) => {
  const { status, category, sortBy } = c.req.query();
  // An absent filter lets each post through. `filter` also makes a new array, so the sort below
  // cannot disturb the list it came from.
  const found = newestFirst().filter(
    (post) => (!status || post.status === status) && (!category || post.category.includes(category)),
  );
  // The sort is stable, so posts with equal votes keep the order of `newestFirst`.
  if (sortBy === "most_votes") found.sort((a, b) => b.voters.size - a.voters.size);
  return c.json(found.map((post) => toWire(c, post)));
});

feedbackRoutes.get("/feature-requests/search", (c) =>
  c.json(search(requireText(c.req.query("query"), "query")).map((post) => toWire(c, post))),
);

feedbackRoutes.post("/feature-requests", async (c) => {
  const author = member(c);
  const body = await readJson(c);
  const { screenshots = [], category } = body;
  if (!Array.isArray(screenshots) || screenshots.length > MAX_SCREENSHOTS)
    return refuse(400, `Up to ${MAX_SCREENSHOTS} screenshots`);
  const known = categories.find(({ value }) => value === category);
  // A post may go without a category, but an unknown one is refused. Nothing is returned here: the
  // code relies on `refuse` throwing, as it does wherever `refuse` stands inside an expression.
  if (category && !known) refuse(400, "No such category");
  // Whoever uploaded them: a guest may have signed in to another account since.
  const pictures = screenshots.map((url) => loose.get(url)?.pictureId ?? refuse(400, "No such screenshot"));
  const post = addPost(author, { ...textsOf(body), category: known ? [known.value] : [], pictures });
  // Done only after the post exists, so a request refused for its texts can be sent again with the
  // same screenshots. Once out of `loose`, a screenshot can no longer be deleted through
  // `/delete-screenshot` while the post shows it.
  for (const url of screenshots) loose.delete(url);
  return c.json(toWire(c, post), 201);
});

feedbackRoutes.put("/feature-requests/:id", async (c) => {
  const post = askedPost(c);
  // Authors may edit their own post; for anyone else `boardAdmin` is called for its refusal alone.
  if (member(c).uid !== post.author.uid) boardAdmin(c);
  // Both texts are checked before `Object.assign` runs, so a refused edit changes nothing. Only
  // title, description and time are taken; other fields in the body are ignored.
  Object.assign(post, textsOf(await readJson(c)), { updatedAt: now() });
  return c.json(toWire(c, post));
});

feedbackRoutes.post("/feature-requests/:id/vote", (c) =>
  c.json({ voted: toggle(askedPost(c).voters, member(c).uid) }),
);

feedbackRoutes.post("/feature-requests/:id/watch", (c) =>
  c.json({ isWatching: toggle(askedPost(c).watchers, member(c).uid) }),
);

feedbackRoutes.get("/feature-requests/:id/watchers", (c) => {
  const { watchers } = askedPost(c);
  // Reads the account directly instead of through `signedIn`, because the number of watchers may
  // be asked for without signing in.
  const uid = c.get("account")?.uid ?? "";
  const isUserWatching = watchers.has(uid);
  // Who else watches is nobody's business.
  const info: WatchersInfo = { watchers: isUserWatching ? [uid] : [], count: watchers.size, isUserWatching };
  return c.json(info);
});

/**
 * Marks are stored on the posts, not on the account, so this goes through the whole board and
 * keeps the ids of posts whose set holds the asker.
 */
function markedBy(c: Ask, mark: "voters" | "watchers") {
  const { uid } = signedIn(c);
  return newestFirst().flatMap((post) => (post[mark].has(uid) ? [post.id] : []));
}

feedbackRoutes.get("/user/votes", (c) => c.json({ voted_requests: markedBy(c, "voters") }));
feedbackRoutes.get("/user/watching", (c) => c.json({ watched_requests: markedBy(c, "watchers") }));

feedbackRoutes.get("/feature-requests/:id/audittrail", (c) => c.json(askedPost(c).trail));
feedbackRoutes.get("/feature-requests/:id/comments", (c) => c.json(askedPost(c).comments));

feedbackRoutes.post("/feature-requests/:id/comments", async (c) => {
  const body = await readJson(c);
  // Only a real `true` makes a note; the text "true" gives an ordinary comment. A note needs an
  // admin, and someone else who asks for one is refused, not given a plain comment.
  const isNote = body.is_admin_note === true;
  const author = isNote ? boardAdmin(c) : member(c);
  return c.json(addComment(askedPost(c), author, written(body, "comment"), isNote), 201);
});

feedbackRoutes.put("/feature-requests/:id/comments/:commentId/update", async (c) => {
  const { comment } = askedComment(c);
  const account = member(c);
  // Admins may edit each other's notes but not what members wrote.
  const isTeams = comment.is_admin_note && isBoardAdmin(account);
  if (comment.user_id !== account.uid && !isTeams) refuse(403, "Only its author can change a comment");
  // The stored comment is changed in place, after the new text has passed its check, and
  // `Object.assign` returns that same object for the answer.
  return c.json(
    Object.assign(comment, { comment: written(await readJson(c), "comment"), updated_at: now() }),
  );
});

feedbackRoutes.delete("/feature-requests/:id/comments/:commentId", (c) => {
  const { post, comment } = askedComment(c);
  // Wider than editing: an admin can delete any comment, not only notes.
  if (member(c).uid !== comment.user_id) boardAdmin(c);
  post.comments = post.comments.filter((other) => other !== comment);
  return c.json({ success: true });
});

feedbackRoutes.post("/upload-screenshot", async (c) => {
  const { uid } = signedIn(c);
  const image = (await readForm(c)).get("image");
  // A form field can be absent or plain text, and only a file can be stored.
  if (!(image instanceof File)) return refuse(400, '"image" must be a file');
  const { id } = await storeFile(image);
  const url = screenshotUrl(c, id);
  // The uid is kept for deleting, which is open to the uploader only. Posting does not look at it.
  loose.set(url, { pictureId: id, uid });
  return c.json({ url });
});

feedbackRoutes.delete("/delete-screenshot", async (c) => {
  const url = requireText((await readJson(c)).url, "url");
  const upload = loose.get(url);
  // An unknown address gives undefined, which equals no uid, so it gets the same 404 as somebody
  // else's upload. A screenshot that a post already holds is answered this way too.
  if (upload?.uid !== signedIn(c).uid) return refuse(404, "No such screenshot");
  loose.delete(url);
  dropPicture(upload.pictureId);
  return c.json({ success: true });
});

feedbackRoutes.route("/admin", feedbackAdminRoutes);
