// The layer that is drawn on. A stroke that a second finger breaks off is dropped.
import type { SharedValue } from "react-native-reanimated";
import type { Point, Size } from "@/core/utils/geometry";
import { FingerLayer } from "./FingerLayer";
import type { Stroke } from "./strokes";
import { StrokeSheet } from "./StrokeSheet";
import { useLiveStroke } from "./useLiveStroke";

/** The width is a share of the box's longer side, or a worklet that gives it for a zoom. */
type Pen = { width: number | ((zoom: number) => number); erases: boolean };

type DrawingSurfaceProps = {
  label: string;
  box: Size;
  ink: string;
  pen: Pen;
  strokes: Stroke[];
  /** A mask beneath the strokes, as a data URI. */
  beneath?: string;
  /** The scale of a zooming view around it. */
  zoom?: SharedValue<number>;
  disabled?: boolean;
  /** A touch that does not move leaves nothing. */
  dropsDots?: boolean;
  onStroke: (stroke: Stroke) => void;
};

export function DrawingSurface(props: DrawingSurfaceProps) {
  const { label, box, ink, pen, strokes, beneath, zoom, disabled, dropsDots, onStroke } = props;
  const { width, erases } = pen;
  const { live, begin, extend, finish, drop } = useLiveStroke({
    box,
    strokes,
    dropsDots,
    onStroke: (stroke) => onStroke({ ...stroke, erases }),
  });

  const onDrawStart = (point: Point) => {
    "worklet";
    const share = typeof width === "number" ? width : width(zoom?.get() ?? 1);
    begin(point, share * Math.max(box.width, box.height));
  };

  return (
    <FingerLayer
      {...{ label, zoom, disabled }}
      hint="Drag your finger to draw"
      onDown={onDrawStart}
      onMove={extend}
      onUp={finish}
      onBreak={drop}
    >
      <StrokeSheet {...{ box, ink, strokes, live, erases, beneath }} />
    </FingerLayer>
  );
}
