// Where a tooltip goes: the side of its anchor, its top-left corner, and where along its edge the arrow points.
import { Dimensions, type ViewStyle } from "react-native";

export type Side = "top" | "bottom" | "left" | "right";
export type Align = "start" | "center" | "end";
export type TooltipPlacement = "auto" | Side | `${Side}-${Align}`;

/** `x` and `y` are 0; `pageX` and `pageY` are the top-left corner. */
export type Anchor = { x: number; y: number; width: number; height: number; pageX: number; pageY: number };
export type Offset = { mainAxis: number; crossAxis: number };
type Room = Record<Side, number>;

export type TooltipPosition = {
  top: number;
  left: number;
  side: Side;
  align: Align;
  /** From the bubble's left or top edge to the middle of the arrow. */
  arrowOffset: number;
  /** Whether it went to the opposite side for want of room. */
  flipped: boolean;
};

type PositionRequest = {
  anchor: Anchor;
  tooltipWidth: number;
  tooltipHeight: number;
  placement: TooltipPlacement;
  offset: Offset;
  arrow: { visible: boolean; size: number };
  screenPadding: number;
};

/** What the arrow keeps from the bubble's corners, beside its own size. */
const ARROW_MARGIN = 4;

const opposite = { top: "bottom", bottom: "top", left: "right", right: "left" } as const;
export const flipSide = (side: Side): Side => opposite[side];
const isVertical = (side: Side) => side === "top" || side === "bottom";

export function parsePlacement(placement: TooltipPlacement): { side: Side; align: Align } {
  if (placement === "auto") return { side: "top", align: "center" };
  const [side, align = "center"] = placement.split("-") as [Side, Align?];
  return { side, align };
}

/** The room between the anchor and each edge of the window; below 0 where the anchor reaches past the padding. */
export function getAvailableSpace(anchor: Anchor, padding: number): Room {
  const { width, height } = Dimensions.get("window");
  return {
    top: anchor.pageY - padding,
    bottom: height - (anchor.pageY + anchor.height) - padding,
    left: anchor.pageX - padding,
    right: width - (anchor.pageX + anchor.width) - padding,
  };
}

export function pickBestSide(room: Room, verticalNeed: number, horizontalNeed: number): Side {
  const fits = (side: Side) => room[side] >= (isVertical(side) ? verticalNeed : horizontalNeed);
  const fitting = (["top", "bottom", "right", "left"] as const).find(fits);
  const roomiest = (best: Side, side: Side) => (room[side] > room[best] ? side : best);
  return fitting ?? (["top", "bottom", "left", "right"] as const).reduce<Side>(roomiest, "top");
}

export function computePosition(request: PositionRequest): TooltipPosition {
  const { anchor, tooltipWidth, tooltipHeight, placement, offset, arrow, screenPadding } = request;
  const room = getAvailableSpace(anchor, screenPadding);
  const gap = offset.mainAxis + (arrow.visible ? arrow.size : 0);
  const need = (side: Side) => (isVertical(side) ? tooltipHeight : tooltipWidth) + gap;

  const asked = parsePlacement(placement);
  const flipped =
    placement !== "auto" &&
    room[asked.side] < need(asked.side) &&
    room[flipSide(asked.side)] >= need(asked.side);
  const side =
    placement === "auto"
      ? pickBestSide(room, need("top"), need("left"))
      : flipped
        ? flipSide(asked.side)
        : asked.side;

  const vertical = isVertical(side);
  const screen = Dimensions.get("window");
  const across = { start: anchor.pageX, length: anchor.width, size: tooltipWidth, screen: screen.width };
  const down = { start: anchor.pageY, length: anchor.height, size: tooltipHeight, screen: screen.height };

  const beside = ({ start, length, size }: typeof across) =>
    side === "top" || side === "left" ? start - size - gap : start + length + gap;
  const along = ({ start, length, size }: typeof across) =>
    ({
      start: start + offset.crossAxis,
      center: start + length / 2 - size / 2,
      end: start + length - size - offset.crossAxis,
    })[asked.align];
  const within = (axis: typeof across, at: number) =>
    Math.max(screenPadding, Math.min(axis.screen - axis.size - screenPadding, at));

  const left = within(across, vertical ? along(across) : beside(across));
  const top = within(down, vertical ? beside(down) : along(down));

  const [edge, corner] = vertical ? [across, left] : [down, top];
  const margin = arrow.size + ARROW_MARGIN;
  const middle = edge.start + edge.length / 2 - corner;
  const arrowOffset = arrow.visible ? Math.max(margin, Math.min(edge.size - margin, middle)) : 0;
  return { top, left, side, align: asked.align, arrowOffset, flipped };
}

/** A square turned by 45 degrees whose middle lies on the edge that faces the anchor. */
export function getArrowStyle(side: Side, arrowOffset: number, size: number, color: string): ViewStyle {
  const half = size / 2;
  return {
    position: "absolute",
    zIndex: -1,
    width: size,
    height: size,
    backgroundColor: color,
    transform: [{ rotate: "45deg" }],
    [flipSide(side)]: -half,
    [isVertical(side) ? "left" : "top"]: arrowOffset - half,
  };
}
