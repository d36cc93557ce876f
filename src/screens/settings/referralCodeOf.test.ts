/*
 * Covers trimming, a code that is too short, and links with and without a code.
 */
import { referralCodeOf } from "./referralCodeOf";

test.each([
  [" AB12CD ", "AB12CD"],
  ["AB12C", undefined],
  ["plinthora://?referralCode=AB12CD", "AB12CD"],
  ["https://example.com/invite", "https://example.com/invite"],
])("%j holds the code %s", (typed, code) => expect(referralCodeOf(typed)).toBe(code));
