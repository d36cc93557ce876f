// How much of the window's upper and lower edge belongs to the bars of the screen in front. Toasts stand between them.
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useId, useSyncExternalStore } from "react";
import { createList } from "@/core/overlays";

type Edge = "top" | "bottom";

/** A header row; the tabs, or one wide button. The system's bars come on top of these. */
export const usualBars: Record<Edge, number> = { top: 56, bottom: 72 };

const tallBars = createList<{ id: string; edge: Edge; height: number }>();

/** For a bar that is taller than usual. */
export function useTallBar(edge: Edge, height: number) {
  const id = useId();
  const isInFront = useIsFocused();
  useEffect(() => {
    if (!isInFront) return;
    tallBars.put({ id, edge, height });
    return () => tallBars.remove(id);
  }, [id, isInFront, edge, height]);
}

export function useScreenBars(): Record<Edge, number> {
  const bars = useSyncExternalStore(tallBars.subscribe, tallBars.get);
  const tallest = (edge: Edge) =>
    Math.max(usualBars[edge], ...bars.filter((bar) => bar.edge === edge).map(({ height }) => height));
  return { top: tallest("top"), bottom: tallest("bottom") };
}
