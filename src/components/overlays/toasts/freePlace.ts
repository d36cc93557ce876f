// Finds the height at which toasts cover nothing that is to be read or pressed. What is drawn gets measured, so that no
// screen has to say what it holds.
import { clamp } from "@/core/utils/geometry";

/** What a phone's views have in common with a browser's elements. */
export type Measurable = {
  id: string;
  tagName: string;
  textContent: string | null;
  childNodes: ArrayLike<{ nodeType: number }>;
  children: ArrayLike<Measurable>;
  getBoundingClientRect(): { top: number; bottom: number; left: number; right: number };
};

/** Beginnings of the ids of what lies behind the rest, and of what has everything before it lie behind. */
export const BEHIND = "behind-";
export const IN_FRONT = "in-front-";

type Thing = { top: number; bottom: number; cost: number };

const TEXT_NODE = 3;
/** What is no larger, in square points, can be a colour to choose or a handle. */
const SMALL = 80 * 80;
/** What holds words and is no taller is pressed beside them, too. */
const TALLEST_BUTTON = 72;
/** Words are never worth covering, a picture is where the way around it is long. */
const COSTS = { words: 1000, picture: 1, way: 100 };
const MARGIN = 6;
const STEP = 4;

function costOf(element: Measurable, area: number) {
  if (element.textContent || /input|textarea/i.test(element.tagName) || area < SMALL) return COSTS.words;
  return /^(div|RN:View)$/i.test(element.tagName) ? 0 : COSTS.picture;
}

/** The things that are drawn in `layer`, in its own points. */
export function thingsIn(layer: Measurable): Thing[] {
  const window = layer.getBoundingClientRect();
  let things: Thing[] = [];

  /** Answers with the dearest thing in the element, or with nothing if it takes no room. */
  function visit(element: Measurable): number | undefined {
    if (element.id.startsWith(BEHIND)) return 0;
    if (element.id.startsWith(IN_FRONT)) things = [];
    const isText = Array.from(element.childNodes).some(({ nodeType }) => nodeType === TEXT_NODE);
    const inner = isText ? [] : Array.from(element.children, visit).filter((cost) => cost !== undefined);
    const held = inner.length ? Math.max(...inner) : undefined;
    if (held !== undefined && held < COSTS.words) return held;

    const { top, bottom, left, right } = element.getBoundingClientRect();
    if (top >= bottom || left >= right || (held && bottom - top > TALLEST_BUTTON)) return held;
    const cost = held ?? costOf(element, (bottom - top) * (right - left));
    const width = Math.min(right, window.right) - Math.max(left, window.left);
    if (cost && width > 0)
      things.push({ top: top - window.top, bottom: bottom - window.top, cost: cost * width });
    return cost;
  }
  visit(layer);
  return things;
}

/** The upper edge, between two others, at which something of that height covers least. Near `wanted`, if it can. */
export function freeTop(
  things: readonly Thing[],
  height: number,
  [first, last]: [number, number],
  wanted: number,
) {
  const costAt = (top: number) =>
    things.reduce(
      (sum, thing) => {
        const covered = Math.min(thing.bottom, top + height + MARGIN) - Math.max(thing.top, top - MARGIN);
        return sum + Math.max(0, covered) * thing.cost;
      },
      COSTS.way * Math.abs(top - wanted),
    );
  let best = clamp(wanted, first, Math.max(first, last));
  let least = costAt(best);
  for (let top = first; top <= last; top += STEP) {
    const cost = costAt(top);
    if (cost < least) [best, least] = [top, cost];
  }
  return best;
}
