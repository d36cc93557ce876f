import type { RenovateResult } from "@/core/api/renovationTypes";
import { isInStack, navigationRef, returnTo } from "@/core/navigation";
import { newUUID } from "@/core/utils/newUUID";
import type { AppDispatch, RootState } from "../rootState";
import { offerProject } from "./openUploadedProject";

/**
 * A render of the live camera brings back whoever left for the tabs. Any other screen may hold unsaved work, which the way
 * back from the camera would close: there a toast tells of it.
 */
export function showLiveResult(
  { project, chipImageId }: RenovateResult,
  api: { dispatch: AppDispatch; getState: () => RootState },
) {
  if (!navigationRef.isReady()) return;
  const isInCamera = navigationRef.getCurrentRoute()?.name === "VizoLiveScreen";
  if (isInCamera || navigationRef.getRootState()?.routes.length === 1)
    returnTo("VizoLiveScreen", { assetId: chipImageId, key: newUUID() });
  // A canvas or a camera further down shows it by itself.
  else if (!isInStack("MobileWorkspaceScreen") && !isInStack("VizoLiveScreen")) offerProject(project, api);
}
