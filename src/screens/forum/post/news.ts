// What has changed in the forum since a page was loaded. It shows on every page at once, also when the answer comes after
// the page on which somebody pressed has closed.
import type { ForumPost } from "@/core/api/forumTypes";
import { createWatched, useWatched } from "@/core/watched";

export type PostNews = {
  changes: Partial<ForumPost>;
  /** Endless while a change is on its way: what is loaded meanwhile may not know of it. */
  since: number;
};

const news = createWatched<readonly (PostNews & { id: string })[]>([]);

/** Each change keeps its own time: a like says nothing of the comments. */
export function tellOfChange(id: string, { changes, since }: PostNews) {
  const others = news
    .get()
    .filter((known) => known.id !== id || Object.keys(known.changes).some((part) => !(part in changes)));
  news.set([...others, { id, changes, since }]);
}

/** For an answer that holds the whole post. */
export const tellOfAnswer = (post: ForumPost) =>
  tellOfChange(post.post_id, { changes: post, since: Date.now() });

/** Brings a post that was asked for at the given time up to date. */
export function useNewest() {
  const known = useWatched(news);
  return (post: ForumPost, askedAt: number) =>
    known
      .filter(({ id, since }) => id === post.post_id && since >= askedAt)
      .reduce((shown, { changes }) => ({ ...shown, ...changes }), post);
}

const ownPosts = createWatched(0);

export const tellOfOwnPost = () => ownPosts.set(ownPosts.get() + 1);

/** Calls back for each post that the user has published. */
export const onOwnPost = ownPosts.subscribe;
