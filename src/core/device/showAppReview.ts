/*
 * Sorts users by a first question: a thumb up leads on to the store's review request, a thumb down
 * to a dialog that asks for the reason. Either press sends its rating at once.
 */
import { sendRating } from "@/core/api/ratingApi";
import { showDialog } from "@/core/overlays";
import { pause } from "@/core/utils/pause";
import { askForReview } from "./askForReview";
import { mark, once } from "./deviceFlag";
import { hasStoreReview } from "./storeReview";

const asked = mark("app_review_requested");

/** Asks once for each install, and only where the store can take a review. */
export async function showAppReview() {
  if (!(await hasStoreReview())) return;
  await pause(10);
  // Comes after the store check, so a device that cannot take a review does not use up its only
  // question.
  if (!(await once(asked, true))) return;
  showDialog({
    title: "Hey, did you find this renovation inspiring?",
    cancelable: false,
    buttons: [
      { text: "👎", style: "cancel", onPress: askWhatWentWrong },
      { text: "👍", onPress: leadToStore },
    ],
  });
}

function askWhatWentWrong() {
  // Sent before the reason is known, so "Cancel" still leaves a rating; "Submit" sends a second
  // one with the text.
  sendRating({ rating: "👎" });
  showDialog({
    title: "We're sorry to hear that",
    message: "Please let us know what went wrong and how we can improve",
    input: {},
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Submit", onPress: (feedback) => sendRating({ rating: "👎", feedback }) },
    ],
  });
}

function leadToStore() {
  askForReview();
  sendRating({ rating: "👍" });
}
