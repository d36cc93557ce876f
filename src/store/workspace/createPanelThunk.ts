// The operations of the tool panel and the editor. Each can be aborted from outside, and nothing follows an abort: hand
// `signal` to the request, and tell the user of a failure in `onFailure` only.
import type { GetThunkAPI } from "@reduxjs/toolkit";
import { createAppThunk } from "../createAppThunk";
import type { AppDispatch, RootState } from "../rootState";
import { WORKSPACE_ACTION_TYPES } from "./workspaceActionTypes";

type Operation = keyof typeof WORKSPACE_ACTION_TYPES;
type Api = GetThunkAPI<{ state: RootState; dispatch: AppDispatch }>;

const running = new Set<{ operation: Operation; abort: () => void }>();

/** Those of the named operations, or all of them. */
export function abortPanelRequests(...operations: Operation[]) {
  for (const { operation, abort } of running)
    if (!operations.length || operations.includes(operation)) abort();
}

type Options<Argument> = {
  /** When it says no, the operation ends rejected without having started. */
  condition?: (argument: Argument, state: RootState) => boolean;
  onFailure?: (error: unknown, api: Api) => void;
};

export function createPanelThunk<Result, Argument = void>(
  operation: Operation,
  run: (argument: Argument, api: Api) => Promise<Result | ReturnType<Api["rejectWithValue"]>>,
  { condition, onFailure }: Options<Argument> = {},
) {
  return createAppThunk<Result, Argument>(
    WORKSPACE_ACTION_TYPES[operation],
    async (argument, api) => {
      const request = { operation, abort: () => api.abort() };
      running.add(request);
      try {
        return await run(argument, api);
      } catch (error) {
        if (!api.signal.aborted) onFailure?.(error, api);
        throw error;
      } finally {
        running.delete(request);
      }
    },
    {
      condition: (argument, { getState }) => condition?.(argument, getState()),
      dispatchConditionRejection: true,
    },
  );
}
