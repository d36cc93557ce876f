// The forum's posts. Who wrote what is kept here, and leaves only through `shownPost`.
import { randomUUID } from "node:crypto";
import type { ForumAuthor, ForumPost } from "@/core/api/forumTypes";
import { onAccountDeleted } from "../stores/accountDeletion";
import { findAccount } from "../stores/accounts";
import { personOf } from "../stores/people";

export const FORUM_ID = "home_design_decor_forum";
const PAGE_SIZE = 8;

/**
 * Shared by posts and comments. `at` is an ISO time in UTC, and the ordering in `placeOf` depends
 * on that form.
 */
export type Writing = { id: string; authorId: string; content: string; pictureIds: string[]; at: string };
type StoredPost = Writing & { isAnonymous: boolean; likerIds: string[]; comments: Writing[] };

/** Newest first. */
let posts: StoredPost[] = [];

export const newWriting = (authorId: string, content: string, pictureIds: string[], at = new Date()) => ({
  id: randomUUID(),
  authorId,
  content,
  pictureIds,
  at: at.toISOString(),
});

/**
 * ISO times of equal length sort as text in the order of time. The id settles ties, so two posts
 * of the same millisecond keep a fixed order and the cursor can tell them apart.
 */
const placeOf = ({ at, id }: Pick<Writing, "at" | "id">) => `${at} ${id}`;

/**
 * Sorts on each call instead of trusting the new post to be the newest, since seeding adds posts
 * with times in the past.
 */
export function addPost(writing: Writing, isAnonymous: boolean) {
  const post: StoredPost = { ...writing, isAnonymous, likerIds: [], comments: [] };
  posts = [post, ...posts].sort((one, other) => (placeOf(one) < placeOf(other) ? 1 : -1));
  return post;
}

export const postCount = () => posts.length;

export const findPost = (id: string) => posts.find((post) => post.id === id);

/**
 * Compares by identity, so it needs the stored object itself, as `findPost` returns it. A copy
 * would remove nothing.
 */
export function deletePost(gone: StoredPost) {
  posts = posts.filter((post) => post !== gone);
}

/** The cursor is a place in time, so it holds when its post has been deleted or newer ones have come. */
export const pageAfter = (cursor?: Pick<Writing, "at" | "id">) =>
  posts.filter((post) => !cursor || placeOf(post) < placeOf(cursor)).slice(0, PAGE_SIZE);

/**
 * An account that cannot be found gives an empty author. An empty name falls back to the account's
 * display name.
 */
export function authorOf(uid: string): ForumAuthor {
  const account = findAccount(uid);
  if (!account) return {};
  const { name, profile_picture, community_role } = personOf(account).record;
  return { name: name || account.displayName, profile_picture, community_role };
}

/** Not even the role of an anonymous author is told, nor the name under the author's own comments. */
export const isHidden = (post: StoredPost, uid: string) => post.isAnonymous && post.authorId === uid;

export function shownPost(post: StoredPost): ForumPost {
  // Serves the post and its comments alike. Under an anonymous post the author's own comments get
  // an empty user too, while other people's comments keep their names.
  const shown = ({ authorId, content, pictureIds, at }: Writing) => ({
    content,
    created_at: at,
    user: isHidden(post, authorId) ? {} : authorOf(authorId),
    assets: pictureIds.map((asset_id) => ({ asset_id, asset: { asset_id } })),
  });
  return {
    forum_id: FORUM_ID,
    post_id: post.id,
    is_anonymous: post.isAnonymous,
    ...shown(post),
    likes: post.likerIds.map((user_id) => ({ user_id, like_id: `${post.id}_${user_id}` })),
    comments: post.comments.map((comment) => ({ comment_id: comment.id, ...shown(comment) })),
  };
}

// The posts of the account go first, together with the comments others left on them. The loop then
// only has to clear its likes and comments from the posts that remain.
onAccountDeleted((uid) => {
  posts = posts.filter(({ authorId }) => authorId !== uid);
  for (const post of posts) {
    post.likerIds = post.likerIds.filter((other) => other !== uid);
    post.comments = post.comments.filter(({ authorId }) => authorId !== uid);
  }
});
