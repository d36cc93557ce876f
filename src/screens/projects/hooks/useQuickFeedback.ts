// Asks how the renovations turned out, after a visit to the canvas that made some.
import { type NavigationProp, useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useState } from "react";
import { increaseFeedbackShownCount, shouldShowAfterRenovationFeedback } from "@/core/device/flags";
import type { RouteParams } from "@/core/routes";
import { answerQuickFeedback, type Feeling } from "@/flows/rating/quickFeedback";

/**
 * Handed on with the answer, not used to delay the question itself.
 */
const promptDelay = 500;

export function useQuickFeedback({ from, isRenovated }: NonNullable<RouteParams["Projects"]>) {
  const navigation = useNavigation<NavigationProp<RouteParams, "Projects">>();
  const [isAsking, setIsAsking] = useState(false);
  // The parameter may be absent, and only a plain true from the canvas counts.
  const isDue = from === "Workspace" && isRenovated === true;

  useFocusEffect(
    useCallback(() => {
      // The effect runs on each focus while the question is due, so the stored flags are asked
      // again each time. Counting is not waited for, and its failure does not hold back the
      // question.
      if (!isDue) return;
      void shouldShowAfterRenovationFeedback().then((isAllowed) => {
        if (!isAllowed) return;
        void increaseFeedbackShownCount().catch(() => undefined);
        setIsAsking(true);
      });
    }, [isDue]),
  );

  function answer(type: Feeling, dontShowAgain: boolean) {
    // Clearing the parameter ends the due state, so a later focus does not ask about the same
    // renovations again.
    navigation.setParams({ isRenovated: undefined });
    setIsAsking(false);
    answerQuickFeedback(type, dontShowAgain, promptDelay);
  }

  return { isAsking, answer, dismiss: () => setIsAsking(false) };
}
