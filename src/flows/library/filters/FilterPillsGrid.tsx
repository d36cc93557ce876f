/*
 * Shows a titled group of checkable pills, laid out in two or three equal columns. Which pills are
 * ticked is the caller's state, changed through `onToggle`; only the folding is kept here. A long
 * group shows its first labels and a button that unfolds the rest.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import { Pill } from "../Pill";

/**
 * With 8 items, 6 are shown and the button reads "See All (2 more)".
 */
const FOLDED_COUNT = 6;

type FilterPillsGridProps = {
  title: string;
  /** Each label once. */
  items: string[];
  /**
   * Matched against `items` by exact label, so letter case matters.
   */
  selected: string[];
  onToggle: (label: string) => void;
  columns?: 2 | 3;
  /** A small mark before a label. */
  renderAdornmentLeft?: (label: string) => ReactNode;
};

/** One titled group of pills; a long one starts folded. */
export function FilterPillsGrid({
  title,
  items,
  selected,
  onToggle,
  columns = 2,
  renderAdornmentLeft,
}: FilterPillsGridProps) {
  // Lost on unmount, so a group that is drawn anew starts folded again.
  const [isFolded, setIsFolded] = useState(true);
  // Zero or negative for a group of six or fewer, which then gets no button.
  const more = items.length - FOLDED_COUNT;
  return (
    <View role="group" aria-label={title} style={styles.group}>
      <Text role="heading" aria-level={3} variant="base" style={styles.title}>
        {title}
      </Text>
      <Row wrap style={styles.pills}>
        {(isFolded ? items.slice(0, FOLDED_COUNT) : items).map((label) => (
          <View key={label} style={[styles.cell, { width: `${100 / columns}%` }]}>
            <Pill
              accessibilityRole="checkbox"
              label={label}
              isSelected={selected.includes(label)}
              selectedColor={theme.colors.buttonBackground}
              mark={renderAdornmentLeft && <View style={styles.mark}>{renderAdornmentLeft(label)}</View>}
              onPress={() => onToggle(label)}
              style={styles.pill}
            />
          </View>
        ))}
      </Row>
      {more > 0 && (
        <Button
          label={isFolded ? `See All (${more} more)` : "See Less"}
          variant="plain"
          size="sm"
          onPress={() => setIsFolded(!isFolded)}
        />
      )}
    </View>
  );
}

/**
 * The row's negative margin cancels the outer padding of its cells, so the pills line up with the
 * title while keeping gaps between them.
 */
const styles = createStyles(({ colors, spacing, fontFamily }) => ({
  group: view({ gap: spacing.sm }),
  title: text({ fontFamily: fontFamily.semibold }),
  pills: view({ marginHorizontal: -spacing.xs }),
  cell: view({ padding: spacing.xs }),
  pill: view({ height: 42 }),
  mark: view({
    width: 12,
    height: 12,
    overflow: "hidden",
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.border,
  }),
}));
