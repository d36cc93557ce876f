/*
 * Deletes the open project straight through the service, so the app still holds it, and then polls
 * for its jobs. With another screen over the canvas the poll must fail silently; on the canvas it
 * must raise one dialog, whose button closes the canvas.
 */
import { signInAnew } from "@test/account";
import { openNewProject } from "@test/openNewProject";
import { renderStack, stack } from "@test/renderStack";
import { act } from "@testing-library/react";
import { service } from "@/core/api/clients";
import { navigate } from "@/core/navigation";
import { openDialogs } from "@/core/overlays";
import { store } from "../store";
import { pollProjectJobs } from "./projectThunks";
import { setWorkspaceProject } from "./workspaceActions";

test("the canvas of a project that was deleted elsewhere says so once, and leads back", async () => {
  await signInAnew();
  const project = await openNewProject();
  await service.post("project/delete", { project_id: project.project_id });
  renderStack(["BottomTabNavigator", "MobileWorkspaceScreen", "FloorPlanScreen"]);
  const ask = () => act(() => store.dispatch(pollProjectJobs()));

  act(() => navigate("MobileWorkspaceScreen", {}));
  act(() => navigate("FloorPlanScreen"));
  await ask();
  // The canvas is in the stack but not the current route.
  expect(openDialogs.get()).toEqual([]);

  act(() => navigate("MobileWorkspaceScreen", {}));
  store.dispatch(setWorkspaceProject(project));
  await ask();
  // A second failing poll must not add another dialog.
  await ask();
  expect(openDialogs.get().map(({ title }) => title)).toEqual(["Project Not Found"]);
  act(() => openDialogs.get()[0]!.buttons[0]!.onPress?.());
  expect(stack().map(({ name }) => name)).toEqual(["BottomTabNavigator", "FloorPlanScreen"]);
});
