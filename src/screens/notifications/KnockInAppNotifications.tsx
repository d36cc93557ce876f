// The card that tells of a new notification, wherever the user is.
import { useEffect, useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { AboveAll } from "@/components/overlays/toasts/ToastLayer";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { navigate } from "@/core/navigation";
import { dismissQuestions } from "@/core/overlays";
import type { NotificationFeed, NotificationFeedItem } from "@/core/services/notifications/types";
import {
  extractNotificationTitle,
  extractToastBody,
  getNotificationConfig,
  kindOf,
} from "@/flows/notifications/notificationText";
import { useSharedKnockNotifications } from "@/flows/notifications/sharedNotifications";
import { createStyles, text, view } from "@/theme/createStyles";
import { watchArrivals } from "./watchArrivals";

/**
 * Counted from the arrival, so the 300 ms of sliding in are part of it.
 */
const SHOWN_MS = 4000;
const transition = { duration: 300 };

/**
 * The key ties the toast to the user: when another signs in, it is mounted anew and forgets the
 * last user's item. Until there is a feed, nothing is watched.
 */
export function KnockInAppNotifications() {
  const { knockClient, notificationFeed } = useSharedKnockNotifications();
  return notificationFeed ? <ArrivalToast key={knockClient?.userId} feed={notificationFeed} /> : null;
}

function ArrivalToast({ feed }: { feed: NotificationFeed }) {
  const [item, setItem] = useState<NotificationFeedItem>();
  // The id of the hidden item and not a yes or no, so a new arrival shows without a reset: with
  // "a" hidden, an item "b" differs and is visible at once.
  const [hiddenId, setHiddenId] = useState<string>();

  // What `watchArrivals` returns becomes the cleanup of the effect, so it runs before another feed
  // is watched and on unmount.
  useEffect(() => watchArrivals(feed, setItem), [feed]);
  // Each arrival clears the timer of the one before and gets its full time. If one comes at 0 ms
  // and the next at 3000, the card now shows the second and hides at 7000, not at 4000.
  useEffect(() => {
    if (!item) return;
    const timer = setTimeout(() => setHiddenId(item.id), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [item]);

  // True just until the first arrival. After hiding, the item stays in state, so the card keeps
  // its words while it fades out.
  if (!item) return null;
  const { icon, iconColor, borderColor } = getNotificationConfig({ type: kindOf(item) });
  const hide = () => setHiddenId(item.id);
  // The card and any open questions are told to go first, and the navigation waits for the next
  // frame, so that it does not start in the same step as their closing.
  const open = () => {
    hide();
    dismissQuestions();
    requestAnimationFrame(() => navigate("NotificationsScreen"));
  };

  // The card slides down from above the screen but leaves by fading in place, since `exit` keeps
  // `translateY` at 0. Opening and closing are separate siblings, so a press on the cross does not
  // also open the notifications.
  return (
    <AboveAll>
      <AnimatedPresence
        {...spokenAs("alert")}
        visible={hiddenId !== item.id}
        initial={{ translateY: -140 }}
        animate={{ transition }}
        exit={{ opacity: 0, translateY: 0, transition }}
        style={[styles.card, { borderLeftColor: borderColor }]}
      >
        <Press onPress={open} style={styles.content}>
          <Icon name={icon} color={iconColor} />
          <View style={styles.words}>
            <Text numberOfLines={1} style={styles.title}>
              {extractNotificationTitle(item)}
            </Text>
            <Text numberOfLines={2} style={styles.body}>
              {extractToastBody(item)}
            </Text>
          </View>
        </Press>
        <IconButton icon="close" label="Dismiss notification" size={36} color="#6B7280" onPress={hide} />
      </AnimatedPresence>
    </AboveAll>
  );
}

/**
 * The words take the width that the icon leaves, which lets long titles and bodies be cut at their
 * line limits.
 */
const styles = createStyles(({ colors, fontFamily, textVariants }) => ({
  card: view({
    position: "absolute",
    top: 60,
    left: 16,
    right: 16,
    zIndex: 9999,
    flexDirection: "row",
    alignItems: "center",
    paddingRight: 6,
    borderRadius: 14,
    borderLeftWidth: 4,
    backgroundColor: colors.surface,
    boxShadow: "0px 6px 24px 0px rgba(16, 24, 40, 0.2)",
  }),
  content: view({
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 14,
    paddingRight: 4,
  }),
  words: view({ flex: 1, gap: 2 }),
  title: text({ fontSize: 15, lineHeight: 20, fontFamily: fontFamily.semibold }),
  body: text({ ...textVariants.sm, color: colors.gray[600] }),
}));
