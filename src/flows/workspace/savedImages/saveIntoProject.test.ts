/*
 * Checks against the real store that the delayed opening of the saved images is dropped once the
 * enlarged picture has been closed.
 */
import { signInAnew } from "@test/account";
import { dot, openNewProject } from "@test/openNewProject";
import { pause } from "@/core/utils/pause";
import { store } from "@/store/store";
import { setWorkspaceSavedImageId } from "@/store/workspace/workspaceActions";
import { SHOW_SAVED_IMAGES_DELAY } from "@/theme/constants";
import { saveIntoProject } from "./saveIntoProject";

test("the saved images stay shut for who has closed a tool's picture", async () => {
  await signInAnew();
  await openNewProject();
  expect(await store.dispatch(saveIntoProject(dot, "tools"))).toBe(true);
  store.dispatch(setWorkspaceSavedImageId(undefined));
  // The extra 100 milliseconds let the timer fire first; an earlier check would pass without
  // proving anything.
  await pause(SHOW_SAVED_IMAGES_DELAY + 100);
  expect(store.getState().workspace.showSavedImages).toBe(false);
});
