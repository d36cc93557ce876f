// The rating card's steps. The device remembers only an answer that went through: until then the card comes back.
import { useEffect, useState } from "react";
import { service } from "@/core/api/clients";
import { getIsAfterSaveRatingDismissed, setAfterSaveRatingDismissed } from "@/core/device/flags";
import { hasStoreReview, requestStoreReview } from "@/core/device/storeReview";
import { logger } from "@/core/logger";
import { hideToast, showFailure } from "@/core/overlays";
import type { RouteParams } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { unlessInline } from "@/core/utils/dataUrl";
import { imageUrl } from "@/core/utils/imageUrl";
import { ratingMessage } from "./ratingMessages";

const source = "after_save_screen";
const feedbackType = "after_save_rating_negative";
const THANKS_MS = 3000;

/**
 * Reads the dismissed flag only when the device has a store review to offer; without one the check
 * stops at false and the card stays hidden.
 */
const isEligible = async () => (await hasStoreReview()) && !(await getIsAfterSaveRatingDismissed());

export function useAfterSaveRating(pictures: RouteParams["AfterSaveScreen"]) {
  const [step, setStep] = useState<"hidden" | "rating" | "form" | "thanks">("hidden");
  const [isBusy, setIsBusy] = useState(false);
  // Math.random itself is the initialiser, so React keeps one draw for the whole mount and the
  // wording does not change while the user reads it.
  const [draw] = useState(Math.random);
  const message = ratingMessage(pictures.toolUsed, draw);

  // A rejected check is only logged, so the step stays "hidden" and the save screen goes on
  // without the card.
  useEffect(() => {
    isEligible().then(
      (isDue) => isDue && setStep("rating"),
      (error) => logger.error("Error checking rating eligibility:", error),
    );
  }, []);

  const track = (event: string, payload?: object) =>
    trackEvent(event, { source, message_variant: message.variant, ...payload });
  const question = { message_text: message.title, tool_used: pictures.toolUsed };

  // Hides the card before the flag is written, and catches a failed write itself. A caller inside
  // attempt therefore still counts as done, and the bare setTimeout call leaves no unhandled
  // rejection.
  const dismiss = async () => {
    setStep("hidden");
    await setAfterSaveRatingDismissed().catch((error) =>
      logger.error("Failed to remember the rating", error),
    );
  };

  /**
   * A failure leaves the card as it was, for another try. `notice` tells the user of it until then. Resolves with whether
   * it went through.
   */
  const attempt = async (failure: string, task: () => Promise<void>, notice?: string) => {
    setIsBusy(true);
    if (notice) hideToast(notice);
    // Both outcomes become a boolean here, so the await does not throw and the busy state below is
    // cleared after a failure too.
    const isDone = await task().then(
      () => true,
      (error) => {
        logger.error(failure, error);
        if (notice) showFailure(notice);
        return false;
      },
    );
    setIsBusy(false);
    return isDone;
  };

  // Passes no notice, so a failure is only logged and the card stays on "rating". The flag is
  // written last: a rejected store request skips dismiss, and the card can come back.
  const handlePositiveRating = () =>
    attempt("Error requesting review:", async () => {
      track("after_save_positive_rating", question);
      await requestStoreReview();
      track("after_save_review_requested");
      await dismiss();
    });

  const handleNegativeRating = () => {
    track("after_save_negative_rating", question);
    setStep("form");
  };

  const handleFeedbackCancel = (text: string) => {
    track("after_save_feedback_cancelled", { had_text: text !== "" });
    setStep("rating");
  };

  const handleFeedbackSubmit = (text: string) =>
    attempt(
      "Error submitting feedback:",
      async () => {
        // For an empty text the server gets "No feedback written", while the event below still
        // reports hasText false and feedback_length 0.
        const feedback = text || "No feedback written";
        const imageId = unlessInline(pictures.savedImageId);
        const about = { feedbackType, imageId, originalImageId: unlessInline(pictures.originalImageId) };
        await service.post("analytics/rating", {
          rating: "after_save_negative",
          feedback,
          type: source,
          source,
        });
        await service.post("analytics/classic-ui/feedback/image", {
          ...about,
          feedbackImage: imageId ? imageUrl(imageId, "public") : "",
          feedback,
        });
        track("after_save_feedback_submitted", {
          ...about,
          hasText: text !== "",
          feedback_length: text.length,
        });
        // Reached only after both posts have gone through. attempt resolves true once the timer is
        // set, and dismiss hides the thanks and writes the flag 3000 ms later.
        setStep("thanks");
        // Runs on when the screen closes: the user has answered all the same.
        setTimeout(dismiss, THANKS_MS);
      },
      "Feedback Not Sent",
    );

  return {
    step,
    message,
    isBusy,
    handlePositiveRating,
    handleNegativeRating,
    handleFeedbackCancel,
    handleFeedbackSubmit,
  };
}
