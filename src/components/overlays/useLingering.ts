import { useEffect, useState } from "react";

type Drawn<Item> = { item: Item; open: boolean };

/** The open items, and for a moment those just closed, so that they can leave the screen in an animation. */
export function useLingering<Item extends { id: string }>(
  items: readonly Item[],
  duration = 250,
): Drawn<Item>[] {
  const [previous, setPrevious] = useState<readonly Item[]>([]);
  const latest = (id: string) => items.find((item) => item.id === id);
  const closed = previous.filter((item) => !latest(item.id));
  const drawn = [
    ...previous.map((item) => latest(item.id) ?? item),
    ...items.filter((item) => !previous.some(({ id }) => id === item.id)),
  ];

  useEffect(() => {
    const timer = setTimeout(() => setPrevious(items), closed.length > 0 ? duration : 0);
    return () => clearTimeout(timer);
  }, [items, closed.length, duration]);

  return drawn.map((item) => ({ item, open: latest(item.id) !== undefined }));
}
