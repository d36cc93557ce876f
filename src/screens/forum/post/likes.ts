/*
 * Tells who likes a post and lets a user change it. toggleLike works out the expected likes, sends
 * the request and settles on the answer, or on the last confirmed likes if it fails. The states to
 * be shown go through tellOfChange to the pages.
 */
import { toggleForumLike } from "@/core/api/forumApi";
import type { ForumPost } from "@/core/api/forumTypes";
import { showFailure } from "@/core/overlays";
import { createToggles } from "@/core/toggles";
import { type PostNews, tellOfChange } from "./news";

export const isLikedBy = ({ likes }: ForumPost, userId?: string) =>
  Boolean(likes?.some(({ user_id }) => user_id === userId));

export function likesSummary(post: ForumPost, userId?: string) {
  const count = post.likes?.length ?? 0;
  if (count === 0) return "";
  if (!isLikedBy(post, userId)) return `👍 ${count}`;
  // The count includes the user: 2 likes give "You and 1 other", 3 give "You and 2 others".
  return count === 1 ? "👍 You" : `👍 You and ${count - 1} other${count > 2 ? "s" : ""}`;
}

type Likes = Pick<ForumPost, "likes">;

function withLikeToggled({ likes = [] }: Likes, user_id: string): Likes {
  const others = likes.filter((like) => like.user_id !== user_id);
  return { likes: others.length < likes.length ? others : [...others, { user_id, like_id: "optimistic" }] };
}

const toggle = createToggles<PostNews>();

export function toggleLike(post: ForumPost, userId: string) {
  const now: Likes = { likes: post.likes };
  return toggle(post.post_id, {
    now: { changes: now, since: Date.now() },
    next: { changes: withLikeToggled(now, userId), since: Infinity },
    // Does not reject when the request fails. An answer without likes is replaced by toggling the
    // confirmed ones.
    request: async ({ changes: confirmed }) => {
      const likes = await toggleForumLike(post).then(
        (answer) => answer?.likes ?? withLikeToggled(confirmed, userId).likes,
        () => {
          showFailure("Like Not Saved");
          return confirmed.likes;
        },
      );
      // A real time takes the place of Infinity, so a post asked for later than this is shown as
      // it was loaded.
      return { changes: { likes }, since: Date.now() };
    },
    show: (likes) => tellOfChange(post.post_id, likes),
  });
}
