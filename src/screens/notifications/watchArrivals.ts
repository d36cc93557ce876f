import { keepTrying } from "@/core/keepTrying";
import { reportFailure } from "@/core/services/crashReporting/reportFailure";
import type { NotificationFeed, NotificationFeedItem } from "@/core/services/notifications/types";

/**
 * Loads the feed, then tells of what arrives unread: of several that come together, the first. Answers with the
 * function that ends it.
 */
export function watchArrivals(feed: NotificationFeed, onArrival: (item: NotificationFeedItem) => void) {
  let unsubscribe: (() => void) | undefined;

  function watch() {
    const known = new Set(feed.getState().items.map(({ id }) => id));
    unsubscribe = feed.subscribe(() => {
      const { items } = feed.getState();
      const first = items.find(({ id, read_at }) => !read_at && !known.has(id));
      for (const { id } of items) known.add(id);
      if (first) onArrival(first);
    });
  }

  const first = feed.fetch();
  first.catch(reportFailure("KnockInAppNotifications", "Initial notification fetch"));
  const stopTrying = keepTrying(() => feed.fetch(), watch, first);
  return () => {
    stopTrying();
    unsubscribe?.();
  };
}
