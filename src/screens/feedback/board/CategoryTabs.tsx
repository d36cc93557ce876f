/*
 * Draws the categories as a sideways scrolling row of tabs, in the order given by inTabOrder, with
 * the selected one tinted in its own colours. Selection is held by the parent: a press only
 * reports the value, and the new selectedCategory that comes back moves the row. Each tab writes
 * its left edge into a shared map when it is laid out, and the scroll effect reads from that map.
 */
import { useEffect, useRef, useState } from "react";
import { type LayoutChangeEvent, ScrollView } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { toHex } from "../shared/badgeColors";
import { CategoryIcon } from "../shared/CategoryIcon";
import type { Option } from "../shared/useBoardList";
import { useCategories } from "../shared/useCategories";
import { inTabOrder } from "./boardOptions";

type CategoryTabsProps = {
  categories: Option[];
  selectedCategory: string;
  onCategorySelect: (value: string) => void;
};

/** Of the tab before the selected one, this much stays in sight. */
const LEAD = 72;

export function CategoryTabs({ categories, selectedCategory, onCategorySelect }: CategoryTabsProps) {
  const row = useRef<ScrollView>(null);
  // A map kept in state without its setter: it is created once and changed in place, so recording
  // a position never causes a render.
  const [lefts] = useState(() => new Map<string, number>());

  // The sheet can choose a tab that lies beyond the edge.
  useEffect(() => {
    // A tab at 200 scrolls the row to 128, and one at 50 gives -22, which is raised to 0. A tab
    // with no recorded position counts as 0, so the row goes to its start.
    row.current?.scrollTo({ x: Math.max(0, (lefts.get(selectedCategory) ?? 0) - LEAD) });
  }, [lefts, selectedCategory]);

  return (
    <ScrollView
      ref={row}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.tabs}
    >
      {inTabOrder(categories).map((category) => (
        <CategoryTab
          key={category.value}
          category={category}
          isSelected={category.value === selectedCategory}
          onTabPress={onCategorySelect}
          onLayout={({ nativeEvent }) => lefts.set(category.value, nativeEvent.layout.x)}
        />
      ))}
    </ScrollView>
  );
}

type CategoryTabProps = {
  category: Option;
  isSelected: boolean;
  onTabPress: (value: string) => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

function CategoryTab({ category: { value, label }, isSelected, onTabPress, onLayout }: CategoryTabProps) {
  // The bg fills the tab and its border only while selected; otherwise the base style's white and
  // grey show, and icon and label share gray600.
  const own = toHex(useCategories().getCategoryColor(value));
  const color = isSelected ? own.color : colors.gray600;
  return (
    <Press
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected }}
      onPress={() => onTabPress(value)}
      onLayout={onLayout}
      style={[styles.tab, isSelected && { backgroundColor: own.bg, borderColor: own.bg }]}
    >
      <CategoryIcon category={value} size={16} color={color} />
      <Text numberOfLines={1} style={[styles.label, { color, fontWeight: isSelected ? "600" : "500" }]}>
        {label}
      </Text>
    </Press>
  );
}

const styles = createStyles(({ spacing, textVariants }) => ({
  row: view({ flexGrow: 0, flexShrink: 0 }),
  tabs: view({ paddingHorizontal: spacing.xl2, paddingVertical: spacing.base, gap: spacing.sm }),
  tab: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.gray200,
    borderRadius: 20,
    backgroundColor: colors.white,
  }),
  label: text(textVariants.sm),
}));
