// The brush of the transform tool. Each stroke becomes a step that holds all strokes so far and their mask, so the layer
// only draws what the current step holds.
import { useRef, useState } from "react";
import type { Stroke } from "@/components/marking/brush/strokes";
import { logger } from "@/core/logger";
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks";
import type { RootState } from "@/store/rootState";
import { selectPanelTransformLoading, selectTransformStep } from "@/store/workspace/transformSelectors";
import { pushTransformDrawingHistory } from "@/store/workspace/workspaceActions";
import { useCanvas } from "../canvas/CanvasFrame";
import { MarkingLayer } from "../canvas/MarkingLayer";
import { maskPicture } from "../canvas/maskPicture";
import { useWhileShown } from "../useWhileShown";

const none: Stroke[] = [];
const selectStrokes = (state: RootState) => (selectTransformStep(state)?.drawingPoints ?? none) as Stroke[];

export function HighlightLayer() {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const { box } = useCanvas();
  const whileShown = useWhileShown();
  const kept = useAppSelector(selectStrokes);
  const isLoading = useAppSelector(selectPanelTransformLoading);
  // A mask takes a moment to make, and a quick hand has drawn again by then.
  const [waiting, setWaiting] = useState(none);
  const queue = useRef(Promise.resolve());

  async function keep(stroke: Stroke) {
    const drawingPoints = [...selectStrokes(getState()), stroke];
    const uri = await maskPicture(drawingPoints, box).catch((error: unknown) =>
      logger.error("Making the highlight's mask failed", error),
    );
    if (whileShown.aborted) return;
    if (uri) dispatch(pushTransformDrawingHistory({ type: "drawing", uri, drawingPoints }));
    setWaiting((strokes) => strokes.slice(1));
  }

  function onRelease(stroke: Stroke) {
    setWaiting((strokes) => [...strokes, stroke]);
    queue.current = queue.current.then(() => keep(stroke));
  }

  return (
    <MarkingLayer strokes={[...new Set([...kept, ...waiting])]} disabled={isLoading} onStroke={onRelease} />
  );
}
