import { FeedbackModal } from "@/components/feedback/FeedbackModal";
import { answerQuickFeedback, type Feeling } from "@/flows/rating/quickFeedback";

const PROMPT_DELAY = 550;

/** What the service files this workspace's answers under. */
const workspaceFlags = (type: string) => ({
  enableBubbles: type === "custom",
  enableUpscaleByDefault: true,
  disableBubbles: true,
});

export function QuickFeedbackModal({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const onFeedbackPress = (type: Feeling, dontShowAgain: boolean) => {
    onClose();
    answerQuickFeedback(type, dontShowAgain, PROMPT_DELAY, workspaceFlags);
  };
  return (
    <FeedbackModal
      isVisible={isVisible}
      title="Did you like it?"
      description="How was your experience using the tool?"
      onClose={onClose}
      onSelectFeedback={onFeedbackPress}
    />
  );
}
