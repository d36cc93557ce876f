import { useEffect, useEffectEvent, useRef, useState } from "react";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { NotificationFeed, NotificationFeedItem } from "@/core/services/notifications/types";
import { extractNotificationTitle } from "@/flows/notifications/notificationText";

const BATCH_MS = 3000;

/**
 * A pressed item looks read at once, but stays in its tab: the service is told 3000 ms after the last press, or as soon
 * as the items change or the screen goes.
 */
export function useReadMarks(feed: NotificationFeed | undefined, items: NotificationFeedItem[]) {
  const [locallyRead, setLocallyRead] = useState<ReadonlySet<string>>(new Set());
  const pending = useRef(new Set<string>());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  function send() {
    clearTimeout(timer.current);
    const batch =
      feed?.getState().items.filter(({ id, read_at }) => pending.current.has(id) && !read_at) ?? [];
    pending.current.clear();
    if (batch.length === 0) return;
    feed?.markAsRead(batch).catch(() => undefined);
    for (const item of batch) {
      const feature_name = extractNotificationTitle(item);
      trackEvent("notification_seen", { notification_id: item.id, was_unread: true, feature_name });
    }
  }

  const sendNow = useEffectEvent(send);
  useEffect(() => () => sendNow(), [items]);

  function markAsRead({ id, read_at }: NotificationFeedItem) {
    if (read_at || locallyRead.has(id)) return;
    setLocallyRead((others) => new Set(others).add(id));
    pending.current.add(id);
    clearTimeout(timer.current);
    timer.current = setTimeout(send, BATCH_MS);
  }

  return { locallyRead, markAsRead };
}
