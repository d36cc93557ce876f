import { BEHIND, freeTop, IN_FRONT, type Measurable, thingsIn } from "./freePlace";

const box = (top: number, bottom: number, children: Measurable[] = [], more: Partial<Measurable> = {}) => ({
  id: "",
  tagName: "DIV",
  textContent: "",
  childNodes: [],
  children,
  getBoundingClientRect: () => ({ top, bottom, left: 0, right: 400 }),
  ...more,
});
const words = (top: number, bottom: number) => box(top, bottom, [], { textContent: "Words" });
const picture = (top: number, bottom: number) => box(top, bottom, [], { tagName: "IMG" });
const marked = (id: string, ...children: Measurable[]) => box(0, 500, children, { id });

test.each([
  ["on an empty ground", [box(0, 500)], 450],
  ["above the words in its way", [words(440, 480)], 384],
  ["beside a button's words, but not on the button", [box(430, 490, [words(450, 470)])], 372],
  ["above a picture that is low", [picture(400, 500)], 344],
  ["on a tall picture, above the words in it", [picture(0, 500), words(460, 480)], 404],
  ["on what lies behind", [marked(BEHIND, words(440, 480))], 450],
  ["on what a sheet covers", [words(440, 480), marked(IN_FRONT, words(0, 300))], 450],
])("a toast that wants to stand low stands %s", (_, drawn, top) => {
  expect(freeTop(thingsIn(box(0, 500, drawn)), 50, [0, 450], 450)).toBe(top);
});
