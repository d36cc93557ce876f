// The way back from a project: it asks first while a render runs, and while the project belongs to no account.
import { useState } from "react";
import { logger } from "@/core/logger";
import { openTab } from "@/core/navigation";
import { confirmLeavingRender, offerSignUpBeforeLeaving } from "./leaveGuard";
import { useAppStore } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { selectWorkspaceOutputImagesGrouped } from "@/store/workspace/collectionSelectors";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";

/** `onRenderLeft` runs after the user has left in spite of a render. */
export function useWorkspaceBack(onRenderLeft?: () => void) {
  const store = useAppStore();
  const countGroups = () => selectWorkspaceOutputImagesGrouped(store.getState()).length;
  const [firstCount] = useState(countGroups);
  const params = () => ({ from: "Workspace", isRenovated: countGroups() > firstCount });

  function goBackToHomeFromWorkspace() {
    logger.log("Leaving the workspace", firstCount, countGroups());
    openTab("Projects", params());
  }

  function leaveRender() {
    goBackToHomeFromWorkspace();
    onRenderLeft?.();
  }

  return function backPressOnWorkspace() {
    if (selectWorkspaceOperationLoading(store.getState())) confirmLeavingRender(leaveRender);
    else if (selectIsLoggedIn(store.getState())) goBackToHomeFromWorkspace();
    else offerSignUpBeforeLeaving(goBackToHomeFromWorkspace, params);
  };
}
