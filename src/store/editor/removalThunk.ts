import { refusalBody } from "@/core/api/createClient";
import { removeObject } from "@/core/api/panelToolsApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { runHaptic } from "@/core/device/haptics";
import { logger } from "@/core/logger";
import { required } from "@/core/utils/required";
import { afterEarlierSteps, createPanelThunk } from "../workspace/createPanelThunk";
import { selectObjectRemovalLoading } from "../workspace/panelSelectors";
import { selectRequestPicture, trackToolUse } from "../workspace/toolRequests";
import { addActiveObjectRemovalList, setRemoveObjectsLoading } from "../workspace/workspaceActions";
import { pushUndoStack } from "./editorSlice";
import { showToolFailure } from "./toolAlerts";

/** Removes what the mask marks. The result is a step of the editor's history, or else joins the panel's list. */
export const runObjectRemoval = createPanelThunk(
  "runObjectRemoval",
  // The mask is made here, so that the wait and its abort cover the making too.
  async (makeMask: () => Promise<string>, { getState, dispatch, signal }) => {
    dispatch(setRemoveObjectsLoading(true));
    try {
      await afterEarlierSteps(signal);
      const picture = required(selectRequestPicture(getState(), "removal"));
      const mask = required(await makeMask(), "No URI provided for object removal");
      const removed = await removeObject(picture, mask, signal);
      trackToolUse(getState(), "removeObject");
      dispatch(
        getState().editor.initialImage
          ? pushUndoStack({ type: "removeObject", payload: { imageUri: removed.image } })
          : addActiveObjectRemovalList(removed),
      );
      runHaptic();
    } finally {
      // After an abort the flag is the next panel's.
      if (!signal.aborted) {
        animateNextLayout();
        dispatch(setRemoveObjectsLoading(false));
      }
    }
  },
  {
    condition: (_, state) => !selectObjectRemovalLoading(state),
    onFailure(error) {
      logger.error("Remove object error:", refusalBody(error) ?? (error as Error).message);
      showToolFailure();
    },
  },
);
