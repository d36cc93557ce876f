import type { FeedItem } from "@/core/api/sessionTypes";
import { getMainSwimlane } from "@/core/api/storiesApi";
import { setIsInfoBannerDismissed } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { auth } from "@/core/services/auth/auth";
import type { AccountRecord } from "@/core/services/auth/wire";
import "@/store/store";
import { placeInTwoColumns } from "./feed/placeTiles";
import { isBannerDue } from "./isBannerDue";
import { isSeen, placeAfter, placeBefore, type Reel, startOf, withSeen } from "./stories/reels";
import { dateToHours } from "./stories/storyTexts";

jest.mock("@/core/utils/pause", () => ({ pause: async () => undefined }));

const NOW = Date.UTC(2026, 0, 31);
const HOUR = 3600;
const secondsAgo = (seconds: number) => new Date(NOW - seconds * 1000).toISOString();
const feed = (length: number) => Array.from({ length }, (_, id) => ({ id: String(id) }) as FeedItem);

beforeEach(() => jest.spyOn(Date, "now").mockReturnValue(NOW));
afterEach(() => jest.restoreAllMocks());

test("two columns take turns, until one has fallen behind", () => {
  const sides = (windowHeight: number) =>
    placeInTwoColumns(feed(6), windowHeight).map(({ position }) => position);
  expect(sides(800)).toEqual(["left", "right", "left", "right", "left", "right"]);
  expect(sides(2000)).toEqual(["left", "right", "left", "right", "right", "left"]);
});

test.each([
  [59, "59s"],
  [60, "1m"],
  [HOUR - 1, "59m"],
  [24 * HOUR - 1, "23h"],
  [30 * 24 * HOUR, "30d"],
])("a story of %i seconds is %s old", (age, label) => {
  expect(dateToHours(secondsAgo(age), NOW)).toBe(label);
});

test("stories go on where they were left, through all reels, and stay seen when watched again", () => {
  const reels = ["a", "b"].map((id) => ({ id, stories: [{ id: "1" }, { id: "2" }] }) as Reel);
  const begun = withSeen([], reels[1]!, 0);
  expect(placeAfter(reels, { reel: 0, story: 1 }, begun)).toEqual({ reel: 1, story: 1 });
  expect(placeAfter(reels, { reel: 1, story: 1 }, begun)).toBeUndefined();
  expect(placeBefore(reels, { reel: 1, story: 0 })).toEqual({ reel: 0, story: 1 });

  const again = withSeen(withSeen(begun, reels[1]!, 1), reels[1]!, 0);
  expect(reels.map((reel) => isSeen(reel, again))).toEqual([false, true]);
  expect(startOf(reels, 1, again)).toEqual({ reel: 1, story: 0 });
});

test("a story without a picture is left out, and so is a group of such stories", async () => {
  const whole = { content_id: "1", content: { content_id: "1", content: { after_image: "after" } } };
  const data = [
    { id: 1, name: "Kitchen", stories: [{ content_id: "0" }, whole] },
    { id: 2, name: "Garden", stories: [null] },
  ];
  jest.spyOn(logger, "warn").mockReturnValue();
  jest.spyOn(globalThis, "fetch").mockResolvedValue(new Response(JSON.stringify({ data })));
  expect((await getMainSwimlane()).data).toEqual([{ id: 1, name: "Kitchen", stories: [whole] }]);
});

test.each([
  [4, 11 * HOUR + 1, true],
  [4, 11 * HOUR, false],
  [3, 48 * HOUR, false],
  [undefined, 48 * HOUR, false],
])(
  "after banner 3 was dismissed, banner %s is due for an account of %i seconds: %s",
  async (version, age, isDue) => {
    await setIsInfoBannerDismissed(3);
    jest.spyOn(auth, "currentUser").mockReturnValue({ createdAt: secondsAgo(age) } as AccountRecord);
    expect(await isBannerDue(version)).toBe(isDue);
  },
);
