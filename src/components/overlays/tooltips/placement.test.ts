/*
 * Runs computePosition over a table of anchors in a window of fixed size, with one bubble of 200
 * by 60 and a gap of 16 from the anchor, so that the expected numbers can be worked out by hand.
 */
import { Dimensions } from "react-native";
import { type Anchor, computePosition, type TooltipPlacement, type TooltipPosition } from "./placement";

beforeEach(() => {
  jest.spyOn(Dimensions, "get").mockReturnValue({ width: 390, height: 844, scale: 1, fontScale: 1 });
});
afterEach(() => jest.restoreAllMocks());

type Case = [
  TooltipPlacement,
  [x: number, y: number, width: number, height: number],
  Partial<TooltipPosition>,
  number?,
];

// In the second case the room above is 50 - 8 = 42, less than the 60 + 16 = 76 needed, so the
// bubble flips and its top is 50 + 40 + 16 = 106.
test.each<Case>([
  ["top", [20, 100, 40, 40], { side: "top", top: 24, left: 8, arrowOffset: 32, flipped: false }],
  ["top", [20, 50, 40, 40], { side: "bottom", top: 106, flipped: true }],
  ["bottom-end", [300, 400, 40, 40], { top: 456, left: 138, arrowOffset: 182 }, 2],
  ["bottom-start", [5, 40, 30, 30], { left: 8, arrowOffset: 14 }, -2],
  ["auto", [100, 400, 190, 44], { side: "top", top: 324, left: 95 }],
  // Nothing fits: the roomiest side, kept inside the window.
  ["auto", [8, 20, 374, 800], { side: "bottom", top: 776 }],
  ["right-start", [20, 100, 40, 40], { left: 76, top: 100, arrowOffset: 20 }],
  ["auto", [0, 40, 390, 764], { side: "top" }],
])("%s beside an anchor at %j", (placement, [pageX, pageY, width, height], expected, crossAxis = 0) => {
  const anchor: Anchor = { x: 0, y: 0, pageX, pageY, width, height };
  const request = { anchor, tooltipWidth: 200, tooltipHeight: 60, placement, screenPadding: 8 };
  const arrow = { visible: true, size: 10 };
  expect(computePosition({ ...request, arrow, offset: { mainAxis: 6, crossAxis } })).toMatchObject(expected);
});
