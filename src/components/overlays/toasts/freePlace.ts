// Finds the height at which toasts cover nothing that is to be read or pressed. What is drawn gets measured, so that no
// screen has to say what it holds.
import { Platform } from "react-native";
import { clamp } from "@/core/utils/geometry";

/** What a phone's views have in common with a browser's elements. */
export type Measurable = {
  id: string;
  tagName: string;
  textContent: string | null;
  childNodes: ArrayLike<{ nodeType: number }>;
  children: ArrayLike<Measurable>;
  clientHeight: number;
  scrollHeight: number;
  getBoundingClientRect(): { top: number; bottom: number; left: number; right: number };
  /** Reanimated's mark, in a browser, on what has gone and still fades. */
  isDummy?: boolean;
};

/** Beginnings of the ids of what lies behind the rest, and of what has everything before it lie behind. */
export const BEHIND = "behind-";
export const IN_FRONT = "in-front-";

type Thing = {
  top: number;
  bottom: number;
  cost: number;
  /** A finger moves it out from under a toast. */
  scrolls: boolean;
};

const TEXT_NODE = 3;
/** What is no larger, in square points, can be a colour to choose or a handle. */
const SMALL = 80 * 80;
/** What holds words and is no taller is pressed beside them, too. */
const TALLEST_BUTTON = 72;
/**
 * Words are never worth covering, those that are being written least of all. A picture is where the way around it is long.
 */
const COSTS = { field: 5000, words: 1000, picture: 1, way: 100 };
const MARGIN = 6;
const STEP = 4;

function costOf(element: Measurable, area: number) {
  if (/input|textarea/i.test(element.tagName)) return COSTS.field;
  if (element.textContent || area < SMALL) return COSTS.words;
  return /^(div|RN:View)$/i.test(element.tagName) ? 0 : COSTS.picture;
}

const isScroller = (element: Measurable) =>
  element.scrollHeight > element.clientHeight &&
  (Platform.OS === "web"
    ? /auto|scroll/.test(getComputedStyle(element as unknown as Element).overflowY)
    : element.tagName === "RN:ScrollView");

/** The things that are drawn in `layer`, in its own points. */
export function thingsIn(layer: Measurable): Thing[] {
  const window = layer.getBoundingClientRect();
  let things: Thing[] = [];

  /** Answers with the dearest thing in the element, or with nothing if it takes no room. */
  function visit(element: Measurable, isInScroller: boolean): number | undefined {
    if (element.isDummy || element.id.startsWith(BEHIND)) return 0;
    if (element.id.startsWith(IN_FRONT)) things = [];
    const isText = Array.from(element.childNodes).some(({ nodeType }) => nodeType === TEXT_NODE);
    const scrolls = isInScroller || isScroller(element);
    const inner = Array.from(isText ? [] : element.children, (child) => visit(child, scrolls)).filter(
      (cost) => cost !== undefined,
    );
    const held = inner.length ? Math.max(...inner) : undefined;
    if (held !== undefined && held < COSTS.words) return held;

    const { top, bottom, left, right } = element.getBoundingClientRect();
    if (top >= bottom || left >= right || (held && bottom - top > TALLEST_BUTTON)) return held;
    const cost = held ?? costOf(element, (bottom - top) * (right - left));
    const width = Math.min(right, window.right) - Math.max(left, window.left);
    if (cost && width > 0)
      things.push({
        top: top - window.top,
        bottom: bottom - window.top,
        cost: cost * width,
        scrolls: scrolls && cost < COSTS.field,
      });
    return cost;
  }
  visit(layer, false);
  return things;
}

/** The height of a toast, between which upper edges it may stand, and at which it would. */
type Wish = { height: number; first: number; last: number; wanted: number };

function cheapestTop(things: readonly Thing[], { height, first, last, wanted }: Wish) {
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

/**
 * The upper edge at which a toast covers least. On a page full of words that would be anywhere: there it covers what can
 * be scrolled, next to where it is wanted.
 */
export function freeTop(things: readonly Thing[], wish: Wish) {
  const top = cheapestTop(things, wish);
  const coversWords = things.some(
    (thing) =>
      thing.cost >= COSTS.words &&
      Math.min(thing.bottom, top + wish.height) - Math.max(thing.top, top) > MARGIN,
  );
  return coversWords
    ? cheapestTop(
        things.filter(({ scrolls }) => !scrolls),
        wish,
      )
    : top;
}
