// What the notifications screen asks of the service.
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { reportFailure } from "@/core/services/crashReporting/reportFailure";
import type { NotificationFeed } from "@/core/services/notifications/types";

export async function markAllAsRead(feed: NotificationFeed) {
  const { items } = feed.getState();
  const unread_count = items.filter(({ read_at }) => !read_at).length;
  const counts = { unread_count, total_notifications: items.length };
  trackEvent("mark_all_notifications_read", counts);
  await feed.markAllAsRead().catch(reportFailure("NotificationsScreen", "handleMarkAllAsRead", counts));
}

type Deletion = { id: string; wasFavorited: boolean; onDeleted: () => void };

export async function performDelete(feed: NotificationFeed, { id, wasFavorited, onDeleted }: Deletion) {
  const item = feed.getState().items.find((one) => one.id === id);
  if (!item) return;
  const report = reportFailure("NotificationsScreen", "performDelete", { notification_id: id });
  try {
    await feed.archive(item);
  } catch (error) {
    report(error);
    return void showDialog({ title: "Error", message: "Failed to delete notification. Please try again." });
  }
  trackEvent("notification_deleted", { notification_id: id, was_favorited: wasFavorited });
  onDeleted();
  await feed.fetch().catch(report);
}

export const confirmDelete = (feed: NotificationFeed, deletion: Deletion) =>
  showDialog({
    title: "Delete Notification",
    message: "Are you sure you want to delete this notification?",
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Delete", style: "destructive", onPress: () => void performDelete(feed, deletion) },
    ],
  });
