// The pages of the forum. They are loaded anew at every visit, so they stay out of the query cache.
import { useCallback, useRef, useState } from "react";
import { getForumPage } from "@/core/api/forumApi";
import type { ForumPost } from "@/core/api/forumTypes";
import { animateNextLayout } from "@/core/device/animateNextLayout";

type Load = { isFirstPage: boolean; hasFailed?: boolean };

export function useForumPosts() {
  const [posts, setPosts] = useState<ForumPost[]>([]);
  /** The load that runs, or the one that failed. */
  const [load, setLoad] = useState<Load>();
  /** Of the one load whose answer counts: the posts changed since it left, which that answer may not know yet. */
  const running = useRef<Map<string, ForumPost>>(undefined);

  const loadAfter = useCallback(async (last?: ForumPost) => {
    const changed = (running.current = new Map<string, ForumPost>());
    const isFirstPage = !last;
    setLoad({ isFirstPage });
    const page = await getForumPage(last).catch(() => undefined);
    if (running.current !== changed) return;
    running.current = undefined;
    setLoad(page ? undefined : { isFirstPage, hasFailed: true });
    // A new list with nothing new in it would report its end again, and again.
    if (!page || (!isFirstPage && page.posts.length === 0)) return;
    const arrived = page.posts.map((post) => changed.get(post.post_id) ?? post);
    animateNextLayout();
    setPosts((shown) => (isFirstPage ? arrived : [...shown, ...arrived]));
  }, []);

  const reload = useCallback(() => void loadAfter(), [loadAfter]);

  function loadMore() {
    if (!running.current && posts.length > 0) void loadAfter(posts.at(-1));
  }

  function replace(changed: ForumPost) {
    running.current?.set(changed.post_id, changed);
    setPosts((shown) => shown.map((post) => (post.post_id === changed.post_id ? changed : post)));
  }

  return { posts, load, reload, loadMore, replace };
}
