// Two columns whose rows know their heights, drawn by a fixed number of views. A general list measures all its cells and
// renders its frame twice for each line that scrolls in; here that line is all that renders.
import { memo, type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { ScrollView, type StyleProp, View, type ViewStyle } from "react-native";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { type Cell, handOn, placeRows, type RowSize } from "./gridGeometry";

type RecyclingGridProps<Row> = {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  sizeOf: (row: Row) => RowSize;
  renderRow: (row: Row) => ReactElement;
  /** How far beyond the window rows are drawn. */
  drawDistance: number;
  contentStyle: StyleProp<ViewStyle>;
};

type Follower = { follow: (offset: number) => void };

export function RecyclingGrid<Row>({
  rows,
  keyOf,
  sizeOf,
  contentStyle,
  ...drawing
}: RecyclingGridProps<Row>) {
  const { cells, height } = placeRows(rows, keyOf, sizeOf);
  const drawn = useRef<Follower>(null);
  return (
    <ScrollView
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => drawn.current?.follow(nativeEvent.contentOffset.y)}
      contentContainerStyle={contentStyle}
    >
      <View style={{ height }}>
        <DrawnCells ref={drawn} cells={cells} {...drawing} />
      </View>
    </ScrollView>
  );
}

type DrawnCellsProps<Row> = Pick<RecyclingGridProps<Row>, "renderRow" | "drawDistance"> & {
  ref: Ref<Follower>;
  cells: Cell<Row>[];
};

function DrawnCells<Row>({ ref, cells, renderRow, drawDistance }: DrawnCellsProps<Row>) {
  const span = useScreenDimensions().height + 2 * drawDistance;
  const lineHeight = cells.find(({ isFullWidth }) => !isFullWidth)?.height ?? span;
  // A spare line for the one that is cut, and another for what is lower than a line.
  const count = 2 * (Math.ceil(span / lineHeight) + 2);

  const [reached, setReached] = useState(0);
  useImperativeHandle(ref, () => ({
    follow: (offset) =>
      setReached(cells.findIndex(({ top, height }) => top + height > offset - drawDistance)),
  }));
  const first = Math.max(0, Math.min(reached, cells.length - count));
  const wanted = new Map(cells.slice(first, first + count).map((cell) => [cell.key, cell]));

  const [shown, setShown] = useState<string[]>([]);
  const keys = handOn(shown, [...wanted.keys()]);
  if (keys.join() !== shown.join()) setShown(keys);

  const views = useReadingOrder([...wanted.keys()].map((key) => keys.indexOf(key)));
  return views.map((view) => <CellView key={view} cell={wanted.get(keys[view]!)!} renderRow={renderRow} />);
}

const REST_MS = 150;

/** Screen readers and the keyboard follow the order of the views. Moving views is costly: it waits for the scroll to rest. */
function useReadingOrder(views: number[]) {
  const [settled, setSettled] = useState(views);
  const order = views.join();
  useEffect(() => {
    const timer = setTimeout(() => setSettled(order.split(",").map(Number)), REST_MS);
    return () => clearTimeout(timer);
  }, [order]);
  return [...new Set([...settled.filter((view) => views.includes(view)), ...views])];
}

type CellViewProps<Row> = { cell: Cell<Row>; renderRow: (row: Row) => ReactElement };

const CellView = memo(function CellView<Row>({ cell, renderRow }: CellViewProps<Row>) {
  const { row, top, height, isRight, isFullWidth } = cell;
  return (
    <View
      style={{
        position: "absolute",
        top,
        height,
        left: isRight ? "50%" : 0,
        width: isFullWidth ? "100%" : "50%",
      }}
    >
      {renderRow(row)}
    </View>
  );
}) as <Row>(props: CellViewProps<Row>) => ReactElement;
