/*
 * Checks what a live render leaves in the undo and redo stacks, and how a user who has gone
 * elsewhere learns of it. The tests share the app's store, and each starts from a new project with
 * one entry in redo, so that an emptied redo can be told from an untouched one. Navigation is
 * mocked, which lets a test choose the open screens.
 */
import { askForFault, setJobSeconds, signInAnew, until } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import * as projectApi from "@/core/api/projectApi";
import { navigationRef, returnTo } from "@/core/navigation";
import { openToasts } from "@/core/overlays";
import { pause } from "@/core/utils/pause";
import { store } from "@/store/store";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceRedoStack, selectWorkspaceUndoStack } from "@/store/workspace/projectSelectors";
import { pollProjectJobs } from "@/store/workspace/projectThunks";
import { onWorkspaceUndo, pushWorkspaceUndoStack } from "@/store/workspace/workspaceActions";
import { renderLive } from "./renderLive";

jest.mock("@/core/navigation");

const stack = () => ({
  undo: selectWorkspaceUndoStack(store.getState()),
  redo: selectWorkspaceRedoStack(store.getState()),
});

/**
 * Each try sends a poll without waiting for it and then reads the loading flag, so a finished job
 * may only be noticed on a later try.
 */
const pollToTheEnd = () =>
  until(() => {
    void store.dispatch(pollProjectJobs());
    return !selectWorkspaceOperationLoading(store.getState());
  });

beforeAll(async () => {
  await signInAnew();
  await setJobSeconds(0);
});

beforeEach(async () => {
  await openNewProject();
  // Pushing and then undoing moves the entry across, which leaves undo empty and redo as
  // ["undone"].
  store.dispatch(pushWorkspaceUndoStack("undone"));
  store.dispatch(onWorkspaceUndo());
  // Two starts lie half a second apart.
  await pause(500);
});

test.each(["the answer", "the poll"])(
  "a render pushes its picture once and empties redo when %s comes first",
  async (first) => {
    // Taken before the spy is set, so that the mock can make the real request and hold back only
    // its answer.
    const { renovate } = projectApi;
    if (first === "the poll") {
      jest.spyOn(projectApi, "renovate").mockImplementationOnce(async (request) => {
        const answer = await renovate(request);
        // The poll finishes the job in the store before the thunk gets to see its answer.
        await pollToTheEnd();
        return answer;
      });
    }
    expect(await store.dispatch(renderLive("Make it blue", "voice"))).toBe(true);
    await pollToTheEnd();
    const { renovationGridCurrentOutput } = store.getState().workspace.options;
    // Comparing whole lists also catches a picture pushed twice, once by the poll and once by the
    // answer.
    expect(stack()).toEqual({ undo: [renovationGridCurrentOutput], redo: [] });
  },
);

test("a failed render leaves the versions as they were", async () => {
  await askForFault({ path: "renovate", kind: "failed-job" });
  expect(await store.dispatch(renderLive("Make it blue", "text"))).toBe(false);
  expect(stack()).toEqual({ undo: [], redo: ["undone"] });
});

test.each([
  ["whoever left for the tabs is brought back", ["BottomTabNavigator"]],
  ["whoever is busy elsewhere is only told", ["BottomTabNavigator", "ImageEditorScreen"]],
])("%s", async (_, screens) => {
  const routes = screens.map((name) => ({ name }));
  jest.mocked(navigationRef.isReady).mockReturnValue(true);
  jest.mocked(navigationRef.getRootState).mockReturnValue({ routes } as never);
  // The mock is shared by the tests in this file, so calls from earlier ones would be counted.
  jest.mocked(returnTo).mockClear();
  await store.dispatch(renderLive("Make it blue", "text"));
  // Two routes mean another screen lies over the tabs: then a toast is expected and no navigation.
  // With the tabs alone it is the other way round.
  const isBusy = screens.length > 1;
  expect(jest.mocked(returnTo).mock.calls.map(([name]) => name)).toEqual(isBusy ? [] : ["VizoLiveScreen"]);
  expect(openToasts.get().some(({ title }) => title === "Your project is ready")).toBe(isBusy);
});
