// Square tiles in rows of three, in one recycling list that scrolls the whole tab, headings included.
import { useBottomSheetInternal, useBottomSheetScrollableCreator } from "@gorhom/bottom-sheet";
import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { type ReactElement, type ReactNode, useEffect, useRef } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboardHeight } from "@/components/keyboard";
import { Loading } from "@/components/loaders/Loading";
import { Text } from "@/components/text/Text";
import { splitArray } from "@/core/utils/splitArray";
import { createStyles, text, view } from "@/theme/createStyles";
import { spacing } from "@/theme/tokens";
import { HEIGHT } from "@/theme/viewport";

const columns = [0, 1, 2];

type GridSection<Item> = {
  heading?: ReactElement;
  /** A tile before those of the items. */
  leading?: ReactElement;
  items: Item[];
  /** Shown when the section has no tile at all. */
  emptyText?: string;
  /** After the tiles: that some could not be loaded. */
  notice?: ReactElement | false;
};

type Cell<Item> = { item: Item } | { element: ReactElement };
type GridRow<Item> = { key: string } & ({ cells: Cell<Item>[] } | { block: ReactElement });

type TileGridProps<Item> = {
  label: string;
  sections: GridSection<Item>[];
  renderTile: (item: Item) => ReactElement;
  /** The search and the filters, as text: when they change, the list begins at its top. */
  narrowedBy?: string;
  header?: ReactElement;
  footer?: ReactNode;
  onEndReached?: () => void;
};

function rowsOf<Item>({ heading, leading, items, emptyText, notice }: GridSection<Item>, section: number) {
  const cells: Cell<Item>[] = [
    ...(leading ? [{ element: leading }] : []),
    ...items.map((item) => ({ item })),
  ];
  const rows: GridRow<Item>[] = splitArray(cells, columns.length).map((cells, row) => ({
    key: `${section}-${row}`,
    cells,
  }));
  if (notice) rows.push({ key: `${section}-notice`, block: notice });
  if (!rows.length && emptyText)
    rows.push({ key: `${section}-empty`, block: <GridMessage message={emptyText} /> });
  if (heading) rows.unshift({ key: `${section}-heading`, block: heading });
  return rows;
}

export function TileGrid<Item>({
  label,
  sections,
  renderTile,
  narrowedBy,
  header,
  footer,
  onEndReached,
}: TileGridProps<Item>) {
  // In a sheet, a drag moves the sheet first and the list after it.
  const sheetScrollView = useBottomSheetScrollableCreator();
  const isInSheet = useBottomSheetInternal(true) !== null;

  const list = useRef<FlashListRef<GridRow<Item>>>(null);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [narrowedBy]);

  const renderCell = (cell?: Cell<Item>) => cell && ("item" in cell ? renderTile(cell.item) : cell.element);
  return (
    <View role="group" aria-label={label} style={styles.fill}>
      <FlashList
        ref={list}
        data={sections.flatMap(rowsOf)}
        keyExtractor={({ key }) => key}
        getItemType={(row) => ("cells" in row ? "tiles" : row.key)}
        renderItem={({ item: row }) =>
          "cells" in row ? (
            <View style={styles.row}>
              {columns.map((column) => (
                <View key={column} style={styles.cell}>
                  {renderCell(row.cells[column])}
                </View>
              ))}
            </View>
          ) : (
            row.block
          )
        }
        renderScrollComponent={isInSheet ? sheetScrollView : undefined}
        ListHeaderComponent={header}
        ListFooterComponent={<GridEnd>{footer}</GridEnd>}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.4}
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      />
    </View>
  );
}

/**
 * Lets the last row scroll clear of the system's bar and the keyboard, and out of the part of a low sheet that lies
 * under the window's edge: a mouse wheel scrolls the list without raising the sheet.
 */
function GridEnd({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const sheetStops = useBottomSheetInternal(true)?.animatedDetentsState;
  const room = useAnimatedStyle(() => {
    const sunk = sheetStops?.get().detents?.[0] ?? 0;
    return { height: Math.max(bottom + sunk, keyboard.get()) + spacing.lg };
  });
  return (
    <>
      {children}
      <Animated.View style={room} />
    </>
  );
}

export const GridMessage = ({ message, role }: { message: string; role?: "alert" }) => (
  <Text role={role} variant="sm" style={styles.message}>
    {message}
  </Text>
);

/** In place of a grid whose first items are on their way. */
export const LoadingBlock = ({ label, text }: { label: string; text?: string }) => (
  <View accessible role="progressbar" aria-label={label} style={styles.loading}>
    <Loading loadingText={text} />
  </View>
);

const styles = createStyles(({ colors }) => ({
  fill: view({ flex: 1 }),
  row: view({
    flexDirection: "row",
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  }),
  cell: view({ flex: 1, aspectRatio: 1 }),
  loading: view({ height: HEIGHT / 2 }),
  message: text({ padding: spacing.xl3, textAlign: "center", color: colors.textSecondary }),
}));
