// The renovation level as a dial: a third of the circle for each level.
import { useEffect } from "react";
import { View } from "react-native";
import Animated, {
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import Svg, { Circle } from "react-native-svg";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { renovationLevelsBubbleUI } from "@/core/renovationLevels";
import { selectRenLevelId } from "@/store/bubble/bubbleSelectors";
import { useAppSelector } from "@/store/hooks";
import { createStyles, text, view } from "@/theme/createStyles";
import { fadeIn } from "../motion";

const SIZE = 65;
const LENGTH = SIZE * 2.6;
const RADIUS = LENGTH / (2 * Math.PI);

/** For each level in its order: how far the arc goes, a dot, and where the name stands from that dot. */
const marks = [
  { progress: 0.333, dx: 13, dy: 24 },
  { progress: 0.666, dx: -42, dy: 0 },
  { progress: 1, dx: 3, dy: -11 },
].map((mark, place) => ({
  ...mark,
  x: SIZE / 2 + RADIUS * Math.cos((place * 2 * Math.PI) / 3),
  y: SIZE / 2 + RADIUS * Math.sin((place * 2 * Math.PI) / 3),
}));

const Arc = Animated.createAnimatedComponent(Circle);
const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: 7, fill: "none" };

export function CircularView() {
  const levelId = useAppSelector(selectRenLevelId);
  const place = renovationLevelsBubbleUI.findIndex(({ id }) => id === levelId);
  const mark = marks[place];
  const target = mark?.progress ?? 0;
  const progress = useSharedValue(target);
  useEffect(() => progress.set(withTiming(target, { duration: 630 })), [progress, target]);

  const arc = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - progress.get()) }));
  const needle = useAnimatedStyle(() => ({
    transform: [{ rotate: `${progress.get() * 360}deg` }, { translateY: -8 }],
  }));

  return (
    <View style={styles.dial}>
      <View style={styles.drawing}>
        <Svg width={SIZE} height={SIZE}>
          <Circle {...circle} stroke="#E6E5FF" />
          {mark && (
            <Arc
              {...circle}
              stroke="#5552FF"
              strokeLinecap="round"
              strokeDasharray={LENGTH}
              animatedProps={arc}
            />
          )}
          {marks.map(({ x, y }, index) => (
            <Circle key={index} cx={x} cy={y} r={1.5} fill="#C6B9FF" />
          ))}
        </Svg>
      </View>
      <View style={styles.hub}>
        <Animated.View style={[styles.needle, needle]} />
      </View>
      {mark && (
        <AnimatedPresence
          key={levelId}
          {...fadeIn(700)}
          style={[styles.namePlace, { left: mark.x + mark.dx - 10, top: mark.y + mark.dy - 10 }]}
        >
          <Text style={styles.name}>{renovationLevelsBubbleUI[place]?.name}</Text>
        </AnimatedPresence>
      )}
    </View>
  );
}

const styles = createStyles(({ borderRadius }) => ({
  dial: view({ width: SIZE, height: SIZE, alignItems: "center", justifyContent: "center" }),
  drawing: view({ position: "absolute", transform: [{ rotate: "-90deg" }] }),
  hub: view({
    width: 35,
    height: 35,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: "white",
    boxShadow: "0px 1px 5px 0px rgba(16, 24, 40, 0.25)",
  }),
  needle: view({ width: 1.5, height: 16, borderRadius: 1, backgroundColor: "black" }),
  namePlace: view({ position: "absolute", width: 44 }),
  name: text({ fontSize: 7, lineHeight: 9, color: "black" }),
}));
