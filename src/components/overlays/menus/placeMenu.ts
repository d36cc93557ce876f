import type { ViewStyle } from "react-native";
import { clamp, type Size } from "@/core/utils/geometry";

export type Anchor = Size & { x: number; y: number };

/** The window, and what the system's bars or the keyboard cover of it. */
type Room = Size & { top: number; bottom: number };

export const ROW_HEIGHT = 48;
const MIN_WIDTH = 200;
const MAX_WIDTH = 300;
const GAP = 8;
const MARGIN = 12;
/** A longer menu is content with this height, and scrolls. */
const ENOUGH = ROW_HEIGHT * 5;

/**
 * Under the anchor, or above it where there is more room, and over it where neither side has enough; along the side of
 * the window that the anchor is nearer to.
 */
export function placeMenu(anchor: Anchor, room: Room, rowCount: number): ViewStyle {
  const needed = Math.min(rowCount * ROW_HEIGHT, ENOUGH);
  const ceiling = room.top + MARGIN;
  const floor = room.height - room.bottom - MARGIN;
  const under = anchor.y + anchor.height + GAP;
  const over = anchor.y - GAP;
  const goesDown = floor - under >= Math.min(needed, over - ceiling);
  const edge = goesDown ? clamp(under, ceiling, floor - needed) : clamp(over, ceiling + needed, floor);

  const fromLeft = anchor.x + anchor.width / 2 < room.width / 2;
  const besideAnchor = fromLeft ? anchor.x : room.width - anchor.x - anchor.width;
  const aside = clamp(besideAnchor, MARGIN, room.width - MARGIN - MIN_WIDTH);

  return {
    ...(goesDown
      ? { top: edge, maxHeight: floor - edge }
      : { bottom: room.height - edge, maxHeight: edge - ceiling }),
    [fromLeft ? "left" : "right"]: aside,
    minWidth: MIN_WIDTH,
    maxWidth: Math.min(MAX_WIDTH, room.width - MARGIN - aside),
  };
}
