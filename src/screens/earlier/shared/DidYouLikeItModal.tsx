/*
 * Wraps the general feedback modal with fixed wording and passes the chosen answer on to the quick
 * feedback flow.
 */
import { FeedbackModal } from "@/components/feedback/FeedbackModal";
import { answerQuickFeedback, type FeedbackExtras } from "@/flows/rating/quickFeedback";

const PROMPT_DELAY = 550;

type DidYouLikeItModalProps = { isVisible: boolean; onClose: () => void; extras?: FeedbackExtras };

/** Asks how a renovation felt, and sends the answer. */
export function DidYouLikeItModal({ isVisible, onClose, extras }: DidYouLikeItModalProps) {
  return (
    <FeedbackModal
      isVisible={isVisible}
      title="Did you like it?"
      description="How was your experience using the tool?"
      onClose={onClose}
      onSelectFeedback={(type, dontShowAgain) => {
        // Closing comes first; the answer then carries the delay of 550 along with the extras.
        onClose();
        answerQuickFeedback(type, dontShowAgain, PROMPT_DELAY, extras);
      }}
    />
  );
}
