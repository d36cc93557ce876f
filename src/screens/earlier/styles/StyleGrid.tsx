// Group chips over the styles in three columns. It fills its parent, and opens on the row of the chosen style.
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { SubOptionChip } from "@/components/fields/SubOptionChip";
import { Text } from "@/components/text/Text";
import type { Style } from "@/core/api/projectTypes";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, text, view } from "@/theme/createStyles";
import type { CatalogueHolder } from "./styleCatalogue";
import { StylePicture } from "./StylePicture";
import { useStyleBrowser } from "./useStyleBrowser";

/** The panel around the grid has come to rest by then. */
const SCROLL_AFTER_MS = 300;

type StyleGridProps = {
  /**
   * Names the slice whose catalogue is browsed, "workspace" or "bubble".
   */
  holder: CatalogueHolder;
  /**
   * When undefined, no tile is marked and the list stays at its top on opening.
   */
  selectedId: string | undefined;
  /** The press has played its haptic. */
  onSelect: (style: Style) => void;
};

export function StyleGrid({ holder, selectedId, onSelect }: StyleGridProps) {
  const { groups, group, selectGroup, shown } = useStyleBrowser(holder);
  // Needed for scrolling by command, and for reading the list's current data from the timer.
  const list = useRef<FlashListRef<Style>>(null);

  // Done on mount only: a style pressed later is already in view, and scrolling to it would move
  // the grid under the finger.
  useOnMount(() => {
    if (!selectedId) return;
    const timer = setTimeout(() => {
      // Read from the list and not from shown, because this callback keeps the values of the first
      // render and the data may have changed during the delay. A missing list, missing data and a
      // style outside the shown group all end as -1, which skips the scroll.
      const index = list.current?.props.data?.findIndex(({ id }) => id === selectedId) ?? -1;
      // The index counts items, not rows: in three columns, item 7 lies in the third row, and the
      // list works that out itself. A scroll that fails is ignored, since the grid can be used
      // without it.
      if (index >= 0) list.current?.scrollToIndex({ index, animated: true }).catch(() => undefined);
    }, SCROLL_AFTER_MS);
    // Leaving within the delay cancels the scroll.
    return () => clearTimeout(timer);
  });

  function showGroup(id: string) {
    selectGroup(id);
    // Another group starts at its top; the offset reached in a long group could lie beyond the end
    // of a short one. The list's own position keeping is disabled, so it does not work against
    // this jump.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  return (
    <View style={styles.panel}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.chipRow}
        contentContainerStyle={styles.chips}
      >
        {groups.map(({ id, name }) => (
          <SubOptionChip key={id} id={id} name={name} selected={id === group?.id} onPress={showGroup} />
        ))}
      </ScrollView>
      <FlashList
        ref={list}
        data={shown}
        numColumns={3}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <StyleTile style={item} isSelected={item.id === selectedId} onPress={onSelect} />
        )}
        contentContainerStyle={styles.tiles}
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      />
    </View>
  );
}

type StyleTileProps = { style: Style; isSelected: boolean; onPress: (style: Style) => void };

/**
 * Hands back the whole style, so the host need not look it up by id.
 */
function StyleTile({ style, isSelected, onPress }: StyleTileProps) {
  return (
    <View style={styles.cell}>
      <Press
        accessibilityLabel={style.name}
        aria-selected={isSelected}
        onPress={() => onPress(style)}
        style={styles.tile}
      >
        <StylePicture style={style} />
        {isSelected && <View style={styles.veil} />}
        <Text numberOfLines={1} style={[styles.name, isSelected && styles.selectedName]}>
          {style.name}
        </Text>
      </Press>
    </View>
  );
}

/**
 * The chip row must neither grow nor shrink, since a scroll view would otherwise take a share of
 * the height meant for the list. In a tile, the picture and the veil are positioned absolutely,
 * which leaves the name as the only child in the flow, at the bottom edge.
 */
const styles = createStyles(({ spacing, borderRadius, fontFamily, colors }) => ({
  panel: view({ flex: 1 }),
  chipRow: view({ flexGrow: 0, flexShrink: 0 }),
  chips: view({ gap: spacing.sm, paddingHorizontal: spacing.base, paddingVertical: spacing.sm }),
  tiles: view({ paddingHorizontal: spacing.sm, paddingBottom: spacing.sm }),
  cell: view({ padding: spacing.xs }),
  tile: view({
    aspectRatio: 1,
    justifyContent: "flex-end",
    overflow: "hidden",
    borderRadius: borderRadius.lg,
  }),
  veil: view({ ...StyleSheet.absoluteFill, backgroundColor: colors.overlay }),
  name: text({
    padding: spacing.xs,
    fontSize: 10.5,
    lineHeight: 16,
    fontFamily: fontFamily.semibold,
    textAlign: "center",
    color: "white",
    backgroundColor: colors.overlay,
  }),
  selectedName: text({ backgroundColor: "#2663EB" }),
}));
