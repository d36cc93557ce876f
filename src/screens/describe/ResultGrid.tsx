/*
 * Lays the results out in two columns and keeps the newest in view as the content grows. Results
 * and loading come from the store, so the parent only learns which picture was pressed. While
 * loading, a footer with two placeholders stands in for the next row; its coming and going changes
 * the content height, which is also what drives the scrolling.
 */
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { useRef } from "react";
import { View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { Picture } from "@/components/pictures/Picture";
import { blurHash } from "@/core/constants";
import {
  selectDescribeModeLoading,
  selectDescribeModeResults,
} from "@/store/describeMode/describeModeSelectors";
import type { DescribeResultImage } from "@/store/describeMode/describeModeState";
import { useAppSelector } from "@/store/hooks";
import { createStyles, image, view } from "@/theme/createStyles";

const COLUMNS = 2;

export function ResultGrid({ onPress }: { onPress: (result: DescribeResultImage) => void }) {
  const results = useAppSelector(selectDescribeModeResults);
  const isLoading = useAppSelector(selectDescribeModeLoading);
  const list = useRef<FlashListRef<DescribeResultImage>>(null);
  // A ref rather than state, because remembering the height must not cause another render.
  const contentHeight = useRef(0);

  function followEnd(_width: number, height: number) {
    // The same height can be reported again, and scrolling then would pull the user away from an
    // earlier picture for nothing.
    if (height === contentHeight.current) return;
    contentHeight.current = height;
    // One or two pictures fill a single row, so the list stays at the top; from the third on there
    // is a second row to follow. The full content height is used as the offset to aim for the very
    // end.
    if (results.length > COLUMNS) list.current?.scrollToOffset({ offset: height, animated: true });
  }

  // The key joins the place and the id, so two results with the same id still get different keys.
  return (
    <FlashList
      ref={list}
      data={results}
      numColumns={COLUMNS}
      keyExtractor={({ id }, place) => `${place} ${id}`}
      onContentSizeChange={followEnd}
      contentContainerStyle={styles.grid}
      renderItem={({ item, index }) => (
        <Press accessibilityLabel={`Result ${index + 1}`} onPress={() => onPress(item)} style={styles.cell}>
          <Picture
            source={item.image}
            placeholder={{ blurhash: blurHash }}
            transition={80}
            style={styles.picture}
          />
        </Press>
      )}
      ListFooterComponent={isLoading ? Placeholders : null}
    />
  );
}

/**
 * The footer lies outside the list's columns, so it builds its own row: two halves with the same
 * cell padding as the pictures, which lines them up with the columns above.
 */
function Placeholders() {
  return (
    <View role="progressbar" aria-label="Creating" style={styles.placeholders}>
      {["left", "right"].map((side) => (
        <View key={side} style={[styles.cell, styles.half]}>
          <View style={styles.placeholder}>
            <AnimationView source={Animations.GridImageLoading} style={styles.animation} />
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = createStyles(({ spacing, borderRadius }) => ({
  grid: view({ paddingHorizontal: spacing.base }),
  cell: view({ padding: spacing.xs }),
  picture: image({ width: "100%", aspectRatio: 1, borderRadius: borderRadius.xl }),
  placeholders: view({ flexDirection: "row" }),
  half: view({ width: "50%" }),
  placeholder: view({
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.xl,
    backgroundColor: "white",
  }),
  animation: view({ width: 64, height: 64 }),
}));
