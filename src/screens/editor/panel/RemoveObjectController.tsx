// The removals so far, as a strip to step through. The next removal starts from the one that is shown.
import { useRef } from "react";
import { ScrollView, View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { IconButton } from "@/components/buttons/IconButton";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import {
  selectActiveObjectRemovalList,
  selectCurrentObjectRemovalIndex,
  selectObjectRemovalLoading,
  selectPanelBeforeImageUrl,
} from "@/store/workspace/panelSelectors";
import {
  adjustActiveObjectRemovalIndex,
  removeAssetFromObjectRemovalList,
  setActiveObjectRemovalIndex,
} from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";
import { RemovalTile, RemovedAssetListItem, TILE_SIZE } from "./RemovedAssetListItem";

/**
 * Used for the strip's spacing and for the scroll distance in `step`, so both must keep using the
 * same value.
 */
const GAP = 10;
const SCROLL_DELAY_MS = 100;

export function RemoveObjectController() {
  const dispatch = useAppDispatch();
  const removals = useAppSelector(selectActiveObjectRemovalList);
  const currentIndex = useAppSelector(selectCurrentObjectRemovalIndex);
  const isRemoving = useAppSelector(selectObjectRemovalLoading);
  const original = useAppSelector((state) => selectPanelBeforeImageUrl(state));
  const strip = useRef<ScrollView>(null);
  const { scheduleTimeout } = useManagedTimeouts();
  // Puts the original at -1, in front of the removals. With three removals, undo is off at -1 and
  // redo is off at 2. With an empty list, both are off, since -1 is also the last place.
  const place = currentIndex ?? -1;
  // Called without an index, it selects the original, which has no place in the list.
  const show = (index?: number) => dispatch(setActiveObjectRemovalIndex(index));

  function step(by: 1 | -1) {
    dispatch(adjustActiveObjectRemovalIndex(by > 0 ? "increment" : "decrement"));
    // `place` still holds the value of the last render, so the new position is `place + by` even
    // after the dispatch. Each tile takes 72 + 10 = 82, so a step from 1 to 2 scrolls to 164.
    // Stepping back from 0 to the original gives -1, which is raised to 0.
    strip.current?.scrollTo({ x: Math.max(0, place + by) * (TILE_SIZE + GAP) });
  }

  // Runs when the strip's content changes its size, as it does when the spinner tile appears or a
  // removal is added or deleted. Up to two removals the strip stays where it is. The managed
  // timeout puts the scroll off a little, and the optional call covers a strip that is no longer
  // mounted.
  function showEnd() {
    if (removals.length > 2) scheduleTimeout(() => strip.current?.scrollToEnd(), SCROLL_DELAY_MS);
  }

  // While a removal is running, the whole control is dimmed and takes no touches, so neither the
  // selection nor the list can be changed from here by touch until it is done. Undo and redo are
  // disabled besides, which also holds for presses that don't come from a touch.
  return (
    <View aria-busy={isRemoving} style={[styles.control, isRemoving && styles.waiting]}>
      <Row justify="center" gap={16}>
        <IconButton
          icon="undo"
          label="Undo"
          iconSize={26}
          disabled={isRemoving || place < 0}
          onPress={() => step(-1)}
        />
        <IconButton
          icon="redo"
          label="Redo"
          iconSize={26}
          disabled={isRemoving || place >= removals.length - 1}
          onPress={() => step(1)}
        />
      </Row>
      <Row align="flex-start">
        <View style={styles.original}>
          <RemovalTile
            label="Original"
            source={original}
            isCurrent={place < 0}
            onPress={() => show(undefined)}
          >
            <Text style={styles.band}>Original</Text>
          </RemovalTile>
        </View>
        <View style={styles.divider} />
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          onContentSizeChange={showEnd}
          contentContainerStyle={styles.strip}
        >
          {removals.map((item, index) => (
            <RemovedAssetListItem
              key={item.id ?? item.image}
              {...{ item, index, currentIndex }}
              onPress={show}
              onDelete={(removed) => dispatch(removeAssetFromObjectRemovalList(removed))}
            />
          ))}
          {isRemoving && (
            <View accessible role="progressbar" aria-label="Removing" style={styles.coming}>
              <AnimationView source={Animations.SmallSpinner} style={styles.spinner} />
            </View>
          )}
          {!removals.length && !isRemoving && <Text style={styles.empty}>Start removing objects</Text>}
        </ScrollView>
      </Row>
    </View>
  );
}

/**
 * The empty text uses the tile size as its line height, which centers its single line beside the
 * original. It can fill the width only because the strip's content has `flexGrow: 1`. The spinner
 * tile has the measures of a real one, so the finished removal takes over its place without a
 * jump.
 */
const styles = createStyles(({ spacing, borderRadius, colors, textVariants, fontFamily }) => ({
  control: view({ paddingTop: spacing.xs, paddingBottom: spacing.base }),
  waiting: view({ opacity: 0.5, pointerEvents: "none" }),
  original: view({ paddingLeft: spacing.lg, paddingRight: GAP, paddingTop: spacing.sm }),
  band: text({
    marginTop: "auto",
    fontSize: 11,
    lineHeight: 20,
    fontFamily: fontFamily.medium,
    textAlign: "center",
    color: "white",
    backgroundColor: "rgba(0, 0, 0, 0.6)",
  }),
  divider: view({ width: 1, height: TILE_SIZE, marginTop: spacing.sm, backgroundColor: colors.gray[200] }),
  strip: view({ flexGrow: 1, gap: GAP, paddingHorizontal: GAP, paddingTop: spacing.sm }),
  coming: view({
    width: TILE_SIZE,
    height: TILE_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.lg,
    backgroundColor: colors.gray[200],
  }),
  spinner: view({ width: 32, height: 32 }),
  empty: text({
    flex: 1,
    ...textVariants.sm,
    lineHeight: TILE_SIZE,
    textAlign: "center",
    color: colors.textSecondary,
  }),
}));
