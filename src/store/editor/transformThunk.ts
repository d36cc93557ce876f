// Changes a highlighted area after an instruction, or blends a placed prop in.
import { type ExpoWebGLRenderingContext, GLView } from "expo-gl";
import { Platform } from "react-native";
import { transformPicture } from "@/core/api/panelToolsApi";
import { localFiles } from "@/core/device/files";
import { logger } from "@/core/logger";
import { pause } from "@/core/utils/pause";
import { required } from "@/core/utils/required";
import { createPanelThunk } from "../workspace/createPanelThunk";
import { selectPanelBeforeImageUrl } from "../workspace/panelSelectors";
import { trackToolUse } from "../workspace/toolRequests";
import { showToolFailure } from "./toolAlerts";

type TransformArgs = { input?: string; glContext?: ExpoWebGLRenderingContext };

/** Lets the scene draw its last change. */
const SCENE_WAIT_MS = 100;
/** In a browser the name goes straight to the canvas, which knows media types only. */
const JPEG = (Platform.OS === "web" ? "image/jpeg" : "jpeg") as "jpeg";

/** A local file, or nothing when the scene gives no picture. */
async function snapshotOf(glContext: ExpoWebGLRenderingContext) {
  await pause(SCENE_WAIT_MS);
  try {
    const { uri } = await GLView.takeSnapshotAsync(glContext, { format: JPEG });
    // A browser gives the content in place of an address.
    return uri instanceof Blob ? URL.createObjectURL(uri) : (uri ?? undefined);
  } catch (error) {
    logger.error("Taking a picture of the scene failed", error);
    return undefined;
  }
}

export const transformThunkWithCustomInput = createPanelThunk(
  "transformThunkWithCustomInput",
  async ({ input, glContext }: TransformArgs, { getState, signal }) => {
    const state = getState();
    const { drawingHistory, activeHistoryIndex, customInput, selectedPropsId } =
      state.workspace.panel.transform;
    const step = drawingHistory[activeHistoryIndex];
    const snapshot = glContext && (await snapshotOf(glContext));
    const request = {
      input: input || customInput || "",
      mask: step?.type === "drawing" ? step.uri : undefined,
      scene: snapshot ? { snapshot, propId: selectedPropsId } : undefined,
      picture: selectPanelBeforeImageUrl(state, true),
    };
    const results = await transformPicture(request, signal).finally(
      () => snapshot && localFiles.remove(snapshot),
    );
    trackToolUse(state);
    required(results[0]);
    return results;
  },
  {
    condition: (_, { workspace }) => !workspace.panel.transform.loading,
    onFailure(error) {
      logger.error("Transforming the picture failed", error);
      showToolFailure();
    },
  },
);
