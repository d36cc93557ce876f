/*
 * Sends one instruction as a render of the open project, tracks how it went and shows a toast when
 * it fails. The caller gets a boolean, while the picture itself travels through the store.
 */
import { showToast } from "@/core/overlays";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { newUUID } from "@/core/utils/newUUID";
import { closeLeftProject, keepProjectOpen } from "@/flows/workspace/liveRenders";
import type { AppDispatch, RootState } from "@/store/rootState";
import {
  selectWorkspaceProjectCollectionId,
  selectWorkspaceRedoStack,
} from "@/store/workspace/projectSelectors";
import { renovateAsyncThunk } from "@/store/workspace/renovateThunk";
import { setWorkspaceSavedImageId } from "@/store/workspace/workspaceActions";

export type InstructionKind = "voice" | "text";

/** Renders the version on show anew, also for a user who leaves meanwhile. True when the service did. */
export const renderLive =
  (instruction: string, kind: InstructionKind) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    // Read before the wait, because another project may be open by the time the render is done.
    const projectId = selectWorkspaceProjectCollectionId(getState());
    const startedAt = Date.now();
    trackEvent("vizo_live_generation_requested", { generation_type: kind, prompt_text: instruction });
    const render = renovateAsyncThunk({
      overrideDescription: instruction,
      overrideRenovationGroupId: newUUID(),
      vizo_live_source: true,
    });
    // A dispatched async thunk resolves to its final action even when it fails, so failure is
    // found by matching the action and not by catching an error.
    const outcome = await keepProjectOpen(projectId, dispatch(render));
    // Comes before the check so that it happens after a failure as well.
    dispatch(closeLeftProject(projectId));

    if (!renovateAsyncThunk.fulfilled.match(outcome)) {
      trackEvent("vizo_live_generation_failed", {
        error_message: "Generation failed from thunk.",
        prompt_text: instruction,
      });
      showToast({ title: "Generation failed. Please try again.", preset: "error", placement: "top" });
      return false;
    }

    trackEvent("vizo_live_generation_succeeded", { generation_time_ms: Date.now() - startedAt });
    const { chipImageId } = outcome.payload;
    // Keeps the picture of one project out of another opened meanwhile. The result is still true
    // then, since the render itself succeeded.
    const isStillOpen = selectWorkspaceProjectCollectionId(getState()) === projectId;
    // A poll may have brought the picture first, and the user may have stepped back over it since.
    if (chipImageId && isStillOpen && !selectWorkspaceRedoStack(getState()).includes(chipImageId))
      dispatch(setWorkspaceSavedImageId(chipImageId));
    return true;
  };
