// What follows from each answer to the review prompt.
import { postRating, type RatingFeedback, sendRating } from "@/core/api/ratingApi";
import { askForReview } from "@/core/device/askForReview";
import { deeplinkToAppStoreWriteReview } from "@/core/device/deeplinkToAppStoreWriteReview";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { askForWords } from "./askForWords";

/**
 * A failed review request is only logged, so the user does not hear of it.
 */
const askStore = () => askForReview((error) => logger.error("Error requesting review:", error));

/**
 * Submitting an empty field still posts the rating, with a fixed text in place of the words.
 * Cancelling posts nothing.
 */
const askForReasons = (rating: RatingFeedback) =>
  askForWords(
    {
      title: "Leave Us a Review!",
      message: "We value your input, share your experience and help us improve.",
      submitLabel: "OK",
    },
    (words) => postRating({ ...rating, feedback: words || "No feedback written" }),
  );

/**
 * Only a full five leads to the store, so four stars already ask for reasons. The rating itself
 * goes out at once, without waiting for those, so a low one can arrive twice: bare, and later with
 * words.
 */
export function answerStars(stars: number) {
  const rating: RatingFeedback = { rating: `Stars: ${stars}`, stars, type: "star_rating" };
  if (stars === 5) askStore();
  else askForReasons(rating);
  trackEvent("rating_modal_submit_clicked", { stars, type: "star_rating" });
  sendRating(rating);
}

/**
 * When the store's own page is opened, that is all that happens: neither the rating nor the event
 * below is sent.
 */
export function answerYes(opensStorePage: boolean) {
  if (opensStorePage) return deeplinkToAppStoreWriteReview();
  askStore();
  sendRating({ rating: "positive", feedback: "User loves the app", type: "simple_feedback" });
  trackEvent("rating_positive_feedback");
}

export function answerNo() {
  // Left without feedback, so that the first report and the later reasons can each add their own
  // to the same base.
  const rating: RatingFeedback = { rating: "negative", type: "simple_feedback" };
  sendRating({ ...rating, feedback: "User doesn't love the app" });
  askForReasons(rating);
  trackEvent("rating_negative_feedback");
}
