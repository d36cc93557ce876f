// The stroke under the finger. It lives on the animation thread; React hears of it when it is finished.
import { useEffect } from "react";
import { useSharedValue } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import type { Point, Size } from "@/core/utils/geometry";
import { liftStroke, type Stroke } from "./strokes";

/** In the points of the box. */
export type LiveStroke = { points: Point[]; width: number };

/** Less movement than this adds no point, unless the line is so fine that it would show corners. */
const SMALLEST_STEP = 1.5;
const noStroke: LiveStroke = { points: [], width: 0 };

type Options = {
  box: Size;
  /** The finished ones: the live stroke stays until this list changes, so that it never blinks. */
  strokes: Stroke[];
  onStroke: (stroke: Omit<Stroke, "erases">) => void;
  /** A touch that does not move leaves nothing. */
  dropsDots?: boolean;
};

/** Its functions are worklets. */
export function useLiveStroke({ box, strokes, onStroke, dropsDots }: Options) {
  const live = useSharedValue(noStroke);
  const isDrawing = useSharedValue(false);

  useEffect(() => {
    if (!isDrawing.get()) live.set(noStroke);
  }, [strokes, isDrawing, live]);

  const report = (drawn: LiveStroke) => onStroke(liftStroke(drawn, box));

  const begin = (point: Point, width: number) => {
    "worklet";
    isDrawing.set(true);
    live.set({ points: [point], width });
  };
  const extend = (point: Point) => {
    "worklet";
    const { points, width } = live.get();
    const last = points[points.length - 1];
    if (!isDrawing.get() || !last) return;
    if (Math.hypot(point.x - last.x, point.y - last.y) >= Math.min(SMALLEST_STEP, width / 8))
      live.set({ points: [...points, point], width });
  };
  const drop = () => {
    "worklet";
    if (isDrawing.get()) live.set(noStroke);
    isDrawing.set(false);
  };
  const finish = () => {
    "worklet";
    if (dropsDots && live.get().points.length < 2) return drop();
    if (isDrawing.get()) scheduleOnRN(report, live.get());
    isDrawing.set(false);
  };

  return { live, begin, extend, finish, drop };
}
