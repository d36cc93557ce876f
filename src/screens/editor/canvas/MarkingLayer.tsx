// The yellow brush that marks an area of the picture. Zooming in makes it finer.
import { PixelRatio } from "react-native";
import { DrawingSurface } from "@/components/marking/brush/DrawingSurface";
import type { Stroke } from "@/components/marking/brush/strokes";
import { useCanvas } from "./CanvasFrame";

/** In the screen's pixels. */
const BRUSH = { widest: 80, lessPerZoom: 13, finest: 12 };
const INK = "rgba(255, 255, 50, 0.6)";

function brushPixels(zoom: number) {
  "worklet";
  // Zoom 2 gives 80 - 26 = 54. Zoom 6 would give 2, so the floor of 12 holds there.
  return zoom <= 1 ? BRUSH.widest : Math.max(BRUSH.finest, BRUSH.widest - BRUSH.lessPerZoom * zoom);
}

type MarkingLayerProps = { strokes: Stroke[]; disabled?: boolean; onStroke: (stroke: Stroke) => void };

export function MarkingLayer(props: MarkingLayerProps) {
  const { box, zoom } = useCanvas();
  const longerSide = Math.max(box.width, box.height) * PixelRatio.get();
  // The pen's width is a share of the box's longer side, both counted in physical pixels: with a
  // side of 400 at pixel ratio 2, the unzoomed brush is 80 / 800 = 0.1. The directive lets it run
  // on the UI thread.
  const width = (scale: number) => {
    "worklet";
    return brushPixels(scale) / longerSide;
  };
  return (
    <DrawingSurface
      label="Marking area"
      box={box}
      zoom={zoom}
      ink={INK}
      pen={{ width, erases: false }}
      dropsDots
      {...props}
    />
  );
}
