// Shows finished strokes and the live one in a single coat of ink: where they cross it gets no darker.
import { useId } from "react";
import Animated, { type SharedValue, useAnimatedProps } from "react-native-reanimated";
import Svg, { Defs, G, Image, Mask, Path, Rect } from "react-native-svg";
import type { Point, Size } from "@/core/utils/geometry";
import { placeStroke, type Stroke } from "./strokes";
import type { LiveStroke } from "./useLiveStroke";

const AnimatedPath = Animated.createAnimatedComponent(Path);

const NO_PATH = "M 0 0";

type StrokeSheetProps = {
  box: Size;
  ink: string;
  strokes: Stroke[];
  live: SharedValue<LiveStroke>;
  /** Of the live stroke. */
  erases?: boolean;
  /** A mask beneath the strokes, as a data URI. */
  beneath?: string;
};

/** Starts with a step on the spot, which leaves the dot of a mere touch. */
function pathOf(points: Point[]) {
  "worklet";
  const steps = points.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`);
  return steps.length ? `M ${steps[0]} L ${steps.join(" ")}` : NO_PATH;
}

const colorOf = (erases?: boolean) => (erases ? "black" : "white");

export function StrokeSheet({ box, ink, strokes, live, erases, beneath }: StrokeSheetProps) {
  const maskId = useId();
  const liveProps = useAnimatedProps(() => ({ d: pathOf(live.get().points), strokeWidth: live.get().width }));

  return (
    <Svg aria-hidden {...box}>
      <Defs>
        <Mask id={maskId} maskUnits="userSpaceOnUse" x={0} y={0} {...box}>
          {beneath && <Image href={beneath} preserveAspectRatio="none" {...box} />}
          <G fill="none" strokeLinecap="round" strokeLinejoin="round">
            {strokes.map((stroke, index) => (
              <FinishedStroke key={index} stroke={stroke} box={box} />
            ))}
            <AnimatedPath animatedProps={liveProps} stroke={colorOf(erases)} />
          </G>
        </Mask>
      </Defs>
      <Rect fill={ink} mask={`url(#${maskId})`} {...box} />
    </Svg>
  );
}

function FinishedStroke({ stroke, box }: { stroke: Stroke; box: Size }) {
  const { points, width } = placeStroke(stroke, box);
  return <Path d={pathOf(points)} strokeWidth={width} stroke={colorOf(stroke.erases)} />;
}
