// The frame over the picture: drag it to move it, a corner to reshape it, two fingers to zoom.
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import type { Size } from "@/core/utils/geometry";
import { createStyles, view } from "@/theme/createStyles";
import { type Corner, type Frame, moveFrame, resizeFrame, scaleFrame } from "./frameGeometry";

/**
 * `frame` belongs to the caller; the gestures here write it and the animated styles read it.
 * `picture` is the size as drawn on the screen, not in the photo's pixels, so both share one
 * scale.
 */
type CropFrameProps = { frame: SharedValue<Frame>; picture: Size; isSquare: boolean };

/**
 * Each is a share of the frame's width and height: 0 is left or top, 1 is right or bottom.
 */
const corners: Corner[] = [
  { x: 0, y: 0 },
  { x: 1, y: 0 },
  { x: 0, y: 1 },
  { x: 1, y: 1 },
];
/**
 * The touch area, much larger than the visible knob of 18.
 */
const handleSize = 44;

export function CropFrame({ frame, picture, isSquare }: CropFrameProps) {
  // The frame as it was when the gesture began. Translation and scale count from that moment, so
  // applying them to the live frame would add them up: updates of 10 and then 20 would move it by
  // 30, not 20.
  const start = useSharedValue(frame.get());
  const remember = () => {
    "worklet";
    start.set(frame.get());
  };
  const move = Gesture.Pan()
    .onBegin(remember)
    .onUpdate((event) => {
      frame.set(moveFrame(start.get(), event.translationX, event.translationY, picture));
    });
  // Shares `start` with `move`. The race lets only one of the two become active, so they do not
  // write the frame in turns.
  const zoom = Gesture.Pinch()
    .onBegin(remember)
    .onUpdate((event) => {
      frame.set(scaleFrame(start.get(), event.scale, picture));
    });
  const place = useAnimatedStyle(() => {
    const { x, y, width, height } = frame.get();
    return { left: x, top: y, width, height };
  });

  // The dimmed view clips the frame's huge shadow at the picture's edge. The handles stay outside
  // it, or their outer halves would be cut off there, and come last so that they catch a touch
  // before the frame does.
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={[StyleSheet.absoluteFill, styles.dimmed]}>
        <GestureDetector gesture={Gesture.Race(zoom, move)}>
          <Animated.View testID="crop-frame" style={[styles.frame, place]}>
            <View style={[styles.line, styles.columns]} />
            <View style={[styles.line, styles.rows]} />
          </Animated.View>
        </GestureDetector>
      </View>
      {corners.map((corner) => (
        <Handle key={`${corner.x}${corner.y}`} {...{ corner, frame, picture, isSquare }} />
      ))}
    </View>
  );
}

function Handle({ corner, frame, picture, isSquare }: CropFrameProps & { corner: Corner }) {
  const start = useSharedValue(frame.get());
  const drag = Gesture.Pan()
    .onBegin(() => {
      start.set(frame.get());
    })
    .onUpdate(({ translationX, translationY }) => {
      frame.set(resizeFrame(start.get(), corner, [translationX, translationY], picture, isSquare));
    });
  // Centres the handle on its corner: with x 20, width 200 and a right corner, left is 20 + 200 -
  // 22 = 198, and the middle falls on 220.
  const place = useAnimatedStyle(() => {
    const { x, y, width, height } = frame.get();
    return {
      left: x + corner.x * width - handleSize / 2,
      top: y + corner.y * height - handleSize / 2,
    };
  });
  return (
    <GestureDetector gesture={drag}>
      <Animated.View testID={`crop-corner-${corner.x}${corner.y}`} style={[styles.handle, place]}>
        <View style={styles.knob} />
      </Animated.View>
    </GestureDetector>
  );
}

const styles = createStyles(() => ({
  dimmed: view({ overflow: "hidden" }),
  frame: view({
    position: "absolute",
    borderWidth: 2,
    borderColor: "white",
    // Dims the rest of the picture in one piece.
    boxShadow: "0px 0px 0px 2000px rgba(0, 0, 0, 0.55)",
  }),
  line: view({ position: "absolute", borderColor: "rgba(255, 255, 255, 0.4)" }),
  columns: view({
    top: 0,
    bottom: 0,
    left: "33.3%",
    right: "33.3%",
    borderLeftWidth: 1,
    borderRightWidth: 1,
  }),
  rows: view({ left: 0, right: 0, top: "33.3%", bottom: "33.3%", borderTopWidth: 1, borderBottomWidth: 1 }),
  handle: view({
    position: "absolute",
    width: handleSize,
    height: handleSize,
    alignItems: "center",
    justifyContent: "center",
  }),
  knob: view({ width: 18, height: 18, borderRadius: 9, backgroundColor: "white" }),
}));
