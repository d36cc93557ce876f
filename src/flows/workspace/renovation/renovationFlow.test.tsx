// The flow against the real store and the local backend: what follows a success, and what follows none.
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { pause } from "@/core/utils/pause";
import { act, renderHook, waitFor } from "@testing-library/react";
import { askForFault, setJobSeconds, signInAnew } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { SHOW_SAVED_IMAGES_DELAY } from "@/theme/constants";
import { store } from "@/store/store";
import { selectWorkspaceSavedImageId, selectWorkspaceSavedOutputs } from "@/store/workspace/projectSelectors";
import { setShowSavedImages, setWorkspaceSavedImageId } from "@/store/workspace/workspaceActions";
import { useProjectJobs } from "./useProjectJobs";
import { useRenovationFlow } from "./useRenovationFlow";

// Replaces navigation with automatic mocks, so the flow can run without any screens.
jest.mock("@/core/navigation");

/**
 * With an infinite `gcTime` the library sets no timers for dropping unused queries, which could
 * otherwise keep the test run alive.
 */
const queries = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
/**
 * Both hooks are rendered in this wrapper, so the polling and the flow meet in the same store and
 * query cache.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <QueryClientProvider client={queries}>{children}</QueryClientProvider>
  </Provider>
);

/** A flow on a new project, whose render has been taken by the service. */
async function startRender() {
  await signInAnew();
  // With a job time of zero, what a test waits for is the polling and not the render.
  await setJobSeconds(0);
  await openNewProject();
  const { result } = renderHook(() => useRenovationFlow(), { wrapper });
  // Two starts lie half a second apart.
  await act(() => pause(500));
  await act(() => result.current.onGenerate());
  return result;
}

/**
 * Starts the polling, which `startRender` leaves out, and waits until exactly one result is there
 * to be confirmed.
 */
const waitForResult = async (flow: Awaited<ReturnType<typeof startRender>>) => {
  renderHook(useProjectJobs, { wrapper });
  await waitFor(() => expect(flow.current.tempOutputsToConfirm).toHaveLength(1));
};

test("a render that ended while nobody polled arrives when somebody does again", async () => {
  const flow = await startRender();
  // Mounted and unmounted at once, so polling has begun and then stopped before the pause.
  renderHook(useProjectJobs, { wrapper }).unmount();
  await act(() => pause(1700));
  // Still loading although the job has had time to end: a result reaches the flow only through
  // polling.
  expect(flow.current.loading).toBe(true);
  await waitForResult(flow);
  expect(flow.current).toMatchObject({ loading: false, isViewingOriginalImage: false, selectedIndex: 0 });
});

test("a result waits on until it is really saved", async () => {
  const flow = await startRender();
  await waitForResult(flow);
  // The test counts on this fault hitting one request only, as the same save is expected to
  // succeed the second time.
  await askForFault({ method: "POST", path: "outputs/save", status: 500 });
  await act(() => flow.current.handleSaveProject());
  // The failed save ends the saving state but keeps the selection open, so the user can try again
  // with the same result.
  expect(flow.current).toMatchObject({ isSaving: false, isSelectionViewActive: true });
  expect(selectWorkspaceSavedImageId(store.getState())).toBeFalsy();

  await act(() => flow.current.handleSaveProject());
  expect(flow.current.tempOutputsToConfirm).toEqual([]);
  // The saved picture must be the one that was selected, and it must have left the list of those
  // to confirm.
  expect(selectWorkspaceSavedImageId(store.getState())).toBe(flow.current.selectedOutput);
  expect(selectWorkspaceSavedOutputs(store.getState())).toHaveLength(1);
});

// The flag says whether the user closes the saved picture before the delay is over; the saved
// images are expected to open only if not.
test.each([
  ["open after a save", false],
  ["stay shut for who has closed the saved picture", true],
])("the saved images %s", async (_, goesOn) => {
  const flow = await startRender();
  await waitForResult(flow);
  // Shut beforehand, so that a true at the end can only come from the save.
  act(() => void store.dispatch(setShowSavedImages(false)));
  await act(() => flow.current.handleSaveProject());
  // Falls between the save and the end of the delay, which is the moment the delayed opening has
  // to take into account.
  if (goesOn) act(() => void store.dispatch(setWorkspaceSavedImageId(undefined)));
  // Waits 100 ms past the delay, so an opening that was going to happen has happened by then.
  await act(() => pause(SHOW_SAVED_IMAGES_DELAY + 100));
  expect(store.getState().workspace.showSavedImages).toBe(!goesOn);
});
