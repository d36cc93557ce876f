// The operations of the tool panel and the editor. Each can be aborted from outside, and nothing follows an abort: hand
// `signal` to the request, and tell the user of a failure in `onFailure` only.
import type { GetThunkAPI } from "@reduxjs/toolkit";
import { createAppThunk } from "../createAppThunk";
import type { AppDispatch, RootState } from "../rootState";
import { WORKSPACE_ACTION_TYPES } from "./workspaceActionTypes";

type Operation = keyof typeof WORKSPACE_ACTION_TYPES;
type Api = GetThunkAPI<{ state: RootState; dispatch: AppDispatch }>;

type Request = { operation: Operation; signal: AbortSignal; abort: () => void; ended: Promise<void> };

const running = new Set<Request>();

/** Those whose result becomes a step of the editor's history. */
const editorSteps: Operation[] = [
  "runObjectRemoval",
  "onPanelStylePressThunk",
  "paintWallsThunk",
  "panelClarityUpscalerThunk",
];

/** Such a one waits here for those before it, and then takes the picture that they have made. */
export async function afterEarlierSteps(own: AbortSignal) {
  const earlier = [...running].filter(
    ({ operation, signal }) => signal !== own && editorSteps.includes(operation),
  );
  await Promise.all(earlier.map(({ ended }) => ended));
}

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
      let end = () => {};
      const ended = new Promise<void>((resolve) => (end = resolve));
      const request = { operation, signal: api.signal, abort: () => api.abort(), ended };
      running.add(request);
      try {
        return await run(argument, api);
      } catch (error) {
        if (!api.signal.aborted) onFailure?.(error, api);
        throw error;
      } finally {
        running.delete(request);
        // A painted wall reaches the history by a listener, right after the operation.
        setTimeout(end);
      }
    },
    {
      condition: (argument, { getState }) => condition?.(argument, getState()),
      dispatchConditionRejection: true,
    },
  );
}
