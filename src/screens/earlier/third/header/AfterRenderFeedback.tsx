import { DidYouLikeItModal } from "../../shared/DidYouLikeItModal";
import { useFeedbackQuestion } from "../../shared/useFeedbackQuestion";

const QUESTION_DELAY = 300;

/** Asks how the result felt, after every tenth render on this device. */
export function AfterRenderFeedback(visit: { count: number; firstCount: number }) {
  const question = useFeedbackQuestion({ ...visit, delay: QUESTION_DELAY });
  return <DidYouLikeItModal {...question} />;
}
