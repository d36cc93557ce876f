// Finds the walls of a room and paints them. Each request paints all painted walls anew on the unpainted picture.
import { detectWalls, paintWalls, restylePicture } from "@/core/api/panelToolsApi";
import { animateNextLayout } from "@/core/device/animateNextLayout";
import { logger } from "@/core/logger";
import { imageUrl } from "@/core/utils/imageUrl";
import { required } from "@/core/utils/required";
import type { RootState } from "../rootState";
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

/**
 * The picture to paint on. Paint that was there before the floor is in the floor's picture: to take it off, the floor is
 * laid again, on the bare walls. What else was changed since then would be lost, and keeps the paint.
 */
async function pictureUnderPaint(state: RootState, bared: number | undefined, signal: AbortSignal) {
  const picture = required(selectRequestPicture(state, "walls"));
  const steps = state.editor.stack.undo;
  const since = steps.slice(steps.findIndex(({ type }) => type === "paintInterior"));
  const place = since.findLastIndex(({ type }) => type === "style_update");
  const { imageUri, style } = since[place]?.payload ?? {};
  const paint = since.slice(0, Math.max(place, 0)).findLast(({ type }) => type === "paintInterior");
  const isUnderFloor = paint?.payload.indexesToPaint?.some(({ index }) => index === bared);
  const isOnlyThese = since.every(({ type }) => type === "paintInterior" || type === "style_update");
  const bare = since[0]?.payload.unpainted;
  if (!isUnderFloor || !isOnlyThese || !bare || !style || picture.reference !== imageUri) return picture;
  const { newImageId } = await restylePicture({ reference: bare }, style, signal);
  return { reference: imageUrl(newImageId, "public") };
}

export const paintWallsThunk = createPanelThunk(
  "paintWallsThunk",
  async ({ paintIndex }: { paintIndex: number }, { getState, signal }) => {
    const [red, green, blue] = required(selectPanelSelectedPaintColor(getState())).rgb;
    await afterEarlierSteps(signal);
    const state = getState();
    const rgbColor = [blue, green, red];
    const painted = selectWallPaintHistory(state).at(-1)?.indexes ?? [];
    const indexesToPaint = afterTap(painted, paintIndex, rgbColor);
    const paint_indexes = indexesToPaint.map(({ index }) => index);
    const colors = indexesToPaint.map(({ color }) => color);

    trackToolUse(state);
    logger.log("paintWallsThunk", paint_indexes, colors);
    const bared = indexesToPaint.length < painted.length ? paintIndex : undefined;
    const picture = await pictureUnderPaint(state, bared, signal);
    const answer = await paintWalls(picture, { rgbColor, paint_indexes, colors }, signal);
    animateNextLayout();
    return { ...answer, indexesToPaint, unpainted: picture.reference };
  },
  {
    condition: (_, state) => !selectWallPaintLoading(state),
    onFailure(error) {
      logger.error("Painting the walls failed", error);
      showToolFailure();
    },
  },
);
