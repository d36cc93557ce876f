/*
 * Shows a row of dots that swell and shrink between a button to cancel and one to submit a
 * recording. The wave is decoration: it follows a fixed rhythm and not the sound, and is hidden
 * from screen readers. Each dot animates itself, timed by its place in the row.
 */
import { useEffect } from "react";
import { View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { IconButton } from "@/components/buttons/IconButton";
import { createStyles, view } from "@/theme/createStyles";

/**
 * Also sets the width of the wave: 18 dots of 8 plus 2.5 on either side make 18 * 13 = 234.
 */
const DOTS = 18;
const swell = { duration: 450, easing: Easing.inOut(Easing.ease) };

type VoiceRecordingControlsProps = { onCancel: () => void; onSubmit: () => void };

export const VoiceRecordingControls = ({ onCancel, onSubmit }: VoiceRecordingControlsProps) => (
  <View style={styles.row}>
    <IconButton icon="x" label="Cancel recording" tone="soft" size={48} onPress={onCancel} />
    <View aria-hidden style={styles.wave}>
      {Array.from({ length: DOTS }, (_, place) => (
        <Dot key={place} place={place} />
      ))}
    </View>
    <IconButton icon="check" label="Submit recording" tone="primary" size={48} onPress={onSubmit} />
  </View>
);

/** Its wait is part of every round, so that the dots drift apart. */
function Dot({ place }: { place: number }) {
  const scale = useSharedValue(1);
  useEffect(() => {
    // The first dot's round takes 900 ms, the third's 300 + 900 = 1200. It ends at scale 1, where
    // it began, so the repeat does not jump.
    const round = withSequence(withDelay(150 * place, withTiming(1.7, swell)), withTiming(1, swell));
    scale.set(withRepeat(round, -1));
    // The repeat has no end of its own and must be stopped when the dot goes.
    return () => cancelAnimation(scale);
  }, [place, scale]);
  const size = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return <Animated.View style={[styles.dot, size]} />;
}

const styles = createStyles((theme) => ({
  row: view({ flexDirection: "row", alignItems: "center", gap: 6 }),
  wave: view({ width: DOTS * 13, height: 48, flexDirection: "row", alignItems: "center" }),
  dot: view({
    width: 8,
    height: 8,
    marginHorizontal: 2.5,
    borderRadius: 4,
    backgroundColor: theme.colors.gray[800],
  }),
}));
