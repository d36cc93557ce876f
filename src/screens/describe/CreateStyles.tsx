/*
 * Draws a horizontal row of style tiles and keeps the choice in the describe-mode store, not in
 * component state. Both the describe screen and its results screen show this row, so a style
 * picked on one is already marked on the other. Each tile compares its own id with the stored one
 * and dispatches that id when pressed, which makes the row behave as a radio group.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { Text } from "@/components/text/Text";
import { blurHash } from "@/core/constants";
import { selectDescribeModeSelectedStyleId } from "@/store/describeMode/describeModeSelectors";
import { setDescribeModeSelectedStyleId } from "@/store/describeMode/describeModeSlice";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectCreateStyles } from "@/store/workspace/workspaceOptionSelectors";
import { createStyles, text, view } from "@/theme/createStyles";

/** The style of the next pictures. The row keeps its own distance from the sides, so that it scrolls out to them. */
export function CreateStyles() {
  // May be undefined, hence the optional call below. The row then holds only the "No Style" tile,
  // whose id "none" is stored just like a catalogue id.
  const catalogue = useAppSelector(selectCreateStyles);
  return (
    <ScrollView
      horizontal
      role="radiogroup"
      aria-label="Style"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.lane}
      contentContainerStyle={styles.tiles}
    >
      <StyleTile id="none" name="No Style">
        <View style={styles.bar} />
      </StyleTile>
      {catalogue?.map(({ id, name, previewImage }) => (
        <StyleTile key={id} id={id} name={name}>
          <Picture
            source={previewImage}
            placeholder={{ blurhash: blurHash }}
            transition={80}
            style={StyleSheet.absoluteFill}
          />
        </StyleTile>
      ))}
    </ScrollView>
  );
}

function StyleTile({ id, name, children }: { id: string; name: string; children: ReactNode }) {
  const dispatch = useAppDispatch();
  // The comparison happens inside the selector, so the hook yields a plain boolean. A new choice
  // changes that value for two tiles at most: the one that loses the mark and the one that gains
  // it.
  const isChosen = useAppSelector((state) => selectDescribeModeSelectedStyleId(state) === id);
  return (
    <Press
      role="radio"
      accessibilityLabel={name}
      aria-checked={isChosen}
      onPress={() => dispatch(setDescribeModeSelectedStyleId(id))}
      style={styles.tile}
    >
      <View style={styles.square}>
        {children}
        {isChosen && <View style={styles.mark} />}
      </View>
      <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosenName]}>
        {name}
      </Text>
    </Press>
  );
}

/**
 * The crossed-out bar is 1.5 times this, 72 wide, because the diagonal of a 48 square is about 68.
 * Rotated by 45 degrees it reaches past both corners, and the square's hidden overflow cuts off
 * the rest.
 */
const SIDE = 48;
/**
 * Shared by the square and the mark drawn over it, so that the border follows the rounded edge.
 */
const CORNER = 10;

const styles = createStyles(({ spacing, colors }) => ({
  lane: view({ flexGrow: 0, flexShrink: 0 }),
  tiles: view({ gap: spacing.base, paddingHorizontal: spacing.lg, paddingVertical: spacing.xs }),
  tile: view({ width: SIDE, alignItems: "center", gap: spacing.xs }),
  square: view({
    width: SIDE,
    height: SIDE,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: CORNER,
    backgroundColor: colors.gray[200],
  }),
  bar: view({
    width: SIDE * 1.5,
    height: 1.5,
    backgroundColor: colors.error[500],
    transform: [{ rotate: "-45deg" }],
  }),
  mark: view({
    position: "absolute",
    inset: 0,
    borderWidth: 2,
    borderColor: colors.primary,
    borderRadius: CORNER,
  }),
  // A little wider than its tile: most names then show whole.
  name: text({
    width: SIDE + 10,
    maxWidth: SIDE + 10,
    fontSize: 10,
    lineHeight: 14,
    textAlign: "center",
    color: colors.gray[600],
  }),
  chosenName: text({ color: colors.primary }),
}));
