import { openTab } from "@/core/navigation";
import { confirmLeavingRender, offerSignUpBeforeLeaving } from "@/flows/workspace/leaveGuard";
import { useAppStore } from "@/store/hooks";
import { selectIsLoggedIn } from "@/store/session/sessionSelectors";
import { selectWorkspaceOperationLoading } from "@/store/workspace/progressSelectors";
import { resetWorkspaceOperation } from "@/store/workspace/workspaceActions";

const params = () => ({ from: "Workspace" });
const goBackToHome = () => openTab("Projects", params());

/** The way back to the projects: it asks first while a render runs, and while the project belongs to no account. */
export function useWorkspaceNavigation() {
  const { dispatch, getState } = useAppStore();

  const abandonRenders = () => {
    goBackToHome();
    dispatch(resetWorkspaceOperation());
  };
  const onBackPress = () => {
    if (selectWorkspaceOperationLoading(getState())) confirmLeavingRender(abandonRenders);
    else if (selectIsLoggedIn(getState())) goBackToHome();
    else offerSignUpBeforeLeaving(goBackToHome, params);
  };

  return { onBackPress, goBackToHome };
}
