import { Press } from "@/components/buttons/Press";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

type NotificationHeaderProps = { unreadCount: number; onGoBack: () => void; onMarkAllAsRead: () => void };

export function NotificationHeader({ unreadCount, onGoBack, onMarkAllAsRead }: NotificationHeaderProps) {
  const markAll = (
    <Press onPress={onMarkAllAsRead} style={styles.button}>
      <Icon name="checkmark-done" size={14} color={Colors.brand[700]} />
      <Text style={styles.label}>Mark all as read</Text>
    </Press>
  );
  return <HeaderRow title="Notifications" onBack={onGoBack} right={unreadCount > 0 && markAll} />;
}

const styles = createStyles(({ colors, fontFamily }) => ({
  button: view({ flexDirection: "row", alignItems: "center", gap: 3, minHeight: 40, paddingRight: 4 }),
  label: text({ fontSize: 11, fontFamily: fontFamily.semibold, color: colors.brand[700] }),
}));
