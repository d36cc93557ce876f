/*
 * Brings the account and the app into the state that a door expects, then hands back the entry its
 * opener works with. The order matters: the seed is posted, the projects are loaded from it, the
 * navigation is reset, the project is placed in the store, and the canvas opens last. The first
 * project in the store serves as the entry's project, and `dispatch` and `getState` are passed on
 * so that openers act on the same store.
 */
import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import { navigate, navigationRef, resetTo } from "@/core/navigation";
import { required } from "@/core/utils/required";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { setBubbleProject, setHideBubbleView } from "@/store/bubble/bubbleActions";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { selectMyProjects } from "@/store/session/sessionSelectors";
import { setWorkspaceProject } from "@/store/workspace/workspaceActions";
import type { Door, Entry } from "./door";

const control = createClient(`${config.localBackend}/control`, { headers: [identityHeaders] });

/**
 * `requestAnimationFrame` receives the promise's `resolve` as its callback, so the promise settles
 * at the next frame.
 */
const nextFrame = () => new Promise(requestAnimationFrame);

/** Gives the account the past that a door asks for, and brings the app to where that door opens from. */
export function usePrepareEntry() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { onQuickActionPress } = useProjectFlow();

  return async ({ past, from = "home" }: Door): Promise<Entry> => {
    // The door's past is spread last and wins over the defaults: `{ outputs: 0 }` gives one
    // project without outputs, and a missing past leaves one project with two.
    await control.post("seed", { projects: 1, outputs: 2, ...past });
    // Must follow the seed, or the store would hold the projects from before it.
    await dispatch(myProjectsAsyncThunk()).unwrap();
    const entry = withProject(selectMyProjects(getState())[0], {
      dispatch,
      getState,
      startTool: (toolId) => onQuickActionPress(toolId, "navigate", true),
    });

    // A fresh device starts on the onboarding.
    if (navigationRef.getCurrentRoute()?.name !== "Home") resetTo({ name: "BottomTabNavigator" });
    if (from !== "home") {
      dispatch(setBubbleProject(entry.project));
      dispatch(setWorkspaceProject(entry.project));
      // A project without outputs leaves this setting as it was.
      if (entry.project.outputs?.length) dispatch(setHideBubbleView(true));
    }
    // Screens that the change of project closes have gone by then.
    await nextFrame();
    if (from === "canvas") navigate("MobileWorkspaceScreen", { isReturning: true });
    return entry;
  };
}

const withProject = (project: Entry["project"] | undefined, rest: Omit<Entry, "project">): Entry => ({
  ...rest,
  // A getter, so a missing project matters only when it is read. An opener that takes just
  // `dispatch` and `getState` works on an account without projects; copying the entry with a
  // spread would read it at once.
  get project() {
    return required(project, "The account has no project");
  },
});
