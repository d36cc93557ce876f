// What has changed in the forum since a page was loaded. It shows on every page at once, also when the answer comes after
// the page on which somebody pressed has closed.
import type { ForumPost } from "@/core/api/forumTypes";
import { createWatched, createWatchedList, useWatched } from "@/core/watched";

export type PostNews = {
  changes: Partial<ForumPost>;
  /** Endless while a change is on its way: what is loaded meanwhile may not know of it. */
  since: number;
};

const news = createWatchedList<PostNews & { id: string }>();

export function tellOfChange(id: string, { changes, since }: PostNews) {
  const earlier = news.get().find((known) => known.id === id);
  news.put({ id, changes: { ...earlier?.changes, ...changes }, since });
}

/** For an answer that holds the whole post. */
export const tellOfAnswer = (post: ForumPost) =>
  tellOfChange(post.post_id, { changes: post, since: Date.now() });

/** Brings a post that was asked for at the given time up to date. */
export function useNewest() {
  const known = useWatched(news);
  return (post: ForumPost, askedAt: number): ForumPost => {
    const newer = known.find(({ id, since }) => id === post.post_id && since >= askedAt);
    return newer ? { ...post, ...newer.changes } : post;
  };
}

const ownPosts = createWatched(0);

export const tellOfOwnPost = () => ownPosts.set(ownPosts.get() + 1);

/** Calls back for each post that the user has published. */
export const onOwnPost = ownPosts.subscribe;
