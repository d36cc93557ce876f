/*
 * Asks for the dominant colours of the current picture. A missing picture, a failed request and an
 * answer without colours all end in the same catch, which turns them into a rejection that carries
 * a message.
 */
import { type DominantColor, findDominantColors } from "@/core/api/panelToolsApi";
import { logger } from "@/core/logger";
import { required } from "@/core/utils/required";
import { createPanelThunk } from "../workspace/createPanelThunk";
import { selectRequestPicture, trackToolUse } from "../workspace/toolRequests";

/** Rejects with the failure's message as its value. */
export const findColorsThunk = createPanelThunk<{ dominantColors: DominantColor[] }>(
  "findColorsThunk",
  async (_, { getState, signal, rejectWithValue }) => {
    try {
      const picture = required(selectRequestPicture(getState()), "No image available for color analysis");
      trackToolUse(getState());
      const dominantColors = await findDominantColors(picture, signal);
      // An empty list has no first entry and so fails here.
      required(dominantColors[0], "No colors detected in image");
      return { dominantColors };
    } catch (error) {
      // An abort is not an error worth logging, but it still rejects.
      if (!signal.aborted) logger.error("findColorsThunk error:", error);
      return rejectWithValue((error instanceof Error && error.message) || "Failed to analyze colors");
    }
  },
);
