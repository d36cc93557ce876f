import { ScrollView, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

export const tabLabels = { all: "All", unread: "Unread", read: "Read", favorites: "Favorites" };
export type TabId = keyof typeof tabLabels;

type NotificationTabsProps = {
  activeTab: TabId;
  tabs: { id: TabId; label: string; count: number }[];
  onTabChange: (id: TabId) => void;
};

export function NotificationTabs({ activeTab, tabs, onTabChange }: NotificationTabsProps) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map(({ id, label, count }) => {
          const isActive = id === activeTab;
          return (
            <Press
              key={id}
              role="tab"
              aria-selected={isActive}
              accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
              onPress={() => onTabChange(id)}
              style={[styles.pill, isActive && styles.activePill]}
            >
              {id === "favorites" ? (
                <Icon
                  name={isActive ? "star" : "star-outline"}
                  size={16}
                  color={isActive ? "#F59E0B" : Colors.gray[600]}
                />
              ) : (
                <Text style={[styles.label, isActive && styles.light]}>{label}</Text>
              )}
              {count > 0 && <Text style={[styles.badge, id === "unread" && styles.accented]}>{count}</Text>}
            </Press>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = createStyles(({ colors, spacing, fontFamily }) => ({
  strip: view({ flexGrow: 0, flexShrink: 0 }),
  tabs: view({
    flexDirection: "row",
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  }),
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: colors.gray[100],
  }),
  activePill: view({ backgroundColor: colors.gray[900] }),
  label: text({ fontSize: 14, fontFamily: fontFamily.medium, color: colors.gray[600] }),
  light: text({ color: "white" }),
  badge: text({
    minWidth: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    overflow: "hidden",
    fontSize: 11,
    lineHeight: 18,
    textAlign: "center",
    fontFamily: fontFamily.semibold,
    color: colors.gray[700],
    backgroundColor: colors.gray[200],
  }),
  accented: text({ color: "white", backgroundColor: "#7F56D9" }),
}));
