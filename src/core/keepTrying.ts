// For what the app loads once, and asks for again when the network, the service or the app itself was away.
import { onlineManager } from "@tanstack/react-query";
import { AppState } from "react-native";
import { debounce } from "./utils/debounce";

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 15_000;
/** For a service that answers, but refuses. One that cannot be reached is tried as long as the app is in front. */
const ROUNDS_FOR_REFUSALS = 5;

const waiting = new Set<() => void>();
const tellOfReturn = () => [...waiting].forEach((act) => act());

AppState.addEventListener("change", (state) => state === "active" && tellOfReturn());
onlineManager.subscribe((isOnline) => isOnline && tellOfReturn());

/** Android tells nobody that its network is back: a retry that works does, and of several that do so together the last. */
const tellSoon = debounce(tellOfReturn, FIRST_PAUSE_MS);

/** Acts whenever the app or the network comes back. Answers with the function that ends it. */
export function onReturn(act: () => void) {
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
  let wasUnreachable = false;

  const follow = (attempt: Promise<Result>) => void attempt.then(succeed, tryLater);
  const stopWaiting = onReturn(() => {
    rounds = 0;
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
    if (wasUnreachable) tellSoon();
  }

  function tryLater(error?: { code?: unknown }) {
    clearTimeout(timer);
    wasUnreachable = Boolean(error?.code);
    if (isOver || (!wasUnreachable && rounds >= ROUNDS_FOR_REFUSALS)) return;
    timer = setTimeout(
      () => AppState.currentState !== "background" && follow(load()),
      Math.min(FIRST_PAUSE_MS * 2 ** rounds++, LONGEST_PAUSE_MS),
    );
  }

  follow(first);
  return stop;
}
