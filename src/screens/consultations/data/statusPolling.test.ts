/*
 * Runs the polling rule through a table: a status, its revision, the repoll options and whether to
 * ask again. Polling while processing is switched on in every row.
 */
import type { ConsultationStatus } from "@/core/api/consultationsApi";
import { type RepollStatusOptions, shouldPollAgain } from "./statusPolling";

const repoll = { forceRepoll: true, showPollingState: true, hasSeenProcessingSinceRepoll: false };
/**
 * With an awaited revision the number decides: ready at 1 is asked for again, ready at 2 or 3 is
 * not. Without one, it depends on whether processing has been seen.
 */
const forSecond = { ...repoll, expectedRevisionWhenReady: 2 };

test.each<[ConsultationStatus, number, RepollStatusOptions | undefined, boolean]>([
  ["processing", 0, undefined, true],
  ["draft", 0, undefined, false],
  ["ready", 0, undefined, false],
  ["draft", 1, forSecond, true],
  ["ready", 1, { ...forSecond, hasSeenProcessingSinceRepoll: true }, true],
  ["ready", 2, forSecond, false],
  ["ready", 3, forSecond, false],
  ["failed", 1, forSecond, false],
  ["ready", 1, { ...forSecond, showPollingState: false }, false],
  ["ready", 1, repoll, true],
  ["ready", 1, { ...repoll, hasSeenProcessingSinceRepoll: true }, false],
])("%s at revision %i, with %j, is asked for again: %s", (status, revisionNumber, options, again) => {
  expect(shouldPollAgain({ status, revisionNumber }, true, options)).toBe(again);
});
