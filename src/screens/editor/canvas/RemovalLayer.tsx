// Whatever a stroke covers is removed as soon as the finger lifts. The stroke pulses until the answer is there.
import { useState } from "react";
import { StyleSheet } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import type { Stroke } from "@/components/marking/brush/strokes";
import { runObjectRemoval } from "@/store/editor/removalThunk";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { paintThunk } from "@/store/workspace/paintThunk";
import { selectObjectRemovalLoading } from "@/store/workspace/panelSelectors";
import { useCanvas } from "./CanvasFrame";
import { MarkingLayer } from "./MarkingLayer";
import { maskPicture } from "./maskPicture";

/**
 * The time is for one pass, so a full swing down and back takes 1600 ms.
 */
const PULSE = { duration: 800, easing: Easing.sin };

/** `wipesPaint`: a stroke takes off the paint of the taps, and leaves the picture itself. */
export function RemovalLayer({ wipesPaint }: { wipesPaint?: boolean }) {
  const dispatch = useAppDispatch();
  const { box } = useCanvas();
  const isRemoving = useAppSelector(selectObjectRemovalLoading);
  // Holds the one stroke that is being sent, and is empty otherwise. While it holds one, the layer
  // is disabled, which also covers the time in which the mask is still being made.
  const [strokes, setStrokes] = useState<Stroke[]>([]);
  const opacity = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // The -1 repeats without end and `true` runs every second pass backwards, so the opacity swings
  // between 1 and 0.4 until something else is set.
  const startFadeAnim = () => opacity.set(withRepeat(withTiming(0.4, PULSE), -1, true));

  // The wipe awaits the finished mask before it dispatches, while the removal thunk is handed the
  // function itself.
  async function send(makeMask: () => Promise<string>) {
    if (wipesPaint) await dispatch(paintThunk({ eraseUri: await makeMask(), useLatestPoints: true }));
    else await dispatch(runObjectRemoval(makeMask));
  }

  async function onRelease(stroke: Stroke) {
    setStrokes([stroke]);
    startFadeAnim();
    // A failure is swallowed so that the two lines below run either way. Otherwise the stroke
    // would stay, and with it the lock on the layer.
    await send(() => maskPicture([stroke], box)).catch(() => undefined);
    // Setting a plain value ends the endless repeat.
    opacity.set(1);
    setStrokes([]);
  }

  return (
    <Animated.View style={[StyleSheet.absoluteFill, pulse]}>
      <MarkingLayer
        strokes={strokes}
        disabled={isRemoving || strokes.length > 0}
        onStroke={(stroke) => void onRelease(stroke)}
      />
    </Animated.View>
  );
}
