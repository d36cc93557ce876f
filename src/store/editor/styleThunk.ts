// Restyles the floor, the walls, the sky, the garden, the roof, the house's colour or the cabinets.
import { isPictureRefused, restylePicture } from "@/core/api/panelToolsApi";
import { logger } from "@/core/logger";
import { replace } from "@/core/navigation";
import { dispatch as dispatchToStore } from "@/core/storeAccessors";
import { imageUrl } from "@/core/utils/imageUrl";
import { required } from "@/core/utils/required";
import type { RootState } from "../rootState";
import { afterEarlierSteps, createPanelThunk } from "../workspace/createPanelThunk";
import { selectSelectedHouseColorTone } from "../workspace/paintSelectors";
import { selectPanelSelectedToolId } from "../workspace/panelSelectors";
import { runningPanelThunk } from "../workspace/panelState";
import { selectRequestPicture, trackToolUse } from "../workspace/toolRequests";
import { setPanelAfterImageId } from "../workspace/workspaceActions";
import { selectEditorActiveImage } from "./editorSelectors";
import { pushUndoStack } from "./editorSlice";
import { showToolAlert, showToolFailure } from "./toolAlerts";

type StyleArgs = {
  styleId?: string;
  customStyle?: string;
  aiGuidance?: string;
  /** The result stays off the editor's history. */
  avoidEditor?: boolean;
};

/** What an earlier request made of a style other than the selected one. */
function earlierResult({ styleId = "", customStyle }: StyleArgs, state: RootState) {
  const { selectedStyleId, generationsHistory } = state.workspace.panel;
  // A request is needed when no style is selected yet, when the style is described in words, when
  // the editor shows a picture or when the selected style is pressed again. Otherwise the history
  // decides: with oak selected and tile made earlier, a press on tile finds tile's picture, while
  // a style never made finds nothing and is requested.
  const isNew =
    !selectedStyleId || customStyle || selectEditorActiveImage(state) || styleId === selectedStyleId;
  return isNew ? undefined : generationsHistory[styleId]?.imageId;
}

export const onPanelStylePressThunk = createPanelThunk(
  "onPanelStylePressThunk",
  async ({ avoidEditor, ...choices }: StyleArgs, { getState, dispatch, signal, abort }) => {
    // Handed over before the first wait, so that closing the panel can abort the request while it
    // still waits its turn.
    runningPanelThunk.abort = abort;
    await afterEarlierSteps(signal);
    // Read only after the wait: a removal that was still running may have given the editor a new
    // picture, and the style has to start from that one.
    const state = getState();
    const toolId = selectPanelSelectedToolId(state);
    const { selectedSubOptionId: subOptionId, customMask } = state.workspace.panel;
    const picture = required(selectRequestPicture(state, "style"));
    const colorTone = selectSelectedHouseColorTone(state);
    const style = { ...choices, toolId, subOptionId, colorTone, customMask };
    const answer = await restylePicture(picture, style, signal);

    const imageUri = imageUrl(answer.newImageId, "public");
    // The request's choices are stored with the step, because its type alone does not tell which
    // tool made it; `selectEditorImageTool` reads the tool from them.
    if (!avoidEditor) dispatch(pushUndoStack({ type: "style_update", payload: { imageUri, style } }));
    trackToolUse(state, toolId);
    return answer;
  },
  {
    condition(choices, state) {
      if (state.workspace.panel.imageProcessing) return false;
      const imageId = earlierResult(choices, state);
      // An earlier result is shown straight away, and the condition then returns false so that no
      // request is sent for it.
      if (imageId) dispatchToStore(setPanelAfterImageId(imageId));
      return !imageId;
    },
    onFailure(error, { getState }) {
      // Only a refused picture gets a message of its own. Any other failure is logged and shown in
      // general words, as another picture would not help there.
      if (!isPictureRefused(error)) {
        logger.error("Restyling the picture failed", error);
        return showToolFailure();
      }
      const toolId = selectPanelSelectedToolId(getState());
      const message =
        toolId === "paintCabinets"
          ? "We could not detect Kitchen Cabinets in the image, Please try another image."
          : "We could not detect the areas to change in the image, Please try another image.";
      // The editor's picture cannot be exchanged, and leaving would cost its unsaved steps.
      const isInEditor = Boolean(getState().editor.initialImage);
      showToolAlert("Areas to Change Not Detected", message, () => {
        // Outside the editor, "OK" leads to the choice of another picture for the same tool.
        if (!isInEditor) replace("AssetsScreen", { toolId });
      });
    },
  },
);
