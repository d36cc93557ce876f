/*
 * Runs the rating hook by itself, without the card, and checks when it asks, what it sends and
 * when the answer counts as given. The store review and the analytics are mocked, while the
 * dismissed flag is read back through the app's own function. Each test begins with `showCard`,
 * which sets whether the device has a store before the hook mounts.
 */
import { pause } from "@/core/utils/pause";
import { act, renderHook, waitFor } from "@testing-library/react";
import { signInAnew } from "@test/account";
import { dot } from "@test/openNewProject";
import { service } from "@/core/api/clients";
import { getIsAfterSaveRatingDismissed } from "@/core/device/flags";
import { hasStoreReview, requestStoreReview } from "@/core/device/storeReview";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAfterSaveRating } from "./useAfterSaveRating";

jest.mock("@/core/device/storeReview");
jest.mock("@/core/services/analytics/trackEvent");

beforeAll(signInAnew);

async function showCard({ hasStore = true } = {}) {
  jest.mocked(hasStoreReview).mockResolvedValue(hasStore);
  const card = renderHook(() =>
    useAfterSaveRating({ savedImageId: dot, originalImageId: dot, toolUsed: "flooring" }),
  );
  // The answer about the store arrives as a promise, so the hook needs a moment to settle inside
  // `act` before its step can be read.
  await act(() => pause());
  return card;
}

test("a device without a store is not asked", async () => {
  const { result } = await showCard({ hasStore: false });
  expect(result.current.step).toBe("hidden");
});

test("a review that fails to open leaves the question standing", async () => {
  // The failure is expected to be logged; silencing one call keeps it out of the test output.
  jest.spyOn(logger, "error").mockImplementationOnce(() => undefined);
  jest.mocked(requestStoreReview).mockRejectedValue(new Error("No store"));
  const { result } = await showCard();
  await act(result.current.handlePositiveRating);
  expect(result.current.step).toBe("rating");
  // The question remains on the card, and the flag must agree: a review that never opened does not
  // count as an answer.
  expect(await getIsAfterSaveRatingDismissed()).toBe(false);
});

test("feedback carries no inline picture, and counts as an answer though the screen closes", async () => {
  // A spy without an implementation of its own still lets the calls through, so the posts are
  // really made and recorded.
  const post = jest.spyOn(service, "post");
  const { result, unmount } = await showCard();
  await act(() => result.current.handleFeedbackSubmit(""));
  // Takes the second argument of each post, its body. `toMatchObject` on an array also compares
  // the length, so exactly two posts are expected, and the empty text has to arrive as "No
  // feedback written" in both.
  expect(post.mock.calls.map(([, body]) => body)).toMatchObject([
    { feedback: "No feedback written" },
    { feedback: "No feedback written", feedbackImage: "" },
  ]);
  // Searches posts and events as one string, so inline picture data is found in whichever field it
  // might turn up.
  expect(JSON.stringify([post.mock.calls, jest.mocked(trackEvent).mock.calls])).not.toContain("data:");

  // The hook is unmounted before the flag is checked, so storing the answer must not depend on the
  // screen still being there. `waitFor` repeats the check until the write has gone through.
  unmount();
  await waitFor(async () => expect(await getIsAfterSaveRatingDismissed()).toBe(true));
});
