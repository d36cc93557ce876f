import { getRelativeTime, relativeTimeText } from "./relativeTime";

const second = 1000;
const hour = 3600 * second;
const day = 24 * hour;

test.each([
  [59 * second, "just now"],
  [60 * second, "1m ago"],
  [-23 * hour, "in 23h"],
  [8 * day, "1w ago"],
  [29 * day, "4w ago"],
  [30 * day, "1mo ago"],
  [364 * day, "12mo ago"],
  [400 * day, "1y ago"],
])("%d ms are told as %s", (distance, text) => {
  expect(getRelativeTime(0, { now: distance })).toBe(text);
});

test("what is no date throws, and leaves no text where it is drawn", () => {
  expect(() => getRelativeTime("soon", { now: 0 })).toThrow('Invalid date value: "soon"');
  expect(relativeTimeText("soon", 0)).toBe("");
});

test("what has happened since the user came is new, not to come", () => {
  expect([hour, 3 * hour].map((time) => relativeTimeText(time, 2 * hour))).toEqual(["1h ago", "just now"]);
});
