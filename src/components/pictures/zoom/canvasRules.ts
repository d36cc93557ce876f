import type { ZoomRules } from "./useZoomPan";

/** How the canvas zooms, and the full-screen view of a phone held sideways. */
export const canvasRules: ZoomRules = {
  min: 1,
  max: 4,
  doubleTap: 2.5,
  about: "centre",
  pan: "whenZoomed",
  give: 0,
  shrinks: false,
};
