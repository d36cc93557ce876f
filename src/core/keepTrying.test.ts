/*
 * Checks, on fake timers, that a load which gave up after refusals starts again only when another
 * one recovers from an unreachable network.
 */
import { keepTrying } from "./keepTrying";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
/**
 * The `code` is what makes `keepTrying` count a failure as unreachable; a plain Error is a
 * refusal.
 */
const unreachable = { code: "ERR_NETWORK" };

test("what comes back after an outage wakes those that had given up, once for all", async () => {
  const refused = jest.fn(() => Promise.reject(new Error("Refused")));
  const giveUp = keepTrying(refused);
  // Pauses of 2, 4, 8, 15 and 15 seconds end after 44, so by now it has given up after 6 calls.
  await pass(300);
  const rounds = refused.mock.calls.length;
  const callsAfter = async (setback: unknown) => {
    refused.mockClear();
    for (let load = 0; load < 10; load++)
      keepTrying(() => Promise.resolve(), undefined, Promise.reject(setback));
    await pass(300);
    return refused.mock.calls.length;
  };
  expect(await callsAfter(new Error("Refused"))).toBe(0);
  // The ten recoveries merge into one wake, which resets the count and gives one full series
  // again, not ten.
  expect(await callsAfter(unreachable)).toBe(rounds);
  giveUp();
});
