import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { createStyles, view } from "@/theme/createStyles";

const STORY_MS = 6000;

type StoryBarsProps = { count: number; index: number; isRunning: boolean; onEnd: () => void };

/** A bar for each story of a reel. The running one is the story's clock: mount it anew for each story. */
export function StoryBars({ count, index, isRunning, onEnd }: StoryBarsProps) {
  const played = useSharedValue(0);
  const running = useAnimatedStyle(() => ({ transform: [{ scaleX: played.get() }] }));
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    if (!isRunning) return;
    const report = () => end();
    // With reduced motion the stories would otherwise end as they begin.
    const rest = {
      duration: STORY_MS * (1 - played.get()),
      easing: Easing.linear,
      reduceMotion: ReduceMotion.Never,
    };
    played.set(
      withTiming(1, rest, (finished) => {
        if (finished) scheduleOnRN(report);
      }),
    );
    return () => cancelAnimation(played);
  }, [isRunning, played]);

  return (
    <View role="img" aria-label={`Story ${index + 1} of ${count}`} style={styles.bars}>
      {Array.from({ length: count }, (_, bar) => (
        <View key={bar} style={styles.bar}>
          {bar < index && <View style={styles.played} />}
          {bar === index && <Animated.View style={[styles.played, running]} />}
        </View>
      ))}
    </View>
  );
}

const styles = createStyles(({ spacing }) => ({
  bars: view({ flexDirection: "row", gap: spacing.xs }),
  bar: view({ flex: 1, height: 3, borderRadius: 2, overflow: "hidden", backgroundColor: "gray" }),
  played: view({ flex: 1, transformOrigin: "left", backgroundColor: "white" }),
}));
