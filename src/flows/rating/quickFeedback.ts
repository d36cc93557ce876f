// What follows the answer to "Did you like it?" after a renovation. Nothing here is waited for, and no failure shows.
import { service } from "@/core/api/clients";
import { setSkipRenovationFeedback } from "@/core/device/flags";
import { requestStoreReview } from "@/core/device/storeReview";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";

export type Feeling = "like" | "neutral" | "dislike";

type QuickFeedback = { type: Feeling; dontShowAgain: boolean } | { type: "custom"; text: string };

const send = (feedback: QuickFeedback) =>
  void service
    .post("analytics/quickfeedback/renovation", { ...feedback, source: "renovation" })
    .catch(() => undefined);

/** `promptDelay` lets the question's own window close before the next one opens. */
export function answerQuickFeedback(type: Feeling, dontShowAgain: boolean, promptDelay: number) {
  send({ type, dontShowAgain });
  if (type === "like") askForReview();
  else setTimeout(askWhatToImprove, promptDelay);
  void setSkipRenovationFeedback().catch(() => undefined);
}

const askForReview = () =>
  void requestStoreReview()
    .then(() => trackEvent("app_review_requested"))
    .catch(() => undefined);

const askWhatToImprove = () =>
  showDialog({
    title: "What can we do better?",
    message: "Please let us know how we can improve.",
    input: {},
    buttons: [
      { text: "Cancel", style: "cancel" },
      { text: "Submit", onPress: (text) => text && send({ type: "custom", text }) },
    ],
  });
