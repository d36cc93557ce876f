/*
 * Tests the stored flags and prompt limits through their public functions, with `localStorage`
 * underneath and event tracking mocked. Several tests write a raw stored value first or read one
 * back, so the key names and text formats are pinned down as well.
 */
import * as constants from "@/core/constants";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import * as flags from "./flags";
import { getDeviceId } from "./getDeviceId";
import { keyValueStore } from "./keyValueStore";
import * as throttles from "./promptThrottles";
import { resetStorageToInitialState } from "./resetStorageToInitialState";

jest.mock("@/core/services/analytics/trackEvent", () => ({ trackEvent: jest.fn() }));

const week = 7 * 24 * 60 * 60 * 1000;

// Empties the storage only: the modules are loaded once, and what they hold in memory carries over
// from test to test.
beforeEach(() => localStorage.clear());

test("only the first launch of an install counts as the first, however often it is asked", async () => {
  // Both calls start before either has finished. Both must answer true, yet the event may be sent
  // only once.
  expect(await Promise.all([flags.getIsFirstLaunch(), flags.getIsFirstLaunch()])).toEqual([true, true]);
  expect(await flags.getIsFirstLaunch()).toBe(false);
  expect(constants.isFirstSession).toBe(true);
  expect(trackEvent).toHaveBeenCalledTimes(1);
  expect(await keyValueStore.get("isFirstLaunch")).toBe("false");
});

test("a hint is due once, until the hints are reset", async () => {
  // Even a stored "false" means that the hint was shown, since only the key's presence counts.
  await keyValueStore.set("didShowAboutHelper", "false");
  expect(await flags.shouldShowAboutHelper()).toBe(false);
  expect(await flags.shouldShowStoryHelper()).toBe(true);
  // Asking is what uses the hint up: the call before this one answered true and nothing else was
  // done.
  expect(await flags.shouldShowStoryHelper()).toBe(false);
  flags.resetHelpers();
  expect(await flags.shouldShowStoryHelper()).toBe(true);
});

test("renders that end together are all counted", async () => {
  // Two overlapping counts could both read 0 and both store 1; a result of 2 shows that they ran
  // in turn.
  await Promise.all([flags.increaseRenovationCount(), flags.increaseRenovationCount()]);
  expect(await flags.getOverallRenovationCount()).toBe(2);
});

test("feedback is asked for again after more than a week, and once in a run", async () => {
  jest.spyOn(Date, "now").mockReturnValue(week);
  // With a start of 0 the first check sees exactly one week gone by, which is not yet enough. One
  // millisecond more makes it due, and the stored time is then removed.
  await keyValueStore.set("skipOtherToolsFeedback-general", "0");
  expect(await flags.shouldShowAfterRenovationFeedback()).toBe(false);
  jest.spyOn(Date, "now").mockReturnValue(week + 1);
  expect(await flags.shouldShowAfterRenovationFeedback()).toBe(true);
  expect(await keyValueStore.get("skipOtherToolsFeedback-general")).toBeNull();
  // The stored time is already gone here, so the false that follows comes from the count alone.
  await flags.increaseFeedbackShownCount();
  expect(await flags.shouldShowAfterRenovationFeedback()).toBe(false);
});

test("a dismissed banner stays away until a newer one comes", async () => {
  await flags.setIsInfoBannerDismissed(3);
  expect(await flags.getIsInfoBannerDismissed(3)).toBe(true);
  // Dismissing 3 covers 3 but not the higher 4.
  expect(await flags.getIsInfoBannerDismissed(4)).toBe(false);
});

test("a tool's prompt is limited for that tool alone, the paint prompt only by an answer", async () => {
  await flags.increaseFeedbackShownCount("roof");
  expect(await throttles.shouldShowOtherToolsFeedback("roof")).toBe(false);
  expect(await throttles.shouldShowOtherToolsFeedback("flooring")).toBe(true);
  // Still due although it was asked a moment ago: showing the paint prompt does not limit it, only
  // the skip below does.
  expect(await throttles.shouldShowPaintFeedback()).toBe(true);
  await throttles.setSkipPaintFeedback();
  expect(await throttles.shouldShowPaintFeedback()).toBe(false);
});

test("the device's id, the sign-in pause and the seen version last until the storage is reset", async () => {
  const due = () => Promise.all([throttles.getShouldPopupSignIn(), throttles.shouldShowWhatsNewByVersion()]);
  const id = await getDeviceId();
  expect(await due()).toEqual([true, true]);
  await throttles.saveLastSignPopupTime();
  // Only the sign-in time was saved in between, so the version turned false through the first
  // question itself.
  expect(await due()).toEqual([false, false]);
  expect(await getDeviceId()).toBe(id);
  // Not awaited, so the reads that follow must already find the storage empty.
  resetStorageToInitialState();
  expect(await due()).toEqual([true, true]);
  expect(await getDeviceId()).not.toBe(id);
});
