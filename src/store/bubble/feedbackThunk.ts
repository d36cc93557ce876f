/*
 * Sends the user's words and ticked reasons about a rated picture, together with the rating held
 * in the bubble state. The attempt is tracked first, then posted. A failed post is logged and
 * turned into a normal result, so the reducer decides by status whether the modal closes or stays
 * open.
 */
import { service } from "@/core/api/clients";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createAppThunk } from "../createAppThunk";

type RenovationFeedback = {
  text: string;
  /** The reasons that the user ticked. */
  selected_options: string[];
  includeImage?: boolean;
};

/** Sends what the user thinks of a result. Always ends fulfilled; `status` tells whether it arrived. */
export const submitRenovationFeedback = createAppThunk(
  "bubble/submitFeedback",
  async (feedback: RenovationFeedback, { getState }) => {
    const { text, selected_options, includeImage } = feedback;
    const { type, asset } = getState().bubble.config.feedback;
    // Spreading undefined into the body below adds nothing, so without the user's consent no image
    // address is sent.
    const picture = includeImage ? { feedback_image: asset, feedbackType: "dislike_details" } : undefined;
    trackEvent("detailed_feedback_submitted", {
      feedbackType: picture?.feedbackType,
      hasText: text !== "",
      hasOptions: selected_options.length > 0,
      includeImage,
    });
    try {
      await service.post("analytics/classic-ui/feedback/image", { text, selected_options, type, ...picture });
      return { ...feedback, status: "success" as const };
    } catch (error) {
      logger.error("Feedback was not sent", error);
      return { ...feedback, status: "failed" as const };
    }
  },
);
