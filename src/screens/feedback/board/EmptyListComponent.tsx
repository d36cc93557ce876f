/*
 * Fills the board's empty list with a message that explains why there is nothing to see.
 * getEmptyConfig turns the props into one look, and the component draws it: an icon or a spinner,
 * a title, a subtitle and, where there is one, a description. It holds no state, so the message
 * follows the props on each render.
 */
import { ActivityIndicator, View } from "react-native";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { spokenAs } from "@/components/text/spokenAs";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";

type EmptyListProps = { searchQuery: string; filterCategory: string; isLoading?: boolean };

/** Without an icon it has a spinner. */
type Look = { icon?: IconName; color: string; title: string; subtitle: string; description?: string };

/**
 * The first case that fits wins: loading, then search text, then category, then the plain
 * invitation. With a search for "dark" inside the bug category, the message is about the search.
 */
function getEmptyConfig({ searchQuery, filterCategory, isLoading }: EmptyListProps): Look {
  if (isLoading) return { color: "#3B82F6", title: "Searching...", subtitle: "Looking for posts" };
  // Trimmed only for the test: a query of spaces falls through to the category cases, while a real
  // one is quoted as it was typed.
  if (searchQuery.trim())
    return {
      icon: "search-outline",
      color: "#FFC107",
      title: "No results found",
      subtitle: `We couldn't find any posts matching "${searchQuery}"`,
      description: "Try different keywords or check your spelling.",
    };
  if (filterCategory !== "all")
    return {
      icon: "funnel-outline",
      color: "#3B82F6",
      title: "No posts found",
      subtitle: "No posts found in this category",
      description: "Try a different category or clear filters.",
    };
  return {
    icon: "bulb-outline",
    color: "#10b981",
    title: "No posts yet",
    subtitle: "Be the first to create a post!",
    description: "Share your feedback and ideas to help improve Plinthora.",
  };
}

export function EmptyListComponent(props: EmptyListProps) {
  const { icon, color, title, subtitle, description } = getEmptyConfig(props);
  return (
    <View {...spokenAs("status")} style={styles.middle}>
      {icon ? (
        <Icon name={icon} size={48} color={color} />
      ) : (
        <ActivityIndicator size="large" color={color} accessibilityLabel={title} />
      )}
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
      {description && <Text style={styles.description}>{description}</Text>}
    </View>
  );
}

/**
 * Touches pass through the middle view, so a pull that begins on the message can reach the list
 * beneath.
 */
const styles = createStyles(({ spacing, textVariants, fontFamily }) => ({
  middle: view({
    flex: 1,
    maxWidth: 300,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    pointerEvents: "none",
  }),
  title: text({ ...textVariants.xl, marginTop: spacing.sm, fontFamily: fontFamily.semibold }),
  subtitle: text({ ...textVariants.base, maxWidth: 300, color: colors.gray600, textAlign: "center" }),
  description: text({ ...textVariants.sm, color: colors.gray500, textAlign: "center" }),
}));
