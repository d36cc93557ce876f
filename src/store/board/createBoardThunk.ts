import type { SerializedError } from "@reduxjs/toolkit";
import { HttpError, refusalBody } from "@/core/api/createClient";
import { createAppThunk } from "../createAppThunk";
import type { RootState } from "../rootState";

export const ACCOUNT_CHANGED = "ERR_ACCOUNT_CHANGED";
const REFUSED = "ERR_BOARD_REFUSED";

/** Trying again would not help: the request was wrong, a right is missing, or the thing is gone. */
const finalStatuses = [400, 403, 404];

/** The server's own words for a refusal; nothing for any other failure. */
export const reasonOf = ({ code, message }: SerializedError) => (code === REFUSED ? message : undefined);

function explained(error: unknown) {
  const reason = refusalBody<{ message?: unknown }>(error)?.message;
  const isFinal = error instanceof HttpError && finalStatuses.includes(error.response?.status ?? 0);
  return isFinal && typeof reason === "string" ? new HttpError(reason, { code: REFUSED }) : error;
}

/**
 * As `createAccountThunk`, and its failure tells two cases apart: the server's refusal, and a changed account, whose
 * list must not get the earlier one's board back.
 */
export function createBoardThunk<Result, Argument = void>(
  type: string,
  run: (argument: Argument, api: { getState: () => RootState }) => Promise<Result>,
) {
  return createAppThunk<Result, Argument>(type, (argument, api) => {
    const accountId = api.getState().session.user?.id;
    return run(argument, api)
      .catch((error: unknown) => Promise.reject(explained(error)))
      .finally(() => {
        if (api.getState().session.user?.id !== accountId)
          throw new HttpError("The account has changed", { code: ACCOUNT_CHANGED });
      });
  });
}
