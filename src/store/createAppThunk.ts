import { createAsyncThunk, type GetThunkAPI } from "@reduxjs/toolkit";
import type { AppDispatch, RootState } from "./rootState";

type AppThunkConfig = { state: RootState; dispatch: AppDispatch };

export const createAppThunk = createAsyncThunk.withTypes<AppThunkConfig>();

/** The type of the operation that an action reports on. */
export const operationOf = ({ type }: { type: string }) => type.slice(0, type.lastIndexOf("/"));

const accountHasChanged = "The account has changed";

/** Nobody is left whom the end of this operation concerns. */
export const isOfEarlierAccount = ({ error }: { error: { message?: string } }) =>
  error.message === accountHasChanged;

/**
 * For answers that belong to the signed-in account: one that arrives after the account has changed is dropped,
 * and the operation ends rejected.
 */
export function createAccountThunk<Result, Argument = void>(
  type: string,
  run: (argument: Argument, api: GetThunkAPI<AppThunkConfig>) => Promise<Result>,
) {
  return createAppThunk<Result, Argument>(type, async (argument, api) => {
    const accountId = api.getState().session.user?.id;
    const result = await run(argument, api);
    if (api.getState().session.user?.id !== accountId) throw new Error(accountHasChanged);
    return result;
  });
}
