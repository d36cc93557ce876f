// What happens after an action that concerns the bubble workspace: one entry for each.
import { createListenerMiddleware } from "@reduxjs/toolkit";
import { showSystemStatusAlert } from "@/core/appActions/showSystemStatusAlert";
import { config } from "@/core/config";
import { increaseRenovationCount, saveLastRenovationTime } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { requestUseNotificationPermission } from "@/core/services/push/pushPermission";
import { createSingleDialog } from "@/core/singleDialog";
import type { AppDispatch, RootState } from "../rootState";
import { getAppAssets } from "../session/appThunks";
import { selectSystemStatus } from "../session/sessionSelectors";
import { hourlyLimitAlert } from "../workspace/renovationFailure";
import { setWorkspaceProject } from "../workspace/workspaceActions";
import { addBubbleToWorkspace, copyWorkspaceProject, setBubbleProject } from "./bubbleActions";
import { levelBubble } from "./bubbleList";
import { renovationAsyncThunk } from "./bubbleRenovationThunk";
import { selectBubbles } from "./bubbleSelectors";
import { syncProjectAsyncThunk } from "./bubbleThunks";

export const bubbleMiddlewareListener = createListenerMiddleware({
  // Errors thrown by an effect, or a promise it returns that rejects, end up here and do not reach
  // whoever dispatched the action.
  onError: (error) => logger.error("A reaction of the bubble workspace failed", error),
});
export const startListeningBubbleState = bubbleMiddlewareListener.startListening.withTypes<
  RootState,
  AppDispatch
>();
const after = startListeningBubbleState;

// A project handed over directly may be an old listing of it.
after({
  actionCreator: setBubbleProject,
  effect: ({ payload }, { dispatch }) => {
    // Closing the project, with no payload, has nothing to reload. `copyWorkspaceProject` does not
    // match this entry, so following the workspace causes no further fetch.
    if (payload) void dispatch(syncProjectAsyncThunk());
  },
});

// The workspace's project is what screens show the outputs of, so this copy follows every change of it.
after({
  // Compares by reference and for any action, so it also sees changes made by operations. It
  // stands before the entry that adds the level, because copying another project resets the list
  // and would take a level bubble added earlier with it.
  predicate: (_, now, before) => now.workspace.project !== before.workspace.project,
  effect: (_, { dispatch, getState }) => {
    const { workspace, bubble } = getState();
    // Skips the copy when both slices already hold the same object.
    if (workspace.project !== bubble.project) dispatch(copyWorkspaceProject(workspace.project));
  },
});

after({
  actionCreator: setWorkspaceProject,
  effect: (_, { dispatch, getState }) => {
    // The type is checked because comparing content would not do: a level changed to `spot` no
    // longer equals `Spectrum`, and a second level bubble would be added. The new bubble's index 0
    // is replaced by the lowest free tag, such as 1 beside the placeholder.
    const hasLevel = selectBubbles(getState()).some((bubble) => bubble.bubbleType === "renovation_level");
    if (!hasLevel) dispatch(addBubbleToWorkspace(levelBubble("Spectrum", "medium")));
  },
});

after({
  actionCreator: renovationAsyncThunk.fulfilled,
  effect: async ({ payload, meta }) => {
    // Only an `async` run of a project with upscaling enabled is additional and left out of the
    // count. Its time is saved like that of other runs.
    const isAdditional = payload.enableUpscaledRenovation && meta.arg?.async;
    if (!isAdditional) await increaseRenovationCount();
    await saveLastRenovationTime();
  },
});

/**
 * Created once, outside the effect, so that successive failures share it.
 */
const failureDialog = createSingleDialog();

after({
  actionCreator: renovationAsyncThunk.rejected,
  effect: ({ error }, { dispatch, getState }) => {
    const message = error.message ?? "";
    // The render thunk throws this word itself before sending anything. A failure without a
    // message becomes empty text and reaches the general dialog.
    if (message.includes("degraded")) {
      return showSystemStatusAlert(selectSystemStatus(getState()), () => void dispatch(getAppAssets()));
    }
    // Looks for the digits in the message, not at a status field. Returning here, as above, also
    // keeps these two cases out of the `error_operation` event.
    if (message.includes("401")) return failureDialog.show(hourlyLimitAlert);
    trackEvent("error_operation");
    failureDialog.show({
      cancelable: false,
      title: `Something went wrong, please try again later! if the problem persists please contact us at ${config.supportEmail}`,
      buttons: [
        { text: "Get Notified for Updates", onPress: () => void requestUseNotificationPermission(true) },
      ],
    });
  },
});
