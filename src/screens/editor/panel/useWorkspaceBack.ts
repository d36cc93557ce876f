// The way back from a project: it asks first while a render runs, and while the project belongs to no account.
import { useState } from "react";
import { logger } from "@/core/logger";
import { navigate, openTab } from "@/core/navigation";
import { showDialog } from "@/core/overlays";
import { useAppStore } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { selectWorkspaceOutputImagesGrouped } from "@/store/workspace/collectionSelectors";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";

export function useWorkspaceBack() {
  const store = useAppStore();
  // Reads the store at the moment of the call, so a press counts the groups of that moment and not
  // those of the last render.
  const countGroups = () => selectWorkspaceOutputImagesGrouped(store.getState()).length;
  // useState runs countGroups once, on the first render, and keeps that number as the baseline for
  // the whole visit.
  const [firstCount] = useState(countGroups);
  // Opened with 2 groups and left with 3, isRenovated is true; left with 2, it is false.
  const params = () => ({ from: "Workspace", isRenovated: countGroups() > firstCount });

  function goBackToHomeFromWorkspace() {
    logger.log("Leaving the workspace", firstCount, countGroups());
    openTab("Projects", params());
  }

  return function backPressOnWorkspace() {
    const leave = { style: "destructive", onPress: goBackToHomeFromWorkspace } as const;
    // The running render is asked about first, so a user without an account sees that question and
    // not the one about signing up.
    if (selectWorkspaceOperationLoading(store.getState())) {
      showDialog({
        title: "Renovation in progress",
        message: "Are you sure you want to go back?",
        buttons: [
          { text: "Ok", ...leave },
          { text: "Cancel", style: "cancel" },
        ],
      });
    } else if (selectIsLoggedIn(store.getState())) {
      goBackToHomeFromWorkspace();
    } else {
      // Only "Discard" leaves for the projects; "Sign up" hands the same params to the login
      // screen.
      showDialog({
        title: "Sign up to save your project now!",
        message: "You can save your project and come back to it later anytime.",
        buttons: [
          { text: "Discard", ...leave },
          { text: "Sign up", onPress: () => navigate("MobileLoginScreen", params()) },
        ],
      });
    }
  };
}
