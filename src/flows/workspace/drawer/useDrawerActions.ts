/*
 * Gives the drawer its actions and decides which of them may interrupt a render. Going home,
 * creating a project and switching all pass through one check that closes the drawer before the
 * step is taken. Closing and asking for help skip it, since they leave the open project where it
 * is.
 */
import { LayoutAnimation } from "react-native";
import type { Project } from "@/core/api/projectTypes";
import { openTab } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { openLiveChat } from "@/core/services/support/openLiveChat";
import { useProjectFlow } from "@/flows/projectFlow/useProjectFlow";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { selectWorkspaceProjectCollectionId } from "@/store/workspace/projectSelectors";
import { setShowWorkspaceDrawer, setWorkspaceProject } from "@/store/workspace/workspaceActions";

export function useDrawerActions() {
  const dispatch = useAppDispatch();
  // State is read through `getState` when an action runs, so a drawer that has been open for a
  // while still sees the current render and project.
  const { getState } = useAppStore();
  const { onQuickActionPress } = useProjectFlow();

  const close = () => void dispatch(setShowWorkspaceDrawer(false));

  /** Closes the drawer and takes the step; while a render runs, only once the user agrees. */
  const checkIfLoadingAndShowAlert = (step: () => void) => {
    // Shared by the direct way and the dialog's "Leave" button, so both close the drawer and then
    // take the step.
    const leave = () => {
      close();
      step();
    };
    if (!selectWorkspaceOperationLoading(getState())) return leave();
    // "Stay" has no handler: the dialog goes and the drawer remains as it was. Since it is not
    // cancelable, one of the two buttons has to be chosen.
    showDialog({
      title: "Your Renovations Are Rolling!",
      message: "Do you still want to leave this project?",
      buttons: [
        { text: "Stay", style: "cancel" },
        { text: "Leave", style: "destructive", onPress: leave },
      ],
      cancelable: false,
    });
  };

  return {
    close,
    goHome: () => checkIfLoadingAndShowAlert(() => openTab("Home")),
    askForHelp: () => {
      trackEvent("workspace_drawer_help_click");
      openLiveChat();
    },
    createProject: () => {
      // Sent at the press, before the check, so it also counts users who then choose to stay.
      trackEvent("workspace_drawer_create_project");
      checkIfLoadingAndShowAlert(() => onQuickActionPress("renovate"));
    },
    switchTo: (project: Project) =>
      checkIfLoadingAndShowAlert(() => {
        // Pressing the project that is already open merely closes the drawer: no event is sent and
        // the project is not set again.
        if (project.project_id === selectWorkspaceProjectCollectionId(getState())) return;
        trackEvent("workspace_drawer_switch_project", { project_id: project.project_id });
        // Configures the next layout change, so it must come before the dispatch that causes it.
        LayoutAnimation.configureNext(LayoutAnimation.Presets.spring);
        dispatch(setWorkspaceProject(project));
      }),
  };
}
