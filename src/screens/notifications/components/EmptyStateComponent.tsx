import { View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

export const EmptyStateComponent = () => (
  <View style={styles.empty}>
    <View style={styles.circle}>
      <Icon name="notifications-outline" size={36} color={Colors.gray[500]} />
    </View>
    <Text style={styles.title}>All caught up!</Text>
    <Text style={styles.line}>Check back later for updates.</Text>
  </View>
);

const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  empty: view({ flex: 1, alignItems: "center", justifyContent: "center", paddingBottom: spacing.xl6 }),
  circle: view({
    padding: 22,
    marginBottom: spacing.lg,
    borderRadius: 40,
    backgroundColor: colors.gray[100],
  }),
  title: text({ ...textVariants.lg, fontFamily: fontFamily.semibold }),
  line: text({ ...textVariants.sm, color: colors.textSecondary }),
}));
