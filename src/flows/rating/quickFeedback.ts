// What follows the answer to "Did you like it?" after a renovation. Nothing here is waited for. A failure shows
// only when words are lost by it.
import { service } from "@/core/api/clients";
import { askForReview } from "@/core/device/askForReview";
import { setSkipRenovationFeedback } from "@/core/device/flags";
import { askForWords } from "./askForWords";

export type Feeling = "like" | "neutral" | "dislike";

type QuickFeedback = { type: Feeling; dontShowAgain: boolean } | { type: "custom"; text: string };

/** What a workspace adds to each type of record. */
export type FeedbackExtras = (type: QuickFeedback["type"]) => object;

const send = (feedback: QuickFeedback, extras?: FeedbackExtras) =>
  service.post("analytics/quickfeedback/renovation", {
    ...feedback,
    source: "renovation",
    ...extras?.(feedback.type),
  });

/** `promptDelay` lets the question's own window close before the next one opens. */
export function answerQuickFeedback(
  type: Feeling,
  dontShowAgain: boolean,
  promptDelay: number,
  extras?: FeedbackExtras,
) {
  void send({ type, dontShowAgain }, extras).catch(() => undefined);
  if (type === "like") askForReview();
  else setTimeout(() => askWhatToImprove(extras), promptDelay);
  void setSkipRenovationFeedback().catch(() => undefined);
}

const askWhatToImprove = (extras?: FeedbackExtras) =>
  askForWords(
    {
      title: "What can we do better?",
      message: "Please let us know how we can improve.",
      submitLabel: "Submit",
    },
    async (text) => text && send({ type: "custom", text }, extras),
  );
