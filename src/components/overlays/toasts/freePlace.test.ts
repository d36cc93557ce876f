/*
 * Passes plain objects off as drawn elements, sends them through `thingsIn` and then `freeTop`,
 * and checks the upper edge that comes out. The helpers build nested boxes in a layer that reaches
 * from 0 to 500, and each row of the table puts one kind of obstacle there for a toast 50 high.
 */
import { BEHIND, freeTop, IN_FRONT, type Measurable, thingsIn } from "./freePlace";

/**
 * `childNodes` stays empty, so that `thingsIn` takes no box for bare text and goes on into its
 * children.
 */
const box = (top: number, bottom: number, children: Measurable[] = [], more: Partial<Measurable> = {}) => ({
  id: "",
  tagName: "DIV",
  textContent: "",
  childNodes: [],
  children,
  clientHeight: bottom - top,
  scrollHeight: bottom - top,
  // At a width of 400, a box has to be lower than 16 points before its area counts as small and an
  // empty one becomes costly.
  getBoundingClientRect: () => ({ top, bottom, left: 0, right: 400 }),
  ...more,
});
const words = (top: number, bottom: number) => box(top, bottom, [], { textContent: "Words" });
const picture = (top: number, bottom: number) => box(top, bottom, [], { tagName: "IMG" });
/** Of a page that is full of them, and goes on below. */
const scrolledWords = (top: number, bottom: number) =>
  box(top, bottom, [words(top, bottom)], { tagName: "UL", scrollHeight: 2000 });
const field = (top: number, bottom: number) => box(top, bottom, [], { tagName: "TEXTAREA" });
const marked = (id: string, ...children: Measurable[]) => box(0, 500, children, { id });

beforeEach(() => {
  // Scrolling takes both this style and a `scrollHeight` above the `clientHeight`, which
  // `scrolledWords` sets.
  const styleOf = ({ tagName }: Element) => ({ overflowY: tagName === "UL" ? "auto" : "visible" });
  jest.spyOn(globalThis, "getComputedStyle").mockImplementation(styleOf as typeof getComputedStyle);
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ["on an empty ground", [box(0, 500)], 450],
  ["above the words in its way", [words(440, 480)], 384],
  ["beside a button's words, but not on the button", [box(430, 490, [words(450, 470)])], 372],
  ["above a picture that is low", [picture(400, 500)], 344],
  ["on a tall picture, above the words in it", [picture(0, 500), words(460, 480)], 404],
  ["above the lower bar of a page that is full of words", [scrolledWords(0, 440), words(440, 500)], 384],
  ["on words, not on the text that is being written", [words(0, 60), field(60, 500)], 0],
  ["on what has gone and still fades", [box(0, 500, [words(440, 480)], { isDummy: true })], 450],
  ["on what lies behind", [marked(BEHIND, words(440, 480))], 450],
  ["on what a sheet covers", [words(440, 480), marked(IN_FRONT, words(0, 300))], 450],
])("a toast that wants to stand low stands %s", (_, drawn, top) => {
  // Words from 440 give 384: 384 + 50 and the margin of 6 end exactly at 440, and 384 is also a
  // multiple of the search's step of 4.
  expect(freeTop(thingsIn(box(0, 500, drawn)), { height: 50, first: 0, last: 450, wanted: 450 })).toBe(top);
});
