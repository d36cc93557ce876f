import { useEffect } from "react";
import { Pressable, View } from "react-native";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { Icon } from "@/components/icons/Icon";
import { runHaptic } from "@/core/device/haptics";
import type { NotificationActionButton, NotificationFeedItem } from "@/core/services/notifications/types";
import { extractActionButtons, getNotificationConfig, kindOf } from "@/flows/notifications/notificationText";
import { createStyles, view } from "@/theme/createStyles";
import { NotificationContent } from "./NotificationContent";

export type RowHandlers = {
  onMarkAsRead: (item: NotificationFeedItem) => void;
  onToggleExpanded: (id: string) => void;
  onButtonAction: (button: NotificationActionButton) => void;
  onToggleFavorite: (id: string) => void;
  onDelete: (id: string) => void;
};

type RowProps = RowHandlers & {
  notification: NotificationFeedItem;
  now: number;
  isExpanded: boolean;
  isLocallyRead: boolean;
  isFavorited: boolean;
};

export function NotificationItemComponent(props: RowProps) {
  const { notification, isExpanded, isLocallyRead, isFavorited, onMarkAsRead, onButtonAction } = props;
  const { id } = notification;
  const isRead = Boolean(notification.read_at) || isLocallyRead;
  const pulse = useNotificationAnimation(isRead);
  const { icon, iconColor } = getNotificationConfig({ type: kindOf(notification) });

  const open = () => {
    runHaptic();
    props.onToggleExpanded(id);
    onMarkAsRead(notification);
  };

  return (
    <Animated.View style={pulse}>
      <Pressable
        role="link"
        aria-expanded={isExpanded}
        onPress={open}
        style={({ pressed }) => [styles.card, isRead ? styles.read : styles.unread, pressed && styles.held]}
      >
        <Icon name={icon} size={22} color={iconColor} style={styles.icon} />
        <NotificationContent
          notification={notification}
          now={props.now}
          isExpanded={isExpanded}
          isFavorited={isFavorited}
          actionButtons={extractActionButtons(notification.blocks)}
          onButtonAction={(button) => {
            onMarkAsRead(notification);
            onButtonAction(button);
          }}
          onToggleFavorite={() => props.onToggleFavorite(id)}
          onDelete={() => props.onDelete(id)}
        />
        {!isRead && <View role="img" aria-label="Unread" style={styles.dot} />}
      </Pressable>
    </Animated.View>
  );
}

/** A read row swells once, and rests a little paler. */
function useNotificationAnimation(isRead: boolean) {
  const pose = useSharedValue({ opacity: 1, scale: 1 });
  useEffect(() => {
    const to = (opacity: number, scale: number) => withTiming({ opacity, scale }, { duration: 150 });
    pose.set(isRead ? withSequence(to(0.85, 1.02), to(0.95, 1)) : { opacity: 1, scale: 1 });
  }, [pose, isRead]);
  return useAnimatedStyle(() => ({ opacity: pose.get().opacity, transform: [{ scale: pose.get().scale }] }));
}

const styles = createStyles(({ shadows }) => ({
  card: view({
    flexDirection: "row",
    gap: 10,
    padding: 12,
    paddingRight: 22,
    borderRadius: 14,
    borderWidth: 1,
  }),
  read: view({ backgroundColor: "#F9FAFB", borderColor: "#E5E7EB" }),
  unread: view({ backgroundColor: "white", borderColor: "#D1D5DB", ...shadows.sm }),
  held: view({ opacity: 0.7 }),
  icon: { marginTop: 3 },
  dot: view({
    position: "absolute",
    top: 22,
    right: 9,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: "#7F56D9",
  }),
}));
