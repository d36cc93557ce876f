import { FlatList } from "react-native";
import type { NotificationFeedItem } from "@/core/services/notifications/types";
import { useNow } from "@/core/useNow";
import { NotificationItemComponent, type RowHandlers } from "./NotificationItemComponent";

type NotificationsListProps = RowHandlers & {
  notifications: NotificationFeedItem[];
  expandedNotifications: ReadonlySet<string>;
  locallyReadNotifications: ReadonlySet<string>;
  favoritedNotifications: ReadonlySet<string>;
};

const content = { padding: 16, paddingTop: 8, gap: 10 };

export function NotificationsList({
  notifications,
  expandedNotifications,
  locallyReadNotifications,
  favoritedNotifications,
  ...handlers
}: NotificationsListProps) {
  const now = useNow();
  return (
    <FlatList
      data={notifications}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <NotificationItemComponent
          notification={item}
          now={now}
          isExpanded={expandedNotifications.has(item.id)}
          isLocallyRead={locallyReadNotifications.has(item.id)}
          isFavorited={favoritedNotifications.has(item.id)}
          {...handlers}
        />
      )}
      showsVerticalScrollIndicator={false}
      initialNumToRender={8}
      maxToRenderPerBatch={10}
      windowSize={10}
      removeClippedSubviews
      contentContainerStyle={content}
    />
  );
}
