import { balancePlainText } from "./balancePlainText";

const fox = "The quick brown fox jumps over the lazy dog";

test.each([
  [fox, 2, "The quick brown fox/jumps over the lazy dog"],
  [fox, 3, "The quick brown/fox jumps over/the lazy dog"],
  // A short last line weighs more than an uneven middle.
  ["a b ccc ddddddd ee", 3, "a b/ccc/ddddddd ee"],
  ["aa b cc", 2, "aa/b cc"],
  ["  one\ttwo \n three ", 2, "one two/three"],
  // Returned as they are.
  ["one  two", 2, "one  two"],
  [" one two three", 1, " one two three"],
  ["  ", 2, "  "],
])("%j on %i lines", (text, lines, expected) => {
  expect(balancePlainText(text, lines)).toBe(expected.replaceAll("/", "\n"));
});
