// The free-hand tool: the user draws around an area. The stroke closes when it comes back to its start, or with a
// straight line when the finger is lifted.
import { useEffect, useId } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedProps, useSharedValue, withTiming } from "react-native-reanimated";
import Svg, { Path } from "react-native-svg";
import { scheduleOnRN } from "react-native-worklets";
import type { Point, Size } from "@/core/utils/geometry";
import { loseStroke } from "@/components/overlays/takenStroke";
import { DotTexture } from "./DotTexture";
import { areaInside } from "./drawMask";
import { boundsOf, isTooLarge, middleOf, pointInside } from "./selectionGeometry";
import { warnOfEmptyArea, warnOfLargeArea } from "./warnOfArea";

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** A stroke closes this near its start, once it has been away: a slow one has many points before it has left. */
const CLOSING_DISTANCE = 20;
const CLOSING_POINTS = 10;
/** Less movement than this is a touch, and draws nothing. */
const FIRST_MOVE = 3;
/** Of the picture, in square points. Less than this is a slip of the finger. */
const SMALLEST_AREA = 100;

type LassoSelectionProps = {
  isActive: boolean;
  imageDimensions: Size;
  /** An area drawn earlier. */
  shownPath?: string;
  /** The picture's size, where it does not fill the box: it lies in the middle. */
  pictureSize?: Size;
  /** The outline as path data and as its points. */
  onSelectionComplete: (path: string, outline: Point[]) => void;
};

export function LassoSelection({
  isActive,
  imageDimensions: box,
  pictureSize = box,
  shownPath,
  onSelectionComplete,
}: LassoSelectionProps) {
  const texture = useId();
  const points = useSharedValue<Point[]>([]);
  const path = useSharedValue(shownPath ?? "");
  /** The last finished outline: a refused stroke leaves it as it was. */
  const finishedPath = useSharedValue(shownPath ?? "");
  const isDrawing = useSharedValue(false);
  const hasLeftStart = useSharedValue(false);
  const fillOpacity = useSharedValue(shownPath ? 1 : 0);

  // The caller may come to hold another area, or the same one in a box of another size.
  useEffect(() => {
    if (shownPath === undefined || shownPath === finishedPath.get()) return;
    path.set(shownPath);
    finishedPath.set(shownPath);
    fillOpacity.set(1);
  }, [shownPath, path, finishedPath, fillOpacity]);

  const finish = (drawn: string, outline: Point[]) => {
    if (areaInside(outline, middleOf(box, pictureSize)) < SMALLEST_AREA) {
      path.set(finishedPath.get());
      warnOfEmptyArea();
    } else {
      finishedPath.set(drawn);
      onSelectionComplete(drawn, outline);
    }
  };

  const close = () => {
    "worklet";
    isDrawing.set(false);
    if (isTooLarge(boundsOf(points.get()), box)) {
      path.set(finishedPath.get());
      scheduleOnRN(warnOfLargeArea);
    } else {
      path.set(`${path.get()} Z`);
      scheduleOnRN(finish, path.get(), points.get());
    }
    if (path.get()) fillOpacity.set(withTiming(1, { duration: 300 }));
  };

  const draw = Gesture.Pan()
    .enabled(isActive)
    .maxPointers(1)
    .minDistance(FIRST_MOVE)
    .onBegin((event) => points.set([pointInside(event, box)]))
    .onStart(() => {
      const [{ x, y } = { x: 0, y: 0 }] = points.get();
      isDrawing.set(true);
      hasLeftStart.set(false);
      fillOpacity.set(0);
      path.set(`M ${x} ${y}`);
    })
    .onUpdate((event) => {
      if (!isDrawing.get()) return;
      const point = pointInside(event, box);
      const drawn = [...points.get(), point];
      points.set(drawn);
      path.set(`${path.get()} L ${point.x} ${point.y}`);
      const [start = point] = drawn;
      const distance = Math.hypot(point.x - start.x, point.y - start.y);
      if (distance > 2 * CLOSING_DISTANCE) hasLeftStart.set(true);
      if (distance < CLOSING_DISTANCE && hasLeftStart.get() && drawn.length > CLOSING_POINTS) close();
    })
    .onFinalize((_event, isLifted) => {
      if (!isDrawing.get()) return;
      if (isLifted) return close();
      isDrawing.set(false);
      path.set(finishedPath.get());
      if (path.get()) fillOpacity.set(1);
      scheduleOnRN(loseStroke);
    });

  const outlineProps = useAnimatedProps(() => ({ d: path.get() || "M 0 0" }));
  const textureProps = useAnimatedProps(() => ({ d: path.get() || "M 0 0", opacity: fillOpacity.get() }));

  return (
    <GestureDetector gesture={draw}>
      <View
        accessible={isActive}
        accessibilityLabel="Selection area. Draw around the area you want to select"
        accessibilityHint="Draw a path around the area you want to select by dragging your finger"
        style={StyleSheet.absoluteFill}
      >
        <Svg aria-hidden width={box.width} height={box.height}>
          <DotTexture id={texture} />
          <AnimatedPath
            animatedProps={outlineProps}
            fill="rgba(0, 0, 0, 0.3)"
            stroke="white"
            strokeWidth={2}
            strokeLinejoin="round"
          />
          <AnimatedPath animatedProps={textureProps} fill={`url(#${texture})`} />
        </Svg>
      </View>
    </GestureDetector>
  );
}
