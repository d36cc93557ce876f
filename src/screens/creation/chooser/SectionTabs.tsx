/*
 * Draws the two tabs that switch a list between original and edited photos. It keeps no state of
 * its own: the selected value and its setter come in from the asset flow, a press hands the tab's
 * value to that setter, and the changed value comes back as a prop to move the highlight.
 */
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import type { AssetFlow, AssetTab } from "@/flows/projectFlow/useAssetFlow";
import { createStyles, text, view } from "@/theme/createStyles";

const tabs: { title: string; value: AssetTab }[] = [
  { title: "Original Photos", value: "original" },
  { title: "Edited Photos", value: "edited" },
];

export function SectionTabs({
  selectedTab,
  setSelectedTab,
}: Pick<AssetFlow, "selectedTab" | "setSelectedTab">) {
  return (
    <View role="tablist" style={styles.row}>
      {tabs.map(({ title, value }) => {
        // With selectedTab at "edited", the first tab gets false and the second true, and this one
        // flag drives the dot, the colours and what a screen reader is told.
        const isSelected = value === selectedTab;
        return (
          <Press
            key={value}
            accessibilityRole="tab"
            accessibilityLabel={title}
            accessibilityHint="Double tap to show these pictures"
            accessibilityState={{ selected: isSelected }}
            aria-selected={isSelected}
            onPress={() => setSelectedTab(value)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            {isSelected && <View style={styles.dot} />}
            <Text style={styles.title}>{title}</Text>
          </Press>
        );
      })}
    </View>
  );
}

/**
 * An unselected tab has a border too, in its own background colour, so selecting it changes
 * colours only and its box keeps its size.
 */
const styles = createStyles((theme) => ({
  row: view({
    flexDirection: "row",
    gap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.lg,
    paddingBottom: theme.spacing.base,
  }),
  tab: view({
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing.sm,
    height: 44,
    borderRadius: theme.borderRadius.full,
    borderWidth: 1,
    borderColor: theme.colors.gray[100],
    backgroundColor: theme.colors.gray[100],
  }),
  selected: view({ borderColor: theme.colors.text, backgroundColor: theme.colors.background }),
  dot: view({ width: 8, height: 8, borderRadius: 4, backgroundColor: theme.colors.success[500] }),
  title: text({ ...theme.textVariants.sm, fontFamily: theme.fontFamily.semibold }),
}));
