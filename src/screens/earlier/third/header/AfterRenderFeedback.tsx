import { useEffect, useState } from "react";
import { FeedbackModal } from "@/components/feedback/FeedbackModal";
import {
  getOverallRenovationCount,
  increaseFeedbackShownCount,
  shouldShowAfterRenovationFeedback,
} from "@/core/device/flags";
import { answerQuickFeedback } from "@/flows/rating/quickFeedback";

const EVERY = 10;
const delays = { question: 300, textPrompt: 550 };

async function isQuestionDue() {
  const renders = await getOverallRenovationCount();
  return renders > 0 && renders % EVERY === 0 && (await shouldShowAfterRenovationFeedback());
}

/** Asks how the result felt, after every tenth render on this device. */
export function AfterRenderFeedback({ count, firstCount }: { count: number; firstCount: number }) {
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    if (!count || count === firstCount) return;
    const ask = async () => {
      if (!(await isQuestionDue())) return;
      setIsVisible(true);
      await increaseFeedbackShownCount();
    };
    const timer = setTimeout(() => void ask().catch(() => undefined), delays.question);
    return () => clearTimeout(timer);
  }, [count, firstCount]);

  return (
    <FeedbackModal
      isVisible={isVisible}
      title="Did you like it?"
      description="How was your experience using the tool?"
      onClose={() => setIsVisible(false)}
      onSelectFeedback={(type, dontShowAgain) => {
        setIsVisible(false);
        answerQuickFeedback(type, dontShowAgain, delays.textPrompt);
      }}
    />
  );
}
