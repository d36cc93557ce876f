// Category chips over a strip of styles, two to a column. A chip scrolls the strip, and the strip moves the highlight.
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useRef, useState } from "react";
import { type LayoutRectangle, ScrollView, useWindowDimensions, View } from "react-native";
import { SubOptionChip } from "@/components/fields/SubOptionChip";
import { runHaptic } from "@/core/device/haptics";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectWorkspaceImageAnalyzerStylesLoading,
  selectWorkspaceOperationLoading,
} from "@/store/workspace/progressSelectors";
import { selectTempOutputsToConfirm } from "@/store/workspace/projectSelectors";
import { setStyleId } from "@/store/workspace/workspaceActions";
import { selectWorkspaceStyleId } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, view } from "@/theme/createStyles";
import { CARD_WIDTH, StyleCard, StyleTransferCard } from "./stripCards";
import { selectStyleStrip, type StyleCategory, type StyleColumn } from "./styleColumns";

/** The scroll that a chip starts passes other categories, which are not to light up. */
const CHIP_LOCK_MS = 1500;
/** Until then a scroll comes from the layout, not from a finger. */
const WARM_UP_MS = 1350;

/**
 * Two movements feed one highlight: a chip sets it and scrolls the strip, and a scrolled strip
 * sets it through followStrip. The lock and the warm-up below keep the two from answering each
 * other.
 */
export function HorizontalStyleList({ onNewStylePress }: { onNewStylePress: () => void }) {
  const dispatch = useAppDispatch();
  const { categories, columns, categoryOf } = useAppSelector(selectStyleStrip);
  const styleId = useAppSelector(selectWorkspaceStyleId);
  const isCrafting = useAppSelector(selectWorkspaceImageAnalyzerStylesLoading);
  // While hidden, the component stays mounted and merely draws nothing, so the highlighted
  // category and the chosen timings survive a render.
  const isHidden = useAppSelector(
    (state) => selectWorkspaceOperationLoading(state) || selectTempOutputsToConfirm(state).length > 0,
  );
  const { width } = useWindowDimensions();

  // Starts at the category of the chosen style, else at that of the first column, and at "custom"
  // when there are no columns yet.
  const [activeId, setActiveId] = useState(categoryOf(styleId) ?? columns[0]?.categoryId ?? "custom");
  // A new style of the project is chosen as it arrives.
  const [known, setKnown] = useState(columns[0]?.topItem.id);
  // State is set during rendering, so React starts over before anything with the old highlight is
  // painted. Storing the new id in known is what ends the repetition. If the chosen style has no
  // category, the highlight stays where it was.
  if (known !== columns[0]?.topItem.id) {
    setKnown(columns[0]?.topItem.id);
    setActiveId(categoryOf(styleId) ?? activeId);
  }

  const strip = useRef<FlashListRef<StyleColumn>>(null);
  const chipRow = useRef<ScrollView>(null);
  // Filled by onLayout, keyed by category id. A chip that has not been measured has no entry, and
  // activate then lights it without scrolling the row.
  const chipPlaces = useRef<Record<string, LayoutRectangle>>({});
  const { scheduleTimeout } = useManagedTimeouts();
  // A count and not a flag, because presses can overlap: with chips pressed at 0 and 1000 ms, the
  // first timer at 1500 takes it from 2 to 1, and the strip stays ignored until 2500.
  const chipLocks = useRef(0);
  const isWarm = useRef(false);
  useOnMount(() => void scheduleTimeout(() => (isWarm.current = true), WARM_UP_MS));

  // Centres the chip in the window. At x 300 and 100 wide in a window of 400 the target is 300 +
  // (100 - 400) / 2 = 150, which puts its middle at 200. A chip at x 20 would give -130, so the
  // target is held at 0.
  function activate(id: string, animated: boolean) {
    setActiveId(id);
    const chip = chipPlaces.current[id];
    if (chip) chipRow.current?.scrollTo({ x: Math.max(0, chip.x + (chip.width - width) / 2), animated });
  }

  // The lock is taken before the scroll starts, so the scroll's own events already find it. The
  // columns of all categories form one row, and firstColumn is the category's place in it.
  function handleCategoryPress({ id, firstColumn }: StyleCategory) {
    chipLocks.current += 1;
    scheduleTimeout(() => (chipLocks.current -= 1), CHIP_LOCK_MS);
    activate(id, true);
    strip.current?.scrollToOffset({ offset: firstColumn * CARD_WIDTH, animated: true });
  }

  // Rounds to the nearest column: 2.4 card widths give column 2, and 2.6 give column 3. An offset
  // past the last column finds nothing and is ignored. Before the warm-up ends the highlight still
  // follows, but without haptics or animation.
  function followStrip(offset: number) {
    const id = columns[Math.round(offset / CARD_WIDTH)]?.categoryId;
    if (!id || id === activeId || chipLocks.current > 0) return;
    if (isWarm.current) runHaptic("light");
    activate(id, isWarm.current);
  }

  // Works as a toggle: a press on the card that is already chosen gives up the choice instead of
  // sending its id again, and is the one that is felt.
  function choose(id: string) {
    if (id === styleId) runHaptic("light");
    dispatch(setStyleId(id === styleId ? "" : id));
  }

  // Has to come after all hooks, since React needs them called in the same order in each render.
  if (isHidden) return null;
  // The card for a new style stands outside the strip, so it stays in view and offset 0 belongs to
  // column 0, as the division by CARD_WIDTH expects. The key holds the category as well, which
  // keeps columns apart if the same style leads one in two categories. A column may lack its
  // bottom card.
  return (
    <View role="group" aria-label="Styles">
      <ScrollView
        ref={chipRow}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {categories.map((category) => (
          <View
            key={category.id}
            onLayout={({ nativeEvent }) => (chipPlaces.current[category.id] = nativeEvent.layout)}
          >
            <SubOptionChip
              id={category.id}
              name={category.name}
              selected={category.id === activeId}
              onPress={() => handleCategoryPress(category)}
            />
          </View>
        ))}
      </ScrollView>
      <View style={styles.cards}>
        <StyleTransferCard isCrafting={isCrafting} onPress={onNewStylePress} />
        <View style={styles.strip}>
          <FlashList
            ref={strip}
            horizontal
            data={columns}
            keyExtractor={({ categoryId, topItem }) => `${categoryId} ${topItem.id}`}
            renderItem={({ item: { topItem, bottomItem } }) => (
              <View>
                <StyleCard style={topItem} isSelected={topItem.id === styleId} onPress={choose} />
                {bottomItem && (
                  <StyleCard style={bottomItem} isSelected={bottomItem.id === styleId} onPress={choose} />
                )}
              </View>
            )}
            onScroll={({ nativeEvent }) => followStrip(nativeEvent.contentOffset.x)}
            scrollEventThrottle={16}
            maintainVisibleContentPosition={{ disabled: true }}
            keyboardShouldPersistTaps="handled"
            showsHorizontalScrollIndicator={false}
            overScrollMode="never"
            bounces={false}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * A horizontal list takes its height from its container, so the strip sets one: two cards above
 * each other and 2 to spare.
 */
const styles = createStyles(({ spacing, colors }) => ({
  chips: view({ gap: spacing.sm, paddingHorizontal: spacing.sm, paddingVertical: 6 }),
  cards: view({
    flexDirection: "row",
    paddingTop: spacing.xs,
    paddingLeft: spacing.xs,
    borderTopWidth: 1,
    borderTopColor: colors.gray[200],
  }),
  strip: view({ flex: 1, height: 2 * CARD_WIDTH + 2 }),
}));
