import { act, renderHook } from "@testing-library/react";
import { setJobSeconds, signInAnew, until } from "@test/account";
import { createVirtualStagingProject, stageRoom } from "@/core/api/virtualStagingApi";
import { openDialogs } from "@/core/overlays";
import { Provider } from "react-redux";
import type { ReactNode } from "react";
import { store } from "@/store/store";
import { useStaging } from "./useStaging";

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

async function newProject() {
  await signInAnew();
  await setJobSeconds(0);
  return createVirtualStagingProject({ assetId: "scene_living_room_original" });
}

test("renders show oldest first, and a project with twenty takes no more", async () => {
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

test("a render that was left shows when its project is opened again", async () => {
  const project = await newProject();
  const open = () => renderHook(() => useStaging(project, true), { wrapper });
  const left = open();
  let staging: Promise<void>;
  act(() => void (staging = left.result.current.stage("living", "modern")));
  left.unmount();
  const { result } = open();
  expect(result.current.selected).toBeUndefined();
  await act(async () => {
    await staging;
    await until(() => Boolean(store.getState().session.virtualStagingProjects[0]?.outputs.length));
  });
  expect(result.current.selected).toBe(result.current.renders[0]);
  expect(result.current.renders).toHaveLength(1);
});

test("nobody stages another account's photo", async () => {
  const { project_id } = await newProject();
  await signInAnew();
  await expect(stageRoom({ project_id, room_type: "living", style: "modern" })).rejects.toMatchObject({
    response: { status: 404 },
  });
});
