// Finds the walls of a room and paints them. Each request paints all painted walls anew on the unpainted picture.
import { detectWalls, paintWalls } from "@/core/api/panelToolsApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";
import { required } from "@/core/utils/required";
import { afterEarlierSteps, createPanelThunk } from "../workspace/createPanelThunk";
import {
  selectPanelSelectedPaintColor,
  selectWallPaintHistory,
  selectWallPaintLoading,
} from "../workspace/paintSelectors";
import type { PaintedWall } from "../workspace/panelState";
import { selectRequestPicture, trackToolUse } from "../workspace/toolRequests";
import { showToolFailure } from "./toolAlerts";

export const detectWallsThunk = createPanelThunk(
  "detectWallsThunk",
  async (_: void, { getState, signal }) => {
    const picture = required(selectRequestPicture(getState(), "walls"));
    logger.log("detectWallsThunk");
    return detectWalls(picture, signal);
  },
);

/** A painted wall loses its paint and a bare one gets the colour; -1 gives it to all painted walls. */
function afterTap(painted: PaintedWall[], index: number, color: number[]): PaintedWall[] {
  if (index === -1) return painted.map((wall) => ({ ...wall, color }));
  const others = painted.filter((wall) => wall.index !== index);
  return others.length < painted.length ? others : [...painted, { index, color }];
}

export const paintWallsThunk = createPanelThunk(
  "paintWallsThunk",
  async ({ paintIndex }: { paintIndex: number }, { getState, signal }) => {
    const [red, green, blue] = required(selectPanelSelectedPaintColor(getState())).rgb;
    await afterEarlierSteps(signal);
    const state = getState();
    const rgbColor = [blue, green, red];
    const picture = required(selectRequestPicture(state, "walls"));
    const indexesToPaint = afterTap(
      selectWallPaintHistory(state).at(-1)?.indexes ?? [],
      paintIndex,
      rgbColor,
    );
    const paint_indexes = indexesToPaint.map(({ index }) => index);
    const colors = indexesToPaint.map(({ color }) => color);

    trackToolUse(state);
    logger.log("paintWallsThunk", paint_indexes, colors);
    const answer = await paintWalls(picture, { rgbColor, paint_indexes, colors }, signal);
    animateNextLayout();
    return { ...answer, indexesToPaint };
  },
  {
    condition: (_, state) => !selectWallPaintLoading(state),
    onFailure(error) {
      logger.error("Painting the walls failed", error);
      showToolFailure();
    },
  },
);
