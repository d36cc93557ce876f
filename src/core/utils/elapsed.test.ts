import { getTimeAgo } from "./elapsed";

test("a short age has one unit, and is never negative", () => {
  const ageAfter = (seconds: number) => getTimeAgo(new Date(0).toISOString(), seconds * 1000);
  expect([-5, 59, 60, 3600, 90_000].map(ageAfter)).toEqual(["0s", "59s", "1m", "1h", "1d"]);
  expect(getTimeAgo("soon", 0)).toBe("");
});
