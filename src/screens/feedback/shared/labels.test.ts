/*
 * Checks the text helpers of the board: names, initials and masks made from an address, links made
 * from plain web addresses, and times read as UTC. Each row of a table is a test of its own, with
 * the input first and the expected results after it.
 */
import { parseUtc } from "@/core/utils/parseUtc";
import { convertUrlsToMarkdown } from "../detail/convertUrlsToMarkdown";
import { getDisplayName, getInitials, maskEmail } from "./userLabels";

test.each([
  ["ana.maria_horvat@x.org", "AM", "Ana Maria Horvat", "ana*************@x.org"],
  ["gus@x.org", "GU", "Gus", "g***@x.org"],
  ["dora@x.org", "DO", "Dora", "do***@x.org"],
  ["@x.org", "A", "Anonymous", "***@***.com"],
  [undefined, "A", "Anonymous", "***@***.com"],
])("%j is called %s, %s or %s", (email, ...labels) => {
  // The array must keep the order of the columns: initials, name, mask.
  expect([getInitials(email), getDisplayName(email), maskEmail(email)]).toEqual(labels);
});

test.each([
  ["[mine](https://a.org/x) www.b.org", "[mine](https://a.org/x) [www.b.org](https://www.b.org)"],
  ["(see https://a.org/x?y=1).", "(see [a.org/x](https://a.org/x?y=1))."],
  ["https://a.org/Loft_(room), too", "[a.org/Loft_(room)](https://a.org/Loft_(room)), too"],
  [`http://a.org/${"x".repeat(40)}`, `[a.org/${"x".repeat(31)}...](http://a.org/${"x".repeat(40)})`],
])("the addresses in %j become links", (comment, markdown) => {
  // The last row shows the limit on link text: "a.org/" and 31 letters make 37 characters, and the
  // dots bring it to 40. The target stays whole.
  expect(convertUrlsToMarkdown(comment)).toBe(markdown);
});

test.each([
  ["2026-03-01 12:30:00", "2026-03-01T12:30:00.000Z"],
  ["2026-03-01T12:30:00.123456", "2026-03-01T12:30:00.123Z"],
  ["2026-03-01T12:30:00+02:00", "2026-03-01T10:30:00.000Z"],
  [undefined, undefined],
])("the service's time %j is %j", (time, utc) => {
  // A time without an offset counts as UTC, while 12:30 at +02:00 becomes 10:30. No time gives no
  // date, hence the `?.`.
  expect(parseUtc(time)?.toISOString()).toBe(utc);
});
