/*
 * Shows one text of a list at a time and moves to the next on a timer, going back to the first
 * after the last. The position is React state, while the opacity is a shared value animated beside
 * it; one interval drives both, so their durations have to agree. The list must keep its identity
 * between renders, as a new array counts as a new list.
 */
import { useEffect, useState } from "react";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { Text } from "@/components/text/Text";
import { createStyles, text } from "@/theme/createStyles";

const STAY = 1800;
const FADE = 500;

/** Says one line after the other, over and over. */
export function RotatingTexts({ texts }: { texts: readonly string[] }) {
  const [position, setPosition] = useState(0);
  const [list, setList] = useState(texts);
  // Resetting during render makes React start again before anything is shown. Otherwise position 4
  // of a list of five would point past the end of a list of four.
  if (list !== texts) {
    setList(texts);
    setPosition(0);
  }
  const opacity = useSharedValue(1);

  useEffect(() => {
    const timer = setInterval(
      () => {
        // With five texts, position 4 is followed by (4 + 1) % 5 = 0.
        setPosition((shown) => (shown + 1) % texts.length);
        opacity.set(
          withSequence(withTiming(1, { duration: FADE }), withDelay(STAY, withTiming(0, { duration: FADE }))),
        );
      },
      FADE + STAY + FADE,
    );
    // The cleanup also puts the opacity back to 1, as the list may change while a line is faded
    // out.
    return () => {
      clearInterval(timer);
      opacity.set(1);
    };
  }, [texts, opacity]);

  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={style}>
      <Text accessibilityLiveRegion="polite" style={styles.line}>
        {texts[position]}
      </Text>
    </Animated.View>
  );
}

const styles = createStyles((theme) => ({
  line: text({
    color: "white",
    fontSize: 19,
    fontFamily: theme.fontFamily.semibold,
    letterSpacing: 0.3,
    textAlign: "center",
    textShadowColor: "rgba(0, 0, 0, 0.45)",
    textShadowRadius: 8,
    marginTop: theme.spacing.xl2,
    paddingHorizontal: theme.spacing.lg,
  }),
}));
