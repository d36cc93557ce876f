/*
 * Lays a small pill with the number of unread notifications over its surroundings, and draws
 * nothing when there are none.
 */
import { Text } from "@/components/text/Text";
import { useUnreadCount } from "@/flows/notifications/sharedNotifications";
import { createStyles, text } from "@/theme/createStyles";

export function UnreadBadge() {
  const count = useUnreadCount();
  if (!count) return null;
  // The text stays at two characters at most: 9 reads "9", while 10 and 250 both read "9+".
  return <Text style={styles.badge}>{count > 9 ? "9+" : count}</Text>;
}

const styles = createStyles(({ colors, fontFamily }) => ({
  badge: text({
    position: "absolute",
    top: 1,
    left: "56%",
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    overflow: "hidden",
    backgroundColor: colors.error[500],
    color: colors.background,
    fontSize: 10,
    lineHeight: 16,
    fontFamily: fontFamily.bold,
    textAlign: "center",
  }),
}));
