// A tap paints the area under the finger. A drop of paint marks the place until the answer is there.
import { useState } from "react";
import { useSharedValue } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { FingerLayer } from "@/components/marking/brush/FingerLayer";
import { runHaptic } from "@/core/device/haptics";
import { showDialog } from "@/core/overlays";
import { clamp, type Point } from "@/core/utils/geometry";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectPaintLoading, selectPanelSelectedPaintColor } from "@/store/workspace/paintSelectors";
import { paintThunk } from "@/store/workspace/paintThunk";
import { useCanvas } from "../canvas/CanvasFrame";
import { panelPictureWidth } from "../panel/panelPictureWidth";

/** A finger that goes further than this, in points of the screen, did not mean to tap. */
const TAP_REACH = 24;
const MARKER = { size: 70, lessPerZoom: 8 };

export function PaintTapLayer() {
  const dispatch = useAppDispatch();
  const { box, ratio, zoom } = useCanvas();
  const color = useAppSelector(selectPanelSelectedPaintColor);
  const isPainting = useAppSelector(selectPaintLoading);
  const [marker, setMarker] = useState<Point & { size: number }>();
  const start = useSharedValue<Point>({ x: 0, y: 0 });

  function onPaintTouch(touch: Point, scale: number) {
    if (!color)
      return void showDialog({
        title: "Select a color first",
        message: "Please select a color before painting",
      });
    if (isPainting) return;
    const [x, y] = [Math.round(touch.x), Math.round(touch.y)];
    const size = MARKER.size - (scale > 1 ? MARKER.lessPerZoom * scale : 0);
    setMarker({ x: clamp(x, -1, box.width), y: clamp(y, -1, box.height), size });
    runHaptic();
    // The service measures a tap on the picture as wide as it would be without a limit to its height.
    const factor = panelPictureWidth(ratio) / box.width;
    void dispatch(paintThunk({ x: Math.round(x * factor), y: Math.round(y * factor) }));
  }

  const onDown = (point: Point) => {
    "worklet";
    start.set(point);
  };
  const onUp = (point: Point) => {
    "worklet";
    const way = Math.hypot(point.x - start.get().x, point.y - start.get().y) * zoom.get();
    if (way < TAP_REACH) scheduleOnRN(onPaintTouch, point, zoom.get());
  };

  return (
    <FingerLayer label="Painting area" hint="Tap an area to paint it" zoom={zoom} onDown={onDown} onUp={onUp}>
      {isPainting && marker && <PaintMarker {...marker} />}
    </FingerLayer>
  );
}

const PaintMarker = ({ x, y, size }: Point & { size: number }) => (
  <AnimationView
    source={Animations.PaintLoading}
    style={{
      position: "absolute",
      left: x - size / 2,
      top: y - size / 2,
      width: size,
      height: size,
      opacity: 0.6,
    }}
  />
);
