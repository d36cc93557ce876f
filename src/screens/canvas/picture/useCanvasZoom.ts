import { useEffect, useEffectEvent } from "react";
import { canvasRules } from "@/components/pictures/zoom/canvasRules";
import { useZoomPan } from "@/components/pictures/zoom/useZoomPan";
import type { Size } from "@/core/utils/geometry";

/** Moves that nobody's fingers make. */
const SLOW_MS = 500;

type CanvasZoom = {
  /** What the picture is fitted into, and what is zoomed and moved. */
  box: Size;
  /** The scale at which the picture fills the area. */
  coverScale: number;
  /** An area is being drawn: the fingers are the selection's. */
  isSelecting: boolean;
  /** A drawn area lies over the picture. */
  hasSelection: boolean;
};

/** The picture rests filling the area, and lies whole and still under a selection. Nothing else moves it. */
export function useCanvasZoom({ box, coverScale, isSelecting, hasSelection }: CanvasZoom) {
  const zoom = useZoomPan({
    rules: canvasRules,
    content: box,
    restScale: coverScale,
    enabled: !isSelecting,
  });
  const rest = useEffectEvent(() => {
    if (isSelecting || hasSelection) zoom.zoomTo(canvasRules.min, undefined, SLOW_MS);
    else zoom.zoomTo(coverScale, { x: zoom.x.get(), y: zoom.y.get() }, SLOW_MS);
  });
  useEffect(() => rest(), [isSelecting, hasSelection, coverScale]);
  return zoom;
}
