import { useEffect, useState } from "react";
import { useAppStore } from "@/store/hooks";
import { selectUserId } from "@/store/session/sessionSelectors";

/**
 * For loads that can overlap. Of each kind only the newest counts, and only while its screen and its account are
 * still there. The result resolves once the load has ended, with whether it counted.
 */
export function useNewestAnswers<Kind extends string>() {
  const { getState } = useAppStore();
  const [newest] = useState(() => new Map<Kind, Promise<unknown>>());
  useEffect(() => () => newest.clear(), [newest]);

  return async <Answer>(
    kind: Kind,
    request: Promise<Answer>,
    onAnswer: (answer: Answer) => void,
    onFailure: (error: unknown) => void,
  ) => {
    const userId = selectUserId(getState());
    newest.set(kind, request);
    const conclude = await request.then(
      (answer) => () => onAnswer(answer),
      (error) => () => onFailure(error),
    );
    const counts = newest.get(kind) === request && selectUserId(getState()) === userId;
    if (counts) conclude();
    return counts;
  };
}
