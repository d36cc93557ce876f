/*
 * Lays out a caller's items in a scrolling, recycled grid. The caller supplies the key and the
 * card; the column count follows the window's width on each render.
 */
import { FlashList } from "@shopify/flash-list";
import type { ReactNode } from "react";
import { useWindowDimensions, View } from "react-native";
import { createStyles, view } from "@/theme/createStyles";

type CardGridProps<Item> = {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  renderCard: (item: Item, index: number) => ReactNode;
};

/**
 * Window width that earns one column.
 */
const WIDE_CARD = 300;

/** The cards that fill a layer: two columns, and more in a wide window. */
export function CardGrid<Item>({ items, keyOf, renderCard }: CardGridProps<Item>) {
  // A width of 390 gives 1, raised to 2; 800 gives 2; 1000 gives 3.
  const columns = Math.max(2, Math.floor(useWindowDimensions().width / WIDE_CARD));
  return (
    <View style={styles.grid}>
      <FlashList
        data={items}
        numColumns={columns}
        keyExtractor={keyOf}
        showsVerticalScrollIndicator={false}
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={styles.content}
        renderItem={({ item, index }) => <View style={styles.cell}>{renderCard(item, index)}</View>}
      />
    </View>
  );
}

/**
 * The list scrolls inside its parent, so `grid` must fill a parent of bounded height.
 */
const styles = createStyles(() => ({
  grid: view({ flex: 1 }),
  content: view({ paddingHorizontal: 10, paddingTop: 10, paddingBottom: 100 }),
  cell: view({ padding: 6 }),
}));
