/*
 * Draws a pill with a title and a count in a round badge, to serve as one tab of a row. It keeps
 * no state: the parent says whether it is active and handles the press.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";

type TabButtonProps = { title: string; isActive: boolean; count?: number; onPress: () => void };

/**
 * Without a count the badge shows 0 and does not vanish. The label joins both values, so a title
 * "Saved" with a count of 3 is announced as "Saved, 3".
 */
export function TabButton({ title, isActive, count = 0, onPress }: TabButtonProps) {
  return (
    <Press
      accessibilityRole="tab"
      accessibilityLabel={`${title}, ${count}`}
      aria-selected={isActive}
      onPress={onPress}
      style={[styles.pill, isActive && styles.activePill]}
    >
      <Text style={[styles.title, isActive && styles.activeTitle]}>{title}</Text>
      <View style={styles.badge}>
        <Text style={[styles.count, isActive && styles.activeCount]}>{count}</Text>
      </View>
    </Press>
  );
}

/**
 * The active styles hold only colours and come second in each style array, so they override the
 * base colours and leave the layout alone. The badge grows sideways from 20 for longer numbers.
 */
const styles = createStyles((theme) => ({
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 36,
    paddingLeft: theme.spacing.base,
    paddingRight: theme.spacing.sm,
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.gray[100],
  }),
  activePill: view({ backgroundColor: theme.colors.secondary }),
  title: text({ fontSize: 13, fontFamily: theme.fontFamily.semibold, color: theme.colors.textSecondary }),
  activeTitle: text({ color: theme.colors.background }),
  badge: view({
    minWidth: 20,
    height: 20,
    paddingHorizontal: theme.spacing.xs,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: theme.borderRadius.full,
    backgroundColor: theme.colors.background,
  }),
  count: text({ fontSize: 11, fontFamily: theme.fontFamily.semibold, color: theme.colors.textSecondary }),
  activeCount: text({ color: theme.colors.secondary }),
}));
