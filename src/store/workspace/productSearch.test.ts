// Visual search: only the newest request of this visit counts.
import { resetWorkspaceProductSearchState } from "./workspaceActions";
import { fulfilled, pending, rejected } from "./workspaceActionTypes";
import { workspaceSlice } from "./workspaceSlice";
import type { WorkspaceState } from "./workspaceState";

/**
 * These are plain objects in the shape of a thunk's actions, so the reducer can be driven in a
 * chosen order without sending a request.
 */
const step = (type: string, requestId: string, payload?: unknown) => ({ type, payload, meta: { requestId } });
const ask = (id: string) => step(pending("visualSearchProductsAsyncThunk"), id);
/**
 * The product is named after its request, so the expected list shows whose answer was kept.
 */
const answer = (id: string) => step(fulfilled("visualSearchProductsAsyncThunk"), id, [{ name: id }]);
const fail = (id: string) => step(rejected("visualSearchProductsAsyncThunk"), id);
const detect = (id: string) => step(pending("detectObjectsAsyncThunk"), id);
const detected = (id: string) => step(fulfilled("detectObjectsAsyncThunk"), id, { sourceImageId: id });
const reopen = resetWorkspaceProductSearchState();

// In the last case the reset stands between two visits: the old picture's answer must not end the
// wait that "new" began.
test.each<[what: string, steps: { type: string }[], state: object]>([
  [
    "an older answer that comes last",
    [ask("sofa"), ask("lamp"), answer("lamp"), answer("sofa")],
    { searchResults: [{ name: "lamp" }] },
  ],
  ["an older answer that comes first", [ask("sofa"), ask("lamp"), answer("sofa")], { loading: true }],
  ["an older failure", [ask("sofa"), ask("lamp"), fail("sofa")], { loading: true }],
  [
    "an earlier visit's picture",
    [detect("old"), reopen, detect("new"), detected("old")],
    { detectingObjects: true },
  ],
])("%s changes nothing", (_, steps, expected) => {
  // Starting from undefined makes the slice supply its initial state, so the cases share nothing.
  const state = steps.reduce<WorkspaceState | undefined>(workspaceSlice.reducer, undefined);
  expect(state?.productSearch).toMatchObject(expected);
});
