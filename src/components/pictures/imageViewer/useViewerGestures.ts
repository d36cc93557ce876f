// The viewer's fingers. While a picture is not zoomed a sideways swipe turns the page and a swipe down closes; while it
// is, the same finger moves the picture.
import { useState } from "react";
import { Gesture } from "react-native-gesture-handler";
import { useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { clamp, type Size } from "@/core/utils/geometry";
import { zoomableRules } from "../zoom/Zoomable";
import { EPSILON, useZoomPan } from "../zoom/useZoomPan";

type ViewerGestures = {
  count: number;
  screen: Size;
  /** Of the shown picture, fitted into the screen. */
  sizeOf: (index: number) => Size;
  onClose: () => void;
  onLongPress: (index: number) => void;
};

/** Share of the screen after which a swipe counts, or points a second for a quick one. */
const FAR = 0.25;
const QUICK = 500;
/** How far the first and the last page follow a finger that finds no neighbour. */
const OVERSHOOT = 0.15;

export function useViewerGestures({ count, screen, sizeOf, onClose, onLongPress }: ViewerGestures) {
  const [turnedTo, setTurnedTo] = useState(0);
  const index = clamp(turnedTo, 0, Math.max(0, count - 1));
  const zoom = useZoomPan({ rules: zoomableRules, content: sizeOf(index) });
  const { scale } = zoom;
  /** Position of the strip in pages, and how far the finger has pulled it down. */
  const page = useSharedValue(0);
  const pulled = useSharedValue(0);
  const direction = useSharedValue<"aside" | "down" | null>(null);

  const slideTo = (next: number) => {
    "worklet";
    page.set(withTiming(next, { duration: 250 }));
  };
  const turned = (next: number) => {
    if (next !== index) zoom.reset(0);
    setTurnedTo(next);
  };
  const turn = (pages: 1 | -1) => {
    const next = clamp(index + pages, 0, count - 1);
    slideTo(next);
    turned(next);
  };

  const swipe = Gesture.Pan()
    .maxPointers(1)
    .onUpdate((event) => {
      if (!direction.get()) {
        const isMoved = event.translationX !== 0 || event.translationY !== 0;
        if (!isMoved || scale.get() > 1 + EPSILON) return;
        direction.set(Math.abs(event.translationX) > Math.abs(event.translationY) ? "aside" : "down");
      }
      if (direction.get() === "down") pulled.set(Math.max(0, event.translationY));
      if (direction.get() !== "aside") return;
      page.set(clamp(index - event.translationX / screen.width, -OVERSHOOT, count - 1 + OVERSHOOT));
    })
    .onFinalize((event) => {
      const went = direction.get();
      direction.set(null);
      if (went === "down") {
        const isFar = event.translationY > screen.height * FAR || event.velocityY > QUICK;
        if (isFar) scheduleOnRN(onClose);
        else pulled.set(withTiming(0));
      }
      if (went === "aside") {
        const isFar = Math.abs(event.translationX) > screen.width * FAR || Math.abs(event.velocityX) > QUICK;
        const next = clamp(index - (isFar ? Math.sign(event.translationX) : 0), 0, count - 1);
        slideTo(next);
        scheduleOnRN(turned, next);
      }
    });

  const hold = Gesture.LongPress()
    .minDuration(500)
    .onStart(() => scheduleOnRN(onLongPress, index));

  const gesture = Gesture.Simultaneous(zoom.gesture, swipe, hold);
  return { index, turn, gesture, frame: zoom.frame, zoomStyle: zoom.contentStyle, page, pulled };
}
