// The notification centre. It shows the shared feed as it stands: the service keeps that current.
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Screen } from "@/components/layout/Screen";
import { NotLoaded } from "@/components/states/NotLoaded";
import { goBack } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { NotificationFeedItem } from "@/core/services/notifications/types";
import {
  useFeedState,
  useSharedKnockNotifications,
  useUnreadCount,
} from "@/flows/notifications/sharedNotifications";
import { handleNotificationButtonAction } from "./buttonActions";
import { EmptyStateComponent } from "./components/EmptyStateComponent";
import { NotificationHeader } from "./components/NotificationHeader";
import { NotificationPermissionBanner } from "./components/NotificationPermissionBanner";
import { NotificationsList } from "./components/NotificationsList";
import { NotificationTabs, type TabId, tabLabels } from "./components/NotificationTabs";
import { confirmDelete, markAllAsRead } from "./feedActions";
import { useFavoriteNotifications } from "./useFavoriteNotifications";
import { useReadMarks } from "./useReadMarks";

export function NotificationsScreen() {
  // What is marked, opened and starred here is one account's.
  return <NotificationCentre key={useSharedKnockNotifications().knockClient?.userId} />;
}

/**
 * Reads the items from the shared feed and derives the tabs from them on each render, so there is
 * no second copy to keep in step. Its own state is just the open tab and the expanded rows.
 */
function NotificationCentre() {
  const { notificationFeed: feed } = useSharedKnockNotifications();
  const items = useFeedState((state) => state.items);
  // Matters just while there are no items: those loaded before stay on screen when a later request
  // fails.
  const hasFailed = useFeedState(({ networkStatus }) => networkStatus === "error");
  const unreadCount = useUnreadCount();
  const [activeTab, setActiveTab] = useState<TabId>("all");
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set());
  // The tabs below go by the feed's `read_at`; `locallyRead` is passed to the list alone and moves
  // nothing between them.
  const { locallyRead, markAsRead } = useReadMarks(feed, items);
  const { favorites, toggleFavorite, removeFavorite } = useFavoriteNotifications();
  useReportView(unreadCount, items.length);

  // The order of the keys is the order of the tabs. An item is in `all`, in one of `unread` and
  // `read`, and perhaps in `favorites`: of 5 items with 2 read, the counts are 5, 3 and 2. A
  // starred id whose item is not in the feed is not counted.
  const lists: Record<TabId, NotificationFeedItem[]> = {
    all: items,
    unread: items.filter(({ read_at }) => !read_at),
    read: items.filter(({ read_at }) => read_at),
    favorites: items.filter(({ id }) => favorites.has(id)),
  };
  const tabs = (Object.keys(lists) as TabId[]).map((id) => ({
    id,
    label: tabLabels[id],
    count: lists[id].length,
  }));

  const changeTab = (tab: TabId) => {
    trackEvent("notification_tab_switched", {
      from_tab: activeTab,
      to_tab: tab,
      total_notifications: items.length,
    });
    setActiveTab(tab);
  };
  const toggleExpanded = (id: string) =>
    setExpanded((before) => {
      // Works on a copy, since React skips the render when it gets the same set back. `delete`
      // says whether the id was there: from {a, b}, toggling b gives {a}, and toggling c gives {a,
      // b, c}.
      const ids = new Set(before);
      return ids.delete(id) ? ids : ids.add(id);
    });
  // Whether it was starred is noted when the question is asked. The star goes in `onDeleted` and
  // not before, so a notification that is kept also keeps its star.
  const askToDelete = (id: string) => {
    const wasFavorited = favorites.has(id);
    if (feed) confirmDelete(feed, { id, wasFavorited, onDeleted: () => wasFavorited && removeFavorite(id) });
  };

  // Three outcomes below the header: the list, an offer to try again, or the empty state. The
  // offer needs a feed that failed and has no items at all; a tab that is merely empty, or a feed
  // that is not there yet, shows the empty state.
  return (
    <Screen>
      <NotificationHeader
        unreadCount={unreadCount}
        onGoBack={goBack}
        onMarkAllAsRead={() => feed && void markAllAsRead(feed)}
      />
      <NotificationPermissionBanner />
      {items.length > 0 && <NotificationTabs activeTab={activeTab} tabs={tabs} onTabChange={changeTab} />}
      {lists[activeTab].length > 0 ? (
        <NotificationsList
          notifications={lists[activeTab]}
          expandedNotifications={expanded}
          locallyReadNotifications={locallyRead}
          favoritedNotifications={favorites}
          onToggleExpanded={toggleExpanded}
          onMarkAsRead={markAsRead}
          onButtonAction={handleNotificationButtonAction}
          onToggleFavorite={toggleFavorite}
          onDelete={askToDelete}
        />
      ) : feed && hasFailed && items.length === 0 ? (
        <NotLoaded
          title="Your notifications could not be loaded"
          onRetry={() => feed.fetch().catch(() => undefined)}
          style={{ flex: 1 }}
        />
      ) : (
        <EmptyStateComponent />
      )}
    </Screen>
  );
}

/**
 * Reports on each return to the screen, and again when a count changes while it is in front:
 * reading one of 3 unread items sends a second event with 2.
 */
function useReportView(unread_count: number, total_count: number) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) trackEvent("notification_screen_viewed", { unread_count, total_count });
  }, [isFocused, unread_count, total_count]);
}
