/*
 * Builds placeholder screens, one component for each call, that show a title and a short note. The
 * title comes from the route's parameters, else from the small table, else from the route's name
 * with its affixes cut away. Call the function once per route and outside rendering: each call
 * returns a new component type, and React would remount the screen if the type changed between
 * renders.
 */
import { useNavigation, useRoute } from "@react-navigation/native";
import { View } from "react-native";
import { HeaderRow } from "@/components/headers/HeaderRow";
import { Icon } from "@/components/icons/Icon";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";

/** Routes whose own name would tell a user nothing. */
const titles: Record<string, string> = {
  OlvoTutorialsScreen: "Tutorials",
};

/** "MobileFeedImageScreen" reads "Feed Image". */
const titleOf = (name: string) =>
  titles[name] ?? name.replace(/^Mobile|Screen|Modal|Navigator/g, "").replace(/([a-z])([A-Z])/g, "$1 $2");

/** A route whose feature is still to come: it says so, and can be left again. */
export function unbuiltScreen(name: string, { hasHeader = false } = {}) {
  function UnbuiltScreen(_props: object) {
    const navigation = useNavigation();
    // A route opened without parameters has none at all, hence the empty object. The default steps
    // in for a missing title only: "MobileFloorPlanScreen" then becomes "FloorPlan" and reads
    // "Floor Plan", while an empty title that was passed stays empty.
    const { title = titleOf(name) } = (useRoute().params ?? {}) as { title?: string };
    // A tab is left through the other tabs, and a navigator's header is taken to bring its own way
    // back.
    const needsWayBack = !hasHeader && navigation.getState()?.type !== "tab";
    return (
      <Screen edges={needsWayBack ? undefined : []}>
        {needsWayBack && <HeaderRow onBack={() => navigation.goBack()} />}
        <View style={styles.middle}>
          <View style={styles.badge}>
            <Icon name="construct-outline" size={28} color={Colors.gray[500]} />
          </View>
          <Text role="heading" aria-level={1} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.note}>This is not available yet.</Text>
        </View>
      </Screen>
    );
  }
  UnbuiltScreen.displayName = name;
  return UnbuiltScreen;
}

const styles = createStyles(({ spacing, colors, fontFamily, textVariants }) => ({
  middle: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    paddingHorizontal: spacing.xl3,
    paddingBottom: spacing.xl8,
  }),
  badge: view({
    width: 64,
    height: 64,
    marginBottom: spacing.base,
    borderRadius: 32,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.gray[100],
  }),
  title: text({ ...textVariants.xl, fontFamily: fontFamily.semibold, textAlign: "center" }),
  note: text({ ...textVariants.sm, color: colors.textSecondary, textAlign: "center" }),
}));
