import { service } from "./clients";

export type RatingFeedback = {
  rating: string;
  type?: "star_rating" | "simple_feedback";
  stars?: number;
  /** The feedback sheet's stars, as the service spells them. */
  starts?: number;
  feedback?: string;
  selectedValues?: string[];
  other?: string;
};

/** For what somebody wrote: its sender has to hear of a failure. */
export const postRating = (rating: RatingFeedback) => service.post("analytics/rating", rating);

/** Nobody waits for it, and a failure is nobody's concern. */
export const sendRating = (rating: RatingFeedback) => void postRating(rating).catch(() => undefined);
