/*
 * Presses the dialogs' buttons through the shared list, with the rating API mocked, and checks
 * what was sent.
 */
import { sendRating } from "@/core/api/ratingApi";
import { openDialogs } from "@/core/overlays";
import { showAppReview } from "./showAppReview";

jest.mock("@/core/api/ratingApi");

test("the question comes once, and a thumb down asks for the reason", async () => {
  await showAppReview();
  await showAppReview();
  expect(openDialogs.get()).toHaveLength(1);
  // Calling the handler directly leaves the first dialog open, so the follow-up stands at index 1.
  openDialogs.get()[0]!.buttons[0]!.onPress!();
  openDialogs.get()[1]!.buttons[1]!.onPress!("Too dark");
  expect(jest.mocked(sendRating).mock.calls).toEqual([
    [{ rating: "👎" }],
    [{ rating: "👎", feedback: "Too dark" }],
  ]);
});
