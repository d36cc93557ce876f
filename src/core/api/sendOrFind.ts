// An answer can be lost although the service has done what it was asked for. Before that is called failed, and given
// back to be sent again, the app looks whether it arrived.
import { HttpError } from "./createClient";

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
    const found = isUnanswered(failure) && (await find(failure));
    if (found) return found;
    throw failure;
  });
