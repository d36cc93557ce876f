// The service says nothing of how far it is: the progress follows the time that such a request usually takes.
const mostBeforeEnd = 95;
const lastMessageFrom = 80;

/** Percent, after so many seconds of the expected time. */
const progressAt = (seconds: number, expected: number) => Math.min((seconds / expected) * 100, mostBeforeEnd);

/** All messages but the last take turns; the last one stays once the end is near. */
export function loadingProgress(
  seconds: number,
  expected: number,
  messages: readonly string[],
  messageSeconds = 2,
) {
  const turn = Math.floor(seconds / messageSeconds);
  const isNearEnd = progressAt(turn * messageSeconds - 1, expected) >= lastMessageFrom;
  const place = isNearEnd ? messages.length - 1 : turn % Math.max(1, messages.length - 1);
  return { percent: Math.round(progressAt(seconds, expected)), message: messages[place] };
}

/** "0:45". */
export function timeLeft(seconds: number, expected: number) {
  const left = Math.max(0, expected - seconds);
  return `${Math.floor(left / 60)}:${String(left % 60).padStart(2, "0")}`;
}
