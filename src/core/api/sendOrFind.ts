// An answer can be lost although the service has done what it was asked for. Before that is called failed, and given
// back to be sent again, the app looks whether it arrived.
import { parseUtc } from "@/core/utils/parseUtc";
import { pause } from "@/core/utils/pause";
import { HttpError } from "./createClient";

/** Long enough for a broken connection to come back. */
export const LONGEST_LOOK = 5000;
const LOOKING_INTERVAL = 1000;

/** How much the device's clock may differ from a service's. */
const CLOCK_MARGIN = 30_000;

/** A gateway's status says nothing of what the service behind it did. */
const gatewayStatuses = [502, 503, 504];

const isUnanswered = (failure: unknown): failure is HttpError =>
  failure instanceof HttpError && (!failure.response || gatewayStatuses.includes(failure.response.status));

/** `find` stands in for a lost answer. It resolves with nothing when what was sent has not arrived. */
export const sendOrFind = <Answer>(
  send: () => Promise<Answer>,
  find: (failure: HttpError) => Promise<Answer | undefined>,
) =>
  send().catch(async (failure: unknown) => {
    const end = Date.now() + LONGEST_LOOK;
    const look = (lost: HttpError): Promise<Answer | undefined> =>
      find(lost).catch(async (error: { code?: unknown }) => {
        if (error.code !== "ERR_NETWORK" || Date.now() > end) throw error;
        await pause(LOOKING_INTERVAL);
        return look(lost);
      });
    const found = isUnanswered(failure) && (await look(failure));
    if (found) return found;
    throw failure;
  });

/** Call it before sending: what it returns tells a new record from an earlier one that says the same. */
export function noteSending() {
  const start = Date.now() - CLOCK_MARGIN;
  return ({ created_at }: { created_at?: string }) => (parseUtc(created_at)?.getTime() ?? 0) > start;
}
