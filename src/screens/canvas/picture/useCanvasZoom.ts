import { useEffect, useEffectEvent } from "react";
import { useZoomPan, type ZoomRules } from "@/components/zoom/useZoomPan";
import type { Size } from "@/components/zoom/zoomBounds";

export const canvasRules: ZoomRules = {
  min: 1,
  max: 4,
  doubleTap: 2.5,
  about: "fingers",
  pan: "whenZoomed",
  give: 0.2,
  shrinks: false,
};

/** Moves that nobody's fingers make. */
const SLOW_MS = 500;

type CanvasZoom = {
  /** The picture as it is fitted into the area. */
  fitted: Size;
  /** The scale at which it fills the area. */
  coverScale: number;
  /** An area is being drawn: the fingers are the selection's. */
  isSelecting: boolean;
  /** A drawn area lies over the picture. */
  hasSelection: boolean;
};

/** The picture rests filling the area, and lies whole and still under a selection. Nothing else moves it. */
export function useCanvasZoom({ fitted, coverScale, isSelecting, hasSelection }: CanvasZoom) {
  const zoom = useZoomPan({
    rules: canvasRules,
    content: fitted,
    restScale: coverScale,
    enabled: !isSelecting,
  });
  const isWhole = isSelecting || hasSelection;
  const rest = useEffectEvent(() => {
    if (isWhole) zoom.zoomTo(canvasRules.min, undefined, SLOW_MS);
    else zoom.reset(SLOW_MS);
  });
  useEffect(() => rest(), [isWhole, coverScale]);
  return zoom;
}
