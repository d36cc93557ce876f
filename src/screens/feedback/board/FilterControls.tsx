/*
 * Draws the board's search field and, below it, the My Posts switch and the sort button;
 * UserFilterHint is the line that explains the My Posts filter. Nothing is stored here: the
 * current values come in as props, and typing or pressing calls the parent, whose next values
 * redraw the controls. The sort button does not change the order itself but calls onSortPress, and
 * shows whichever option is current.
 */
import { View } from "react-native";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { TextInput } from "@/components/fields/TextInput";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { SORT_OPTIONS } from "./boardOptions";

type FilterControlsProps = {
  searchQuery: string;
  onSearchQueryChange: (text: string) => void;
  onClearSearch: () => void;
  /**
   * Expected to be a value from SORT_OPTIONS; it is typed as a plain string, so the lookup below
   * needs a fallback.
   */
  sortBy: string;
  onSortPress: () => void;
  filterByUser: boolean;
  onFilterByUserPress: () => void;
};

export const MY_POSTS_COLOR = "#10B981";

/**
 * Border and background get the same colour, so the grey outline of the base style does not show
 * round a filled button.
 */
const filled = (color: string) => ({ backgroundColor: color, borderColor: color });

export function FilterControls({ searchQuery, sortBy, filterByUser, ...on }: FilterControlsProps) {
  // An unknown value falls back to the first option, so the button always has a label and an icon:
  // "top" gives Most Voted, "old" would give New.
  const sort = SORT_OPTIONS.find(({ value }) => value === sortBy) ?? SORT_OPTIONS[0];
  // The clear button is there for any text, even a single space, as the query is not trimmed here.
  // My Posts is filled only while on, whereas the sort button is always filled: green for "top",
  // gray600 otherwise.
  return (
    <View style={styles.controls}>
      <Row gap={8} style={styles.search}>
        <Icon name="search" size={20} color={colors.gray400} />
        <TextInput
          value={searchQuery}
          onChangeText={on.onSearchQueryChange}
          placeholder="Search posts..."
          returnKeyType="search"
          autoCorrect={false}
          style={styles.field}
        />
        {searchQuery !== "" && (
          <IconButton
            icon="close"
            label="Clear search"
            size={32}
            color={colors.gray500}
            onPress={on.onClearSearch}
          />
        )}
      </Row>
      <Row gap={8}>
        <Press
          accessibilityRole="switch"
          accessibilityState={{ checked: filterByUser }}
          onPress={on.onFilterByUserPress}
          style={[styles.button, filterByUser && filled(MY_POSTS_COLOR)]}
        >
          <Icon name="person" size={16} color={filterByUser ? colors.white : colors.gray500} />
          <Text style={[styles.label, filterByUser && styles.onFill]}>My Posts</Text>
        </Press>
        <Press
          accessibilityLabel={`Sort by ${sort.label}`}
          onPress={on.onSortPress}
          style={[styles.button, filled(sort.value === "top" ? "#16A34A" : colors.gray600)]}
        >
          <Icon name={sort.icon} size={16} color={colors.white} />
          <Text numberOfLines={1} style={[styles.label, styles.onFill]}>
            {sort.label}
          </Text>
        </Press>
      </Row>
    </View>
  );
}

export function UserFilterHint() {
  return (
    <Row gap={8} style={styles.hint}>
      <Icon name="information-circle" size={20} color={colors.primary} />
      <Text style={styles.hintText}>Showing your posts and posts you are watching</Text>
    </Row>
  );
}

/**
 * onFill comes after label in the style arrays, so its white and semibold win over label's grey
 * and medium.
 */
const styles = createStyles(({ spacing, borderRadius, textVariants, fontFamily }) => ({
  controls: view({ gap: spacing.sm }),
  search: view({
    height: 46,
    paddingLeft: spacing.base,
    paddingRight: 6,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray100,
  }),
  field: text({ flex: 1, alignSelf: "stretch" }),
  button: view({
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    height: 44,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderColor: colors.gray300,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.white,
  }),
  label: text({ ...textVariants.sm, flexShrink: 1, color: colors.gray700, fontFamily: fontFamily.medium }),
  onFill: text({ color: colors.white, fontFamily: fontFamily.semibold }),
  hint: view({
    marginHorizontal: spacing.xl2,
    marginBottom: spacing.sm,
    padding: spacing.sm,
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray100,
  }),
  hintText: text({ ...textVariants.xs, flex: 1, color: colors.primary, fontFamily: fontFamily.medium }),
}));
