// For a mark that the server turns over with each request, such as a like.

type Press<State> = {
  /** As it is shown before the press, and after it. */
  now: State;
  next: State;
  /** Answers with what the server has confirmed, which is `confirmed` again after a failure. It never rejects. */
  request: (confirmed: State) => Promise<State>;
  show: (state: State) => void;
};

/**
 * A press shows at once; the server's answer is the truth. Quick presses leave one after the other, and only the last
 * one's outcome is shown, so that the mark does not flicker through the earlier ones.
 */
export function createToggles<State>() {
  const turns = new Map<string | number, Promise<State>>();
  return async (id: string | number, { now, next, request, show }: Press<State>) => {
    show(next);
    const turn = (turns.get(id) ?? Promise.resolve(now)).then(request);
    turns.set(id, turn);
    const outcome = await turn;
    if (turns.get(id) !== turn) return;
    turns.delete(id);
    show(outcome);
  };
}
