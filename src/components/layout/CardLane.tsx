import type { ReactElement } from "react";
import { FlatList } from "react-native";
import { createStyles, view } from "@/theme/createStyles";

type CardLaneProps<Item> = {
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  renderItem: (item: Item) => ReactElement;
  /** What a screen reader says of the whole row. */
  label: string;
};

/** A row of cards that scrolls sideways. Cards far outside the window are not drawn. */
export function CardLane<Item>({ items, keyOf, renderItem, label }: CardLaneProps<Item>) {
  return (
    <FlatList
      horizontal
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderItem(item)}
      role="group"
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      initialNumToRender={3}
      maxToRenderPerBatch={5}
      windowSize={5}
      removeClippedSubviews
      contentContainerStyle={styles.content}
    />
  );
}

const styles = createStyles((theme) => ({
  // The padding keeps the cards' shadows inside the row, which clips them.
  content: view({
    gap: theme.spacing.base,
    paddingHorizontal: theme.spacing.lg,
    paddingVertical: theme.spacing.sm,
  }),
}));
