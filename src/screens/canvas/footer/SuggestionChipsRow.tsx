/*
 * Shows as many material chips as fit into two rows and, if some are left over, a chip that opens
 * the full list. Rendering and measuring feed each other: a first count rests on estimated widths,
 * the drawn chips report their real ones, and the count is worked out again. The widths live in
 * this component's state, while the fitting itself is done in chipRows.
 */
import { useState } from "react";
import { type LayoutChangeEvent, View } from "react-native";
import { Icon } from "@/components/icons/Icon";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import type { Mention } from "@/core/utils/mentions";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { chipGap, getVisibleCountForMaxRows, seeAllWidthEstimate } from "./chipRows";

type OnLayout = (event: LayoutChangeEvent) => void;

type SuggestionChipsRowProps = {
  items: Mention[];
  onSelect: (item: Mention) => void;
  onSeeAllPress: () => void;
};

/** Two rows of chips at most; the last one leads to all the others. */
export function SuggestionChipsRow({ items, onSelect, onSeeAllPress }: SuggestionChipsRowProps) {
  // Zero until the first layout, which makes the count zero too; the check on it below keeps the
  // last chip from flashing up with every item counted as hidden.
  const [containerWidth, setContainerWidth] = useState(0);
  // Keyed by item id. A width stays here after its chip has been dropped from the rows, so the
  // next count still uses the measured value and not the estimate.
  const [itemWidths, setItemWidths] = useState<Record<string, number>>({});
  const [seeAllWidth, setSeeAllWidth] = useState(seeAllWidthEstimate);
  // A name of nine letters counts as 48 + 7 × 9 = 111 until its chip has been measured.
  const count = getVisibleCountForMaxRows({ items, containerWidth, itemWidths, seeAllWidth, maxRows: 2 });
  // Five items of which three fit give 2, shown as "See all (+2)".
  const hiddenCount = items.length - count;

  // The updater returns the same object for an unchanged width, so a repeated layout event causes
  // no new state and no endless round of renders.
  return (
    <View onLayout={widthOf(setContainerWidth)} style={styles.row}>
      {items.slice(0, count).map((item) => (
        <MaterialSuggestionChip
          key={item.id}
          item={item}
          onSelect={onSelect}
          onLayout={widthOf((width) =>
            setItemWidths((known) => (known[item.id] === width ? known : { ...known, [item.id]: width })),
          )}
        />
      ))}
      {containerWidth > 0 && hiddenCount > 0 && (
        <SeeAllChip
          hiddenCount={hiddenCount}
          onSeeAllPress={onSeeAllPress}
          onLayout={widthOf(setSeeAllWidth)}
        />
      )}
    </View>
  );
}

/**
 * Turns a setter for a width into a layout handler.
 */
const widthOf =
  (take: (width: number) => void): OnLayout =>
  ({ nativeEvent }) => {
    // A width of zero is ignored, since storing it would wipe out a real measurement and, for the
    // container, hide every chip.
    if (nativeEvent.layout.width > 0) take(nativeEvent.layout.width);
  };

type ChipProps = { item: Mention; onSelect: (item: Mention) => void; onLayout: OnLayout };

function MaterialSuggestionChip({ item, onSelect, onLayout }: ChipProps) {
  return (
    <Press
      accessibilityLabel={item.name}
      accessibilityHint="Double tap to use this material"
      onLayout={onLayout}
      onPress={() => {
        // The choice goes first, so the event is sent only if the handler has not thrown.
        onSelect(item);
        trackEvent("workspace_material_suggestion_select", { material_name: item.name });
      }}
      style={styles.chip}
    >
      <Icon name="bricks" size={12} color={ink} />
      <Text numberOfLines={1} style={styles.name}>
        {item.name}
      </Text>
    </Press>
  );
}

type SeeAllChipProps = { hiddenCount: number; onSeeAllPress: () => void; onLayout: OnLayout };

function SeeAllChip({ hiddenCount, onSeeAllPress, onLayout }: SeeAllChipProps) {
  return (
    <Press
      accessibilityHint="Double tap to open all materials"
      onLayout={onLayout}
      onPress={onSeeAllPress}
      style={[styles.chip, styles.seeAll]}
    >
      <Text numberOfLines={1} style={styles.name}>{`See all (+${hiddenCount})`}</Text>
      <Icon name="chevron-right" size={12} color={ink} />
    </Press>
  );
}

const ink = Colors.gray[700];

/**
 * The row's gap has to be the chipGap that the fitting adds between chips, or the count would not
 * match what is drawn. A long name is capped at the row's width and cut to one line.
 */
const styles = createStyles((theme) => ({
  row: view({ flexDirection: "row", flexWrap: "wrap", gap: chipGap }),
  chip: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    height: 34,
    maxWidth: "100%",
    paddingHorizontal: theme.spacing.base,
    borderRadius: theme.borderRadius.full,
    borderWidth: 1,
    borderColor: theme.colors.gray[200],
    backgroundColor: theme.colors.surface,
  }),
  seeAll: view({ gap: 2, backgroundColor: theme.colors.gray[100] }),
  name: text({
    flexShrink: 1,
    fontSize: 13,
    lineHeight: 18,
    fontFamily: theme.fontFamily.medium,
    color: ink,
  }),
}));
