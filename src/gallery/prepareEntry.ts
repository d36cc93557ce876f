import { createClient } from "@/core/api/createClient";
import { identityHeaders } from "@/core/api/requestHeaders";
import { config } from "@/core/config";
import { closeScreens, navigate, navigationRef, openTab, resetTo } from "@/core/navigation";
import { hideAllToasts, hideDialog, openDialogs } from "@/core/overlays";
import { required } from "@/core/utils/required";
import { setBubbleProject, setHideBubbleView } from "@/store/bubble/bubbleActions";
import { myProjectsAsyncThunk } from "@/store/session/accountThunks";
import { selectMyProjects, selectUserId } from "@/store/session/sessionSelectors";
import { setWorkspaceProject } from "@/store/workspace/workspaceActions";
import type { Door, Entry } from "./door";

type App = Omit<Entry, "project">;
type Project = Entry["project"];

const control = createClient(`${config.localBackend}/control`, { headers: [identityHeaders] });

const nextFrame = () => new Promise(requestAnimationFrame);

/** Doors that share one `past` get it once, and with it the same project. */
let seeded: { past: Door["past"]; userId: string | undefined; project: Project | undefined } | undefined;

async function seed(past: Door["past"], { dispatch, getState }: App) {
  const userId = selectUserId(getState());
  if (!past || seeded?.past !== past || seeded.userId !== userId) {
    const known = new Set(selectMyProjects(getState()).map(({ project_id }) => project_id));
    await control.post("seed", { projects: 1, outputs: 2, ...past });
    await dispatch(myProjectsAsyncThunk()).unwrap();
    // A project that was worked on behind another door stands ahead of the new one.
    const projects = selectMyProjects(getState());
    seeded = {
      past,
      userId,
      project: projects.find(({ project_id }) => !known.has(project_id)) ?? projects[0],
    };
  }
  return seeded.project;
}

/** The home stays mounted where it is in the stack. A fresh device starts on the onboarding instead. */
export function returnHome() {
  openDialogs.get().forEach(({ id }) => hideDialog(id));
  hideAllToasts();
  const tabs = "BottomTabNavigator";
  const open = navigationRef.getRootState()?.routes.map(({ name }) => name) ?? [];
  if (!open.includes(tabs)) return resetTo({ name: tabs });
  // Without a question about what they hold.
  closeScreens(open.filter((name) => name !== tabs));
  openTab("Home");
}

/** Gives the account the past that a door asks for, and brings the app to where that door opens from. */
export async function prepareEntry({ past, from = "home" }: Door, app: App): Promise<Entry> {
  const project = await seed(past, app);
  const entry = {
    ...app,
    get project() {
      return required(project, "The account has no project");
    },
  };

  if (navigationRef.getCurrentRoute()?.name !== "Home") {
    returnHome();
    // A screen that closes clears its part of the store.
    await nextFrame();
  }
  if (from !== "home") {
    app.dispatch(setBubbleProject(entry.project));
    app.dispatch(setWorkspaceProject(entry.project));
    if (entry.project.outputs?.length) app.dispatch(setHideBubbleView(true));
  }
  // Screens that the change of project closes have gone by then.
  await nextFrame();
  if (from === "canvas") navigate("MobileWorkspaceScreen", { isReturning: true });
  return entry;
}
