// The pages of the forum. They are loaded anew at every visit, so they stay out of the query cache.
import { useCallback, useRef, useState } from "react";
import { getForumPage } from "@/core/api/forumApi";
import type { ForumPost } from "@/core/api/forumTypes";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { useNewest } from "../post/news";

type Load = { isFirstPage: boolean; hasFailed?: boolean };
type Row = { post: ForumPost; askedAt: number };

export function useForumPosts() {
  const [rows, setRows] = useState<Row[]>([]);
  const newest = useNewest();
  /** The load that runs, or the one that failed. */
  const [load, setLoad] = useState<Load>();
  /** When the one load left whose answer counts. */
  const running = useRef<{ askedAt: number }>(undefined);

  const loadAfter = useCallback(async (last?: ForumPost) => {
    const own = (running.current = { askedAt: Date.now() });
    const isFirstPage = !last;
    setLoad({ isFirstPage });
    const page = await getForumPage(last).catch(() => undefined);
    if (running.current !== own) return;
    running.current = undefined;
    setLoad(page ? undefined : { isFirstPage, hasFailed: true });
    // A new list with nothing new in it would report its end again, and again.
    if (!page || (!isFirstPage && page.posts.length === 0)) return;
    const arrived = page.posts.map((post) => ({ post, ...own }));
    animateNextLayout();
    setRows((shown) => (isFirstPage ? arrived : [...shown, ...arrived]));
  }, []);

  const reload = useCallback(() => void loadAfter(), [loadAfter]);

  function loadMore() {
    if (!running.current && rows.length > 0) void loadAfter(rows.at(-1)!.post);
  }

  const posts = rows.map(({ post, askedAt }) => newest(post, askedAt));
  return { posts, load, reload, loadMore };
}
