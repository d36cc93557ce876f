// A render of the live camera brings the user back when it is done, so its project stays open until then, even when
// every screen of it has been left.
import { navigationRef } from "@/core/navigation";
import type { AppDispatch, RootState } from "@/store/rootState";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { setWorkspaceProject } from "@/store/workspace/workspaceActions";

const awaitedProjects: (string | undefined)[] = [];

export const isLiveRenderDue = (state: RootState) =>
  awaitedProjects.includes(selectWorkspaceProjectCollectionId(state));

export async function keepProjectOpen<Outcome>(projectId: string | undefined, render: Promise<Outcome>) {
  awaitedProjects.push(projectId);
  try {
    return await render;
  } finally {
    awaitedProjects.splice(awaitedProjects.indexOf(projectId), 1);
  }
}

const projectScreens = ["MobileWorkspaceScreen", "VizoLiveScreen"];

/** Does what the canvas does on leaving, for a project that outlived its canvas. */
export const closeLeftProject =
  (projectId: string | undefined) => (dispatch: AppDispatch, getState: () => RootState) => {
    if (!navigationRef.isReady() || selectWorkspaceProjectCollectionId(getState()) !== projectId) return;
    const screens = [...(navigationRef.getRootState()?.routes ?? []), navigationRef.getCurrentRoute()];
    const isShown = screens.some((route) => route && projectScreens.includes(route.name));
    if (!isShown && !isLiveRenderDue(getState())) dispatch(setWorkspaceProject(undefined));
  };
