// The layer that is drawn on. The stroke under the finger lives on the animation thread; React hears of finished ones.
import { useEffect, useId } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedProps, useSharedValue } from "react-native-reanimated";
import Svg, { Defs, G, Image, Mask, Path, Rect } from "react-native-svg";
import { scheduleOnRN } from "react-native-worklets";
import type { Point, Size } from "@/core/utils/geometry";
import { placeStroke, type Stroke } from "./strokes";

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** Less movement than this adds no point. */
const SMALLEST_STEP = 1.5;
const NO_PATH = "M 0 0";

export type Pen = Omit<Stroke, "points">;

type DrawingSurfaceProps = {
  label: string;
  box: Size;
  ink: string;
  pen: Pen;
  strokes: Stroke[];
  /** A mask beneath the strokes, as a data URI. */
  beneath?: string;
  onStroke: (stroke: Stroke) => void;
};

/** Starts with a step on the spot, which leaves the dot of a mere touch. */
function pathOf(points: Point[]) {
  "worklet";
  const steps = points.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`);
  return steps.length ? `M ${steps[0]} L ${steps.join(" ")}` : NO_PATH;
}

const lineOf = ({ width, erases }: Pen) => ({ strokeWidth: width, stroke: erases ? "black" : "white" });

export function DrawingSurface({ label, box, ink, pen, strokes, beneath, onStroke }: DrawingSurfaceProps) {
  const maskId = useId();
  const points = useSharedValue<Point[]>([]);
  const isDrawing = useSharedValue(false);

  // The live stroke stays until the finished one is drawn in its place.
  useEffect(() => {
    if (!isDrawing.get()) points.set([]);
  }, [strokes, isDrawing, points]);

  const finish = (drawn: Point[]) =>
    onStroke({ ...pen, points: drawn.map(({ x, y }) => ({ x: x / box.width, y: y / box.height })) });

  const draw = Gesture.Pan()
    .maxPointers(1)
    .minDistance(0)
    .onBegin(({ x, y }) => {
      isDrawing.set(true);
      points.set([{ x, y }]);
    })
    .onUpdate(({ x, y }) => {
      const drawn = points.get();
      const last = drawn[drawn.length - 1];
      if (!last || Math.hypot(x - last.x, y - last.y) >= SMALLEST_STEP) points.set([...drawn, { x, y }]);
    })
    .onFinalize(() => {
      if (isDrawing.get()) scheduleOnRN(finish, points.get());
      isDrawing.set(false);
    });

  const liveProps = useAnimatedProps(() => ({ d: pathOf(points.get()) }));

  return (
    <GestureDetector gesture={draw}>
      <View
        accessible
        accessibilityLabel={label}
        accessibilityHint="Drag your finger to draw"
        style={StyleSheet.absoluteFill}
      >
        <Svg aria-hidden {...box}>
          <Defs>
            <Mask id={maskId} maskUnits="userSpaceOnUse" x={0} y={0} {...box}>
              {beneath && <Image href={beneath} preserveAspectRatio="none" {...box} />}
              <G fill="none" strokeLinecap="round" strokeLinejoin="round">
                {strokes.map((stroke, index) => (
                  <FinishedStroke key={index} stroke={stroke} box={box} />
                ))}
                <AnimatedPath
                  animatedProps={liveProps}
                  {...lineOf(placeStroke({ ...pen, points: [] }, box))}
                />
              </G>
            </Mask>
          </Defs>
          <Rect fill={ink} mask={`url(#${maskId})`} {...box} />
        </Svg>
      </View>
    </GestureDetector>
  );
}

function FinishedStroke({ stroke, box }: { stroke: Stroke; box: Size }) {
  const placed = placeStroke(stroke, box);
  return <Path d={pathOf(placed.points)} {...lineOf(placed)} />;
}
