/*
 * Checks the order and the limit of a project's renders, and that a project is closed to other
 * accounts. Each test signs in anew through `newProject`, so it starts with a project of its own.
 */
import { act, renderHook } from "@testing-library/react";
import { setJobSeconds, signInAnew } from "@test/account";
import { createVirtualStagingProject, stageRoom } from "@/core/api/virtualStagingApi";
import { openDialogs } from "@/core/overlays";
import "@/store/store";
import { useStaging } from "./useStaging";

async function newProject() {
  await signInAnew();
  await setJobSeconds(0);
  return createVirtualStagingProject({ assetId: "scene_living_room_original" });
}

test("renders show oldest first, and a project with twenty takes no more", async () => {
  // Age 0 is dated 30 January and age 19 is dated 11 January, so the list runs newest first and
  // the hook has to turn it round.
  const outputs = Array.from({ length: 20 }, (_, age) => ({
    output_id: `age ${age}`,
    created_at: new Date(Date.UTC(2026, 0, 30 - age)).toISOString(),
    asset: { asset_id: "picture" },
  }));
  const project = { ...(await newProject()), outputs };
  const { result } = renderHook(() => useStaging(project, true));
  expect(result.current.selected?.output_id).toBe("age 19");
  // The limit is checked before anything is sent, so the count below stays at twenty.
  await act(() => result.current.stage("living", "modern"));
  expect(openDialogs.get().at(-1)?.title).toBe("You can create a maximum of 20 renders per project");
  expect(result.current.renders).toHaveLength(20);
});

test("nobody stages another account's photo", async () => {
  const { project_id } = await newProject();
  await signInAnew();
  await expect(stageRoom({ project_id, room_type: "living", style: "modern" })).rejects.toMatchObject({
    response: { status: 404 },
  });
});
