/*
 * Offers the feedback board's filters as one radio list in a sheet. Two separate filters of the
 * owner, a category and a switch for the user's own posts, are merged into that single choice and
 * split again when a row is pressed. The sheet holds neither of them: it reads both from props and
 * reports changes through callbacks. The owner opens it through the ref.
 */
import type { Ref } from "react";
import { View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Sheet } from "@/components/overlays/sheets/Sheet";
import { type SheetHandle, useSheetHandle } from "@/components/overlays/sheets/useSheetHandle";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { CategoryIcon } from "../shared/CategoryIcon";
import { useCategories } from "../shared/useCategories";
import { mainCategories } from "./boardOptions";
import { MY_POSTS_COLOR } from "./FilterControls";

type CategorySheetProps = {
  ref: Ref<SheetHandle>;
  onCategorySelect: (value: string) => void;
  selectedCategory: string;
  filterByUser: boolean;
  /**
   * Flips the switch and takes no value, so it may be called only when the switch has to change.
   */
  onToggleUserFilter: () => void;
};

/** Without an icon of its own a row shows its category's. */
type SheetRow = { value: string; label: string; description: string; icon?: IconName; tint?: string };

/**
 * Its value is no category. It marks the row and goes into analytics, but is never passed to
 * onCategorySelect.
 */
const myPosts: SheetRow = {
  value: "my_posts",
  label: "My Posts",
  description: "Posts I created or watching",
  icon: "person",
  tint: MY_POSTS_COLOR,
};
const allPosts: SheetRow = {
  value: "all",
  label: "All Posts",
  description: "All community posts",
  icon: "list",
};

const snapPoints = ["80%"];

export function CategorySelectionBottomSheet({ ref, ...props }: CategorySheetProps) {
  const { onCategorySelect, selectedCategory, filterByUser, onToggleUserFilter } = props;
  const { visible, dismiss } = useSheetHandle(ref);
  const options = useCategories().getCategoryOptions();
  // The order and the set of rows come from mainCategories, the labels from the options. A main
  // category without an option is left out: mains a, b, c with options c, a give a, c.
  const offered = mainCategories.flatMap((main) =>
    options.filter(({ value }) => value === main.value).map(({ label }) => ({ ...main, label })),
  );

  // From category x with the user filter off, My Posts turns the filter on and sets the category
  // to "all". Picking x afterwards turns the filter off and sets x.
  const choose = (value: string) => {
    const isMyPosts = value === myPosts.value;
    // Pressing My Posts while it is already on must not turn it off, hence the comparison before
    // the toggle.
    if (isMyPosts !== filterByUser) onToggleUserFilter();
    onCategorySelect(isMyPosts ? "all" : value);
    dismiss();
    // Records the row's own value, so My Posts is not counted as "all".
    trackEvent("feat_req_board_cat_selected", { category: value, isMyPosts, source: "bottom_sheet" });
  };

  // While the user filter is on, the selected category is ignored for the marking. Otherwise All
  // Posts would be marked along with My Posts.
  return (
    <Sheet visible={visible} onClose={dismiss} title="Select Category" snapPoints={snapPoints}>
      <Text style={styles.subtitle}>{"Choose what you'd like to view"}</Text>
      <View role="radiogroup" aria-label="Category" style={styles.rows}>
        {[myPosts, ...offered, allPosts].map((row) => (
          <CategoryRow
            key={row.value}
            row={row}
            isSelected={row.value === (filterByUser ? myPosts.value : selectedCategory)}
            onPress={() => choose(row.value)}
          />
        ))}
      </View>
    </Sheet>
  );
}

function CategoryRow({
  row,
  isSelected,
  onPress,
}: {
  row: SheetRow;
  isSelected: boolean;
  onPress: () => void;
}) {
  // White on a selected row overrides even a tint, since the row is then filled with the primary
  // colour.
  const color = isSelected ? colors.white : (row.tint ?? colors.primary);
  return (
    <Press
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={[styles.row, isSelected && styles.selected]}
    >
      {row.icon ? (
        <Icon name={row.icon} size={24} color={color} />
      ) : (
        <CategoryIcon category={row.value} size={24} color={color} isTinted={isSelected} />
      )}
      <View style={styles.texts}>
        <Text style={[styles.label, isSelected && styles.selectedLabel]}>{row.label}</Text>
        <Text style={[styles.description, isSelected && styles.selectedDescription]}>{row.description}</Text>
      </View>
      {isSelected && <Icon name="check" size={20} color={colors.white} />}
    </Press>
  );
}

/**
 * The selected styles hold only what differs and are listed after the base ones, whose colours
 * they override. The subtitle's negative margin draws it up towards the sheet's title.
 */
const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  subtitle: text({ ...textVariants.sm, marginTop: -spacing.lg, color: colors.gray600 }),
  rows: view({ gap: spacing.sm }),
  row: view({
    flexDirection: "row",
    alignItems: "center",
    gap: spacing.lg,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.base,
    borderWidth: 1,
    borderColor: colors.gray200,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.gray50,
  }),
  selected: view({ borderColor: colors.primary, backgroundColor: colors.primary }),
  texts: view({ flex: 1 }),
  label: text({ ...textVariants.base, color: colors.gray900, fontFamily: fontFamily.medium }),
  selectedLabel: text({ color: colors.white, fontFamily: fontFamily.bold }),
  description: text({ ...textVariants.sm, color: colors.gray600 }),
  selectedDescription: text({ color: colors.white, opacity: 0.9 }),
}));
