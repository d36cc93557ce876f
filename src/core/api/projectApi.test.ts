/*
 * Creates projects while the service is asked to fail, and checks that `createProject` finds the
 * one whose answer was lost but passes the failure on when the request never arrived.
 */
import { askForFault, signInAnew } from "@test/account";
import { dot } from "@test/openNewProject";
import { createProject, getProjects } from "./projectApi";

function newProject() {
  const form = new FormData();
  form.append("renovationType", "renovate");
  form.append("drawnSketchBase64", dot);
  return form;
}

test("a new project whose answer was lost is found, and none is taken for one that never arrived", async () => {
  await signInAnew();
  await createProject(newProject());
  const known = await getProjects();
  const create = async (kind: "lost-answer" | "lost-connection") => {
    await askForFault({ path: "v2/collection", kind });
    return createProject(newProject(), known);
  };
  // The first project is new as well, but it is among the `known`, so nothing is found.
  await expect(create("lost-connection")).rejects.toMatchObject({ code: "ERR_NETWORK" });
  const { project, collection } = await create("lost-answer");
  expect(known.map(({ project_id }) => project_id)).not.toContain(project?.project_id);
  expect(collection?.id).toBe(project?.project_id);
});
