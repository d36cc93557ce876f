/*
 * Sends the marked area of the shown image, with its mask, prompt and a snapshot, to be rendered.
 * sendLassoEdit checks what is needed first, then send gathers the pictures and dispatches the
 * request. Prompt, material and project are taken from the state at the start of send, so later
 * typing does not alter a request under way.
 */
import type { RefObject } from "react";
import type { View } from "react-native";
import { captureView } from "@/core/device/captureView";
import { downloadImageAsBase64 } from "@/core/device/pictures";
import { logger } from "@/core/logger";
import { showToast } from "@/core/overlays";
import { useOneAtATime } from "@/core/useOneAtATime";
import { countMentions, writeMention } from "@/core/utils/mentions";
import { selectShownImageId } from "@/flows/workspace/renovation/renovationSelectors";
import { useAppDispatch, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { selectWorkspaceCollectionId } from "@/store/workspace/projectSelectors";
import { segmentationRenovateAsyncThunk } from "@/store/workspace/segmentationThunk";
import {
  selectHasImageStyle,
  selectPrompt,
  selectWorkspaceSelectedMaterials,
} from "@/store/workspace/workspaceOptionSelectors";
import { explainImageStyle } from "../footer/explainImageStyle";

/**
 * The snapshot is optional: a failed capture gives undefined, and the edit goes out without it.
 */
async function captureSelection(view: View | null) {
  try {
    return await captureView(view);
  } catch (error) {
    logger.warn("Failed to capture selection snapshot", error);
    return undefined;
  }
}

/** An area's request has no field for a material, so its words name the chosen one. */
function areaPrompt(state: RootState) {
  const prompt = selectPrompt(state);
  const [material] = selectWorkspaceSelectedMaterials(state) ?? [];
  // A prompt that already holds a mention is sent unchanged. Otherwise "warmer floor " loses its
  // trailing space and gets one space and the mention of the first selected material.
  if (!material || countMentions(prompt)) return prompt;
  return `${prompt.trimEnd()} ${writeMention({ id: material.material_id, name: material.material_name })}`;
}

/** Renders only the marked area. The view holds the picture with that area drawn on it. */
export function useLassoEdit(selectionView: RefObject<View | null>) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { isRunning: isSending, run } = useOneAtATime();

  const send = async (imageId: string, maskUri: string) => {
    const state = getState();
    const edit = {
      image_id: imageId,
      mask_base64: await downloadImageAsBase64(maskUri),
      prompt: areaPrompt(state),
      selection_mode: "lasso",
      selection_snapshot_base64: await captureSelection(selectionView.current),
    } as const;
    // The download and the capture take time. If another project was opened meanwhile, the edit is
    // dropped rather than sent from the wrong one.
    if (selectWorkspaceCollectionId(getState()) === selectWorkspaceCollectionId(state))
      await dispatch(segmentationRenovateAsyncThunk(edit));
  };

  const sendLassoEdit = async (maskUri: string) => {
    const state = getState();
    const imageId = selectShownImageId(state);
    if (!imageId) return;
    if (selectHasImageStyle(state)) return explainImageStyle();
    // A prompt of spaces alone counts as empty, and the user is told what is needed instead of a
    // request being sent.
    if (!selectPrompt(state).trim()) {
      showToast({
        id: "lasso-prompt",
        title: "Tell Olvo what to change",
        message: "Describe what you would like to see in the selected area.",
        preset: "info",
      });
      return;
    }
    // The catch sits inside the task, so a failed send is logged and the task still ends normally
    // for run.
    await run(() =>
      send(imageId, maskUri).catch((error) => logger.error("Segmentation renovation error:", error)),
    );
  };

  return { isSending, sendLassoEdit };
}
