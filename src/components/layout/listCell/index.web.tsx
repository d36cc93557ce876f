// A `CellRendererComponent` for a `FlashList`. Recycled cells stand in the page in any order, and a browser's keyboard
// and screen reader follow that order. Moving them is costly, so they are sorted once the list rests.
import { type RefObject, useEffect } from "react";
import { View, type ViewProps } from "react-native";

const REST_MS = 150;

const indexes = new WeakMap<Element, number>();
const timers = new WeakMap<Element, ReturnType<typeof setTimeout>>();

function sortCells(list: Element) {
  const cells = [...list.children].sort((one, other) => indexes.get(one)! - indexes.get(other)!);
  // A cell that moves loses the focus: the others go round that one.
  const still = Math.max(
    cells.findIndex((cell) => cell.contains(document.activeElement)),
    0,
  );
  cells.forEach((cell, place) => {
    if (place < still) cells[still]!.before(cell);
    else if (place > still && cell.previousSibling !== cells[place - 1]) cells[place - 1]!.after(cell);
  });
}

type ListCellProps = ViewProps & { ref: RefObject<View | null>; index: number };

export function ListCell({ ref, index, ...props }: ListCellProps) {
  useEffect(() => {
    const cell = ref.current as unknown as Element;
    const list = cell.parentElement!;
    indexes.set(cell, index);
    clearTimeout(timers.get(list));
    timers.set(list, setTimeout(sortCells, REST_MS, list));
  }, [ref, index]);
  return <View ref={ref} {...props} />;
}
