import { trackEvent } from "@/core/services/analytics/trackEvent";
import { requestStoreReview } from "./storeReview";

/** Has the store ask for a review, and reports that it did. Nobody waits for it, and a failure shows nothing. */
export const askForReview = (onFailure: (error: unknown) => void = () => undefined) =>
  void requestStoreReview().then(() => trackEvent("app_review_requested"), onFailure);
