import { formatDate } from "./formatDate";

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

test.each([
  [59_000, "Just now"],
  [-day, "Just now"],
  [minute, "1 minute ago"],
  [61 * minute, "1 hour ago"],
  [6 * day + 23 * hour, "6 days ago"],
  [34 * day, "4 weeks ago"],
  [35 * day, "1 month ago"],
  [359 * day, "11 months ago"],
  [362 * day, "1 year ago"],
  [731 * day, "2 years ago"],
])("%d ms are %s", (elapsed, text) => {
  const now = Date.UTC(2026, 5, 1);
  expect(formatDate(new Date(now - elapsed).toISOString(), now)).toBe(text);
});

test("an unreadable time has no text", () =>
  expect([formatDate("soon", 0), formatDate(undefined, 0)]).toEqual(["", ""]));
