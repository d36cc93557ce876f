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

/** Nobody waits for it, and a failure is nobody's concern. */
export const sendRating = (rating: RatingFeedback) =>
  void service.post("analytics/rating", rating).catch(() => undefined);
