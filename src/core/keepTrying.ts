// For what the app loads once, and asks for again when the network, the service or the app itself was away.
import { onlineManager } from "@tanstack/react-query";
import { AppState } from "react-native";

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 15_000;
/** For a service that answers, but refuses. One that cannot be reached is tried as long as the app is in front. */
const ROUNDS_FOR_REFUSALS = 5;

/** What only a service's answer tells of may be no return at all. */
type Return = { isSure: boolean };

const waiting = new Set<(how: Return) => void>();
const tellOfReturn = (how: Return) => [...waiting].forEach((act) => act(how));

AppState.addEventListener("change", (state) => state === "active" && tellOfReturn({ isSure: true }));
onlineManager.subscribe((isOnline) => isOnline && tellOfReturn({ isSure: true }));

/** The services whose latest request got no answer. */
const silent = new Set<string>();
/** After a return the next one waits for this to end: a service that answers now and then would wake everybody each time. */
let rest: ReturnType<typeof setTimeout> | undefined;
let isOwed = false;

export const noteNoAnswer = (service: string) => void silent.add(service);

/**
 * Android tells nobody that its network is back, so the first of the silent services to answer does. While one alone is
 * down, the answers of the others say nothing.
 */
export function noteAnswer(service: string) {
  if (silent.has(service)) noteReturn();
}

function noteReturn() {
  if (!silent.size) return;
  isOwed = Boolean(rest);
  if (rest) return;
  silent.clear();
  rest = setTimeout(() => {
    rest = undefined;
    if (isOwed) noteReturn();
  }, LONGEST_PAUSE_MS);
  tellOfReturn({ isSure: false });
}

/** Acts whenever the app or the network comes back. Answers with the function that ends it. */
export function onReturn(act: (how: Return) => void) {
  waiting.add(act);
  return () => void waiting.delete(act);
}

/**
 * Loads until it succeeds: again after a growing pause, and at once when the app or the network comes back. Who has
 * tried already hands in that `first` attempt. Answers with the function that gives up; nothing is delivered after it.
 */
export function keepTrying<Result>(
  load: () => Promise<Result>,
  onLoaded?: (result: Result) => void,
  first = load(),
) {
  let rounds = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isOver = false;

  const follow = (attempt: Promise<Result>) => void attempt.then(succeed, tryLater);
  const stopWaiting = onReturn(({ isSure }) => {
    if (isSure) rounds = 0;
    clearTimeout(timer);
    follow(load());
  });

  function stop() {
    isOver = true;
    clearTimeout(timer);
    stopWaiting();
  }

  function succeed(result: Result) {
    if (!isOver) onLoaded?.(result);
    stop();
    // Not every load asks one of our services.
    if (rounds > 0) noteReturn();
  }

  function tryLater(error?: { code?: unknown }) {
    clearTimeout(timer);
    if (isOver || (!error?.code && rounds >= ROUNDS_FOR_REFUSALS)) return;
    timer = setTimeout(
      () => AppState.currentState !== "background" && follow(load()),
      Math.min(FIRST_PAUSE_MS * 2 ** rounds++, LONGEST_PAUSE_MS),
    );
  }

  follow(first);
  return stop;
}
