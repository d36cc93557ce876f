/*
 * Runs the staging hook against the app's store and the test account's service, through normal
 * renders, lost answers and failures. `newProject` gives each test a fresh account and a project,
 * and `wrapper` puts the hook under the store. Several tests unmount the hook while a request is
 * still pending, so the point at which each promise is awaited matters.
 */
import { act, renderHook } from "@testing-library/react";
import { askForFault, setJobSeconds, signInAnew } from "@test/account";
import { createVirtualStagingProject, stageRoom } from "@/core/api/virtualStagingApi";
import { logger } from "@/core/logger";
import { openDialogs, openToasts } from "@/core/overlays";
import { Provider } from "react-redux";
import type { ReactNode } from "react";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { store } from "@/store/store";
import { useStaging } from "./useStaging";

/**
 * Every hook rendered through this shares the one app store, so a list fetched by one part of a
 * test reaches the open hook.
 */
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

/**
 * The sign-in comes first, so the project belongs to the new account.
 */
async function newProject() {
  await signInAnew();
  await setJobSeconds(0);
  return createVirtualStagingProject({ assetId: "scene_living_room_original" });
}

test("renders show oldest first, and a project with twenty takes no more", async () => {
  // The later the index, the older the render: "age 19" comes last here and must come first from
  // the hook.
  const outputs = Array.from({ length: 20 }, (_, age) => ({
    output_id: `age ${age}`,
    created_at: new Date(Date.UTC(2026, 0, 30 - age)).toISOString(),
    asset: { asset_id: "picture" },
  }));
  const project = { ...(await newProject()), outputs };
  const { result } = renderHook(() => useStaging(project, true), { wrapper });
  expect(result.current.selected?.output_id).toBe("age 19");
  await act(() => result.current.stage("living", "modern"));
  expect(openDialogs.get().at(-1)?.title).toBe("You can create a maximum of 20 renders per project");
  expect(result.current.renders).toHaveLength(20);
});

test("a project that is opened again while it renders goes on waiting, and shows the render", async () => {
  const project = await newProject();
  const open = () => renderHook(() => useStaging(project, true), { wrapper });
  const left = open();
  // Kept outside `act`, so the test can close the hook first and wait for the render later.
  let staging: Promise<void>;
  // The callback returns nothing, so `act` does not wait for the render, which is still under way
  // when the hook unmounts.
  act(() => void (staging = left.result.current.stage("living", "modern")));
  left.unmount();
  // The second hook has never called `stage`. It can be loading only because it found the first
  // one's promise on mount.
  const { result } = open();
  expect(result.current.loading).toBe(true);
  // Waiting inside `act` lets the second hook's state changes be applied before the check.
  await act(() => staging);
  expect(result.current).toMatchObject({ loading: false, selected: { output_id: expect.any(String) } });
});

test("a render whose answer is lost is shown all the same", async () => {
  const project = await newProject();
  // The room is staged, but the answer's `project` is unreadable, so the render can only be found
  // through the list of projects.
  await askForFault({ path: "virtual-staging/stage", patch: { project: "garbled" } });
  const { result } = renderHook(() => useStaging(project, true), { wrapper });
  await act(() => result.current.stage("living", "modern"));
  expect(result.current).toMatchObject({ loading: false, selected: { output_id: expect.any(String) } });
});

test("whoever has left is told of a failure in passing", async () => {
  // The failure is logged on purpose, and the mock keeps it out of the test's output.
  jest.spyOn(logger, "error").mockImplementation();
  const project = await newProject();
  await askForFault({ path: "virtual-staging/stage", status: 500 });
  const { result, unmount } = renderHook(() => useStaging(project, true), { wrapper });
  // Not awaited yet: the unmount has to come while the request is pending, so that the project is
  // no longer open when the failure is told.
  const staging = act(() => result.current.stage("living", "modern"));
  unmount();
  await staging;
  expect(openToasts.get().map(({ title }) => title)).toEqual(["Room Not Staged"]);
});

test("a render that the list of projects brings later shows in the open project", async () => {
  const project = await newProject();
  const { result } = renderHook(() => useStaging(project, true), { wrapper });
  // Called directly, past the hook, so the hook can learn of the render from the store alone.
  await stageRoom({ project_id: project.project_id, room_type: "living", style: "modern" });
  await act(() => store.dispatch(myProjectsAsyncThunk()));
  expect(result.current.selected).toBe(result.current.renders[0]);
  // With no renders at all, both sides of the check above would be undefined and match, so the
  // count is checked too.
  expect(result.current.renders).toHaveLength(1);
});

test("nobody stages another account's photo", async () => {
  const { project_id } = await newProject();
  // The second sign-in changes the account but not the project id, and the service answers as if
  // there were no such project.
  await signInAnew();
  await expect(stageRoom({ project_id, room_type: "living", style: "modern" })).rejects.toMatchObject({
    response: { status: 404 },
  });
});
