import { toggleForumLike } from "@/core/api/forumApi";
import type { ForumPost } from "@/core/api/forumTypes";
import { showFailure } from "@/core/overlays";
import { createToggles } from "@/core/toggles";

export const isLikedBy = ({ likes }: ForumPost, userId?: string) =>
  Boolean(likes?.some(({ user_id }) => user_id === userId));

export function likesSummary(post: ForumPost, userId?: string) {
  const count = post.likes?.length ?? 0;
  if (count === 0) return "";
  if (!isLikedBy(post, userId)) return `👍 ${count}`;
  return count === 1 ? "👍 You" : `👍 You and ${count - 1} other${count > 2 ? "s" : ""}`;
}

function withLikeToggled(post: ForumPost, user_id: string): ForumPost {
  const others = post.likes?.filter((like) => like.user_id !== user_id) ?? [];
  return {
    ...post,
    likes: isLikedBy(post, user_id) ? others : [...others, { user_id, like_id: "optimistic" }],
  };
}

const toggle = createToggles<ForumPost>();

export const toggleLike = (
  post: ForumPost,
  userId: string,
  show: (post: ForumPost) => void = () => undefined,
) =>
  toggle(post.post_id, {
    now: post,
    next: withLikeToggled(post, userId),
    request: async (confirmed) => {
      try {
        return (await toggleForumLike(post)) ?? withLikeToggled(confirmed, userId);
      } catch {
        showFailure("Like Not Saved");
        return confirmed;
      }
    },
    show,
  });
