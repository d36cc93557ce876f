import { createAsyncThunk, type GetThunkAPI, isRejected } from "@reduxjs/toolkit";
import type { AppDispatch, RootState } from "./rootState";

type AppThunkConfig = { state: RootState; dispatch: AppDispatch };

export const createAppThunk = createAsyncThunk.withTypes<AppThunkConfig>();

/** The type of the operation that an action reports on. */
export const operationOf = ({ type }: { type: string }) => type.slice(0, type.lastIndexOf("/"));

const accountHasChanged = "The account has changed";

/** Nobody is left whom the end of this operation concerns. */
export const isOfEarlierAccount = (action: unknown) =>
  isRejected(action) && action.error.message === accountHasChanged;

/** Rejects when the account has changed by the end of the work, whatever came of it. */
export function forOneAccount<Result>(getState: () => RootState, work: () => Promise<Result>) {
  const owner = getState().session.user?.id;
  return work().finally(() => {
    // What began before there was an account is the next one's.
    if (owner && getState().session.user?.id !== owner) throw new Error(accountHasChanged);
  });
}

/** For what belongs to the signed-in account: no reducer hears of the end of an earlier one's operation. */
export const createAccountThunk = <Result, Argument = void>(
  type: string,
  run: (argument: Argument, api: GetThunkAPI<AppThunkConfig>) => Promise<Result>,
) =>
  createAppThunk<Result, Argument>(type, (argument, api) =>
    forOneAccount(api.getState, () => run(argument, api)),
  );
