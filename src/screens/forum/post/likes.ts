// A like shows at once; the server's answer is the truth.
import { toggleForumLike } from "@/core/api/forumApi";
import type { ForumPost } from "@/core/api/forumTypes";
import { showFailure } from "@/core/overlays";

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

/** By post: the requests on their way, one after the other, and what the server has confirmed so far. */
const queues = new Map<string, Promise<ForumPost>>();

/** Of quick presses only the last one's outcome is shown, so the thumb does not flicker through the earlier ones. */
export async function toggleLike(post: ForumPost, userId: string, show?: (post: ForumPost) => void) {
  show?.(withLikeToggled(post, userId));
  const turn = (queues.get(post.post_id) ?? Promise.resolve(post)).then(async (confirmed) => {
    try {
      return (await toggleForumLike(post)) ?? withLikeToggled(confirmed, userId);
    } catch {
      showFailure("Like Not Saved");
      return confirmed;
    }
  });
  queues.set(post.post_id, turn);
  const outcome = await turn;
  if (queues.get(post.post_id) !== turn) return;
  queues.delete(post.post_id);
  show?.(outcome);
}
