import type { SerializedError } from "@reduxjs/toolkit";
import { HttpError, refusalBody } from "@/core/api/createClient";
import { createAccountThunk } from "../createAppThunk";
import type { RootState } from "../rootState";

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

/** As `createAccountThunk`, and its failure tells a refusal apart. */
export const createBoardThunk = <Result, Argument = void>(
  type: string,
  run: (argument: Argument, api: { getState: () => RootState }) => Promise<Result>,
) =>
  createAccountThunk<Result, Argument>(type, (argument, api) =>
    run(argument, api).catch((error: unknown) => Promise.reject(explained(error))),
  );
