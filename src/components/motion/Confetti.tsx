// One burst from one of the upper corners, as soon as it is mounted. A single clock on the animation thread moves every piece.
import { useEffect, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { createStyles, view } from "@/theme/createStyles";

const colors = ["#5552FF", "#2E90FA", "#12B76A", "#FDB022", "#F97316", "#F63D68", "#9E77ED"];

const between = (least: number, most: number) => least + Math.random() * (most - least);

/** `reach`, `thrown` and `fall` are shares of the window. */
const newPieces = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    look: { width: between(6, 10), height: between(8, 16), backgroundColor: colors[index % colors.length] },
    reach: between(0.05, 1.1),
    thrown: between(0, 0.45),
    fall: between(0.45, 0.85),
    turns: between(-3, 3),
    flips: between(2, 5),
  }));

type ConfettiProps = {
  count?: number;
  /** The pieces fly towards the far side of the window. */
  origin?: { x: number; y: number };
  /** Milliseconds: before the burst, of all of it, and of the throw with which it begins. */
  delay?: number;
  duration?: number;
  throwDuration?: number;
};

const topLeft = { x: -10, y: 0 };

export function Confetti({
  count = 100,
  origin = topLeft,
  delay = 300,
  duration = 1500,
  throwDuration,
}: ConfettiProps) {
  const [pieces, setPieces] = useState(() => newPieces(count));
  const progress = useSharedValue(0);

  useEffect(() => {
    const end = () => setPieces([]);
    const fall = withTiming(1, { duration, easing: Easing.linear }, (finished) => {
      if (finished) scheduleOnRN(end);
    });
    progress.set(withDelay(delay, fall));
  }, [progress, delay, duration]);

  if (!pieces.length) return null;
  return (
    <View aria-hidden testID="confetti" style={[StyleSheet.absoluteFill, styles.layer]}>
      {pieces.map((piece, index) => (
        <Piece
          key={index}
          {...piece}
          {...{ progress, origin }}
          throwShare={(throwDuration ?? duration) / duration}
        />
      ))}
    </View>
  );
}

type PieceProps = ReturnType<typeof newPieces>[number] & {
  progress: SharedValue<number>;
  origin: typeof topLeft;
  throwShare: number;
};

function Piece({ look, reach, thrown, fall, turns, flips, progress, origin, throwShare }: PieceProps) {
  const { width, height } = useWindowDimensions();
  const across = origin.x > width / 2 ? -width : width;
  const flight = useAnimatedStyle(() => {
    const time = progress.get();
    // The air soon stops the throw, while the fall gets faster.
    const flown = 1 - Math.max(0, 1 - time / throwShare) ** 4;
    return {
      opacity: interpolate(time, [0, 0.02, 0.7, 1], [0, 1, 1, 0]),
      transform: [
        { translateX: reach * flown * across },
        { translateY: (thrown * flown + fall * time ** 2) * height },
        { rotate: `${turns * time * 360}deg` },
        { scaleY: Math.cos(flips * time * 2 * Math.PI) },
      ],
    };
  });
  return <Animated.View style={[styles.piece, { left: origin.x, top: origin.y }, look, flight]} />;
}

const styles = createStyles(() => ({
  layer: view({ overflow: "hidden", pointerEvents: "none" }),
  piece: view({ position: "absolute", borderRadius: 2 }),
}));
