// What follows from each answer to the review prompt.
import { type RatingFeedback, sendRating } from "@/core/api/ratingApi";
import { askForReview } from "@/core/device/askForReview";
import { deeplinkToAppStoreWriteReview } from "@/core/device/deeplinkToAppStoreWriteReview";
import { logger } from "@/core/logger";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";

const askStore = () => askForReview((error) => logger.error("Error requesting review:", error));

const askForWords = (rating: RatingFeedback) =>
  showDialog({
    title: "Leave Us a Review!",
    message: "We value your input, share your experience and help us improve.",
    input: {},
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "OK", onPress: (words) => sendRating({ ...rating, feedback: words || "No feedback written" }) },
    ],
  });

export function answerStars(stars: number) {
  const rating: RatingFeedback = { rating: `Stars: ${stars}`, stars, type: "star_rating" };
  if (stars === 5) askStore();
  else askForWords(rating);
  trackEvent("rating_modal_submit_clicked", { stars, type: "star_rating" });
  sendRating(rating);
}

export function answerYes(opensStorePage: boolean) {
  if (opensStorePage) return deeplinkToAppStoreWriteReview();
  askStore();
  sendRating({ rating: "positive", feedback: "User loves the app", type: "simple_feedback" });
  trackEvent("rating_positive_feedback");
}

export function answerNo() {
  const rating: RatingFeedback = { rating: "negative", type: "simple_feedback" };
  sendRating({ ...rating, feedback: "User doesn't love the app" });
  askForWords(rating);
  trackEvent("rating_negative_feedback");
}
