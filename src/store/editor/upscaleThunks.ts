/*
 * Both operations send the panel's picture to a service and return its answer, and both pass it
 * through required first, so a missing picture ends the operation before a request. trackToolUse
 * runs only once an answer is there. The upscaling also waits for earlier steps and records its
 * result for undo.
 */
import { HttpError } from "@/core/api/createClient";
import { enhancePicture, upscaleCreatively } from "@/core/api/panelToolsApi";
import { showToast } from "@/core/overlays";
import { required } from "@/core/utils/required";
import { afterEarlierSteps, createPanelThunk } from "../workspace/createPanelThunk";
import { selectRequestPicture, trackToolUse } from "../workspace/toolRequests";
import { pushUndoStack } from "./editorSlice";
import { showToolAlert } from "./toolAlerts";

/**
 * Takes the texts now and returns the handler for later. The toast for ERR_BAD_ANSWER comes in
 * addition to the alert, not in its place.
 */
const alertOfFailure = (title: string, message: string) => (error: unknown) => {
  if (error instanceof HttpError && error.code === "ERR_BAD_ANSWER")
    showToast({ title: "Something went wrong", preset: "error" });
  showToolAlert(title, message);
};

export const panelHighResThunk = createPanelThunk(
  "panelHighResThunk",
  async (_: void, { getState, signal }) => {
    const result = await enhancePicture(required(selectRequestPicture(getState())), signal);
    trackToolUse(getState());
    return result;
  },
  {
    condition: (_, { workspace }) => !workspace.panel.highRes.loading,
    onFailure: alertOfFailure(
      "Unable to Enhance Image",
      "Please make sure your image is not already enhanced.",
    ),
  },
);

export const panelClarityUpscalerThunk = createPanelThunk(
  "panelClarityUpscalerThunk",
  async ({ creativity }: { creativity: number }, { getState, dispatch, signal }) => {
    // The state is read after this wait, so the picture is the one the earlier steps left behind.
    await afterEarlierSteps(signal);
    const result = await upscaleCreatively(required(selectRequestPicture(getState())), creativity, signal);
    trackToolUse(getState());
    // Reached only after success, so a failed upscaling adds no undo step.
    dispatch(pushUndoStack({ type: "clarity_upscale", payload: { imageUri: result.afterImage } }));
    return result;
  },
  {
    condition: (_, { workspace }) => !workspace.panel.imageProcessing,
    onFailure: alertOfFailure(
      "Unable to Upscale Image",
      "Please make sure your image is not already upscaled",
    ),
  },
);
