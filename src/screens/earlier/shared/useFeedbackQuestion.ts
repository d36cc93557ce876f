import { useEffect, useRef, useState } from "react";
import {
  getOverallRenovationCount,
  increaseFeedbackShownCount,
  shouldShowAfterRenovationFeedback,
} from "@/core/device/flags";

const EVERY = 10;

type Visit = {
  /** The project's outputs now, and when the visit began. */
  count: number;
  firstCount: number;
  /** From the new output to the question. */
  delay: number;
  asksOnce?: boolean;
};

async function isQuestionDue() {
  const renders = await getOverallRenovationCount();
  return renders > 0 && renders % EVERY === 0 && (await shouldShowAfterRenovationFeedback());
}

/** Raises a `DidYouLikeItModal` after every tenth render on this device. */
export function useFeedbackQuestion({ count, firstCount, delay, asksOnce }: Visit) {
  const [isVisible, setIsVisible] = useState(false);
  const wasAsked = useRef(false);

  useEffect(() => {
    if (!count || count === firstCount) return;
    const ask = async () => {
      if (!(await isQuestionDue()) || (asksOnce && wasAsked.current)) return;
      wasAsked.current = true;
      setIsVisible(true);
      await increaseFeedbackShownCount();
    };
    const timer = setTimeout(() => void ask().catch(() => undefined), delay);
    return () => clearTimeout(timer);
  }, [count, firstCount, delay, asksOnce]);

  return { isVisible, onClose: () => setIsVisible(false) };
}
