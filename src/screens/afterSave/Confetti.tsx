// One burst from the top left corner, as soon as it is mounted. A single clock on the animation thread moves every piece.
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

const COUNT = 100;
/**
 * Pieces are at most 10 wide, so at 10 left of the window they start just out of sight.
 */
const ORIGIN = { x: -10, y: 0 };
/**
 * Delay and fall together take 1800 ms, after which the pieces are removed.
 */
const DELAY_MS = 300;
const FALL_MS = 1500;
const colors = ["#5552FF", "#2E90FA", "#12B76A", "#FDB022", "#F97316", "#F63D68", "#9E77ED"];

/**
 * `Math.random` stays below 1, so `least` can occur while `most` is not reached.
 */
const between = (least: number, most: number) => least + Math.random() * (most - least);

/** `reach`, `thrown` and `fall` are shares of the window. */
const newPieces = () =>
  Array.from({ length: COUNT }, (_, index) => ({
    look: { width: between(6, 10), height: between(8, 16), backgroundColor: colors[index % colors.length] },
    reach: between(0.05, 1.1),
    thrown: between(0, 0.45),
    fall: between(0.45, 0.85),
    turns: between(-3, 3),
    flips: between(2, 5),
  }));

export function Confetti() {
  // `newPieces` is passed, not called, so the random values are drawn once per mount and stay the
  // same across renders.
  const [pieces, setPieces] = useState(newPieces);
  const progress = useSharedValue(0);

  useEffect(() => {
    const end = () => setPieces([]);
    // The callback runs on the animation thread, so the state change has to be scheduled back to
    // the JavaScript thread. `finished` is false for an animation that was cut short, and then
    // nothing is scheduled.
    const fall = withTiming(1, { duration: FALL_MS, easing: Easing.linear }, (finished) => {
      if (finished) scheduleOnRN(end);
    });
    progress.set(withDelay(DELAY_MS, fall));
  }, [progress]);

  // Once the pieces are gone the layer goes too. Another burst needs a new mount, which the owner
  // brings about by changing the key.
  if (!pieces.length) return null;
  return (
    <View aria-hidden testID="confetti" style={[StyleSheet.absoluteFill, styles.layer]}>
      {pieces.map((piece, index) => (
        <Piece key={index} {...piece} progress={progress} />
      ))}
    </View>
  );
}

type PieceProps = ReturnType<typeof newPieces>[number] & { progress: SharedValue<number> };

function Piece({ look, reach, thrown, fall, turns, flips, progress }: PieceProps) {
  const { width, height } = useWindowDimensions();
  // Halfway, at time 0.5, `flown` is 1 - 0.5^4 = 0.9375, while the fall has done 0.25 of its way.
  // With `thrown` 0.4 and `fall` 0.6 the piece is then at 0.375 + 0.15 = 0.525 of the height, and
  // ends at 1.0. The opacity is 0 at time 0, which hides the pieces during the delay; they appear
  // within 30 ms and fade over the last 450 ms. The cosine squeezes the height to and fro, which
  // looks like a piece turning over.
  const flight = useAnimatedStyle(() => {
    const time = progress.get();
    // The air soon stops the throw, while the fall gets faster.
    const flown = 1 - (1 - time) ** 4;
    return {
      opacity: interpolate(time, [0, 0.02, 0.7, 1], [0, 1, 1, 0]),
      transform: [
        { translateX: reach * flown * width },
        { translateY: (thrown * flown + fall * time ** 2) * height },
        { rotate: `${turns * time * 360}deg` },
        { scaleY: Math.cos(flips * time * 2 * Math.PI) },
      ],
    };
  });
  return <Animated.View style={[styles.piece, look, flight]} />;
}

/**
 * Without `pointerEvents: "none"` the layer would take the touches meant for the screen beneath
 * it.
 */
const styles = createStyles(() => ({
  layer: view({ overflow: "hidden", pointerEvents: "none" }),
  piece: view({ position: "absolute", left: ORIGIN.x, top: ORIGIN.y, borderRadius: 2 }),
}));
