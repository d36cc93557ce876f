/*
 * Shows a line of text that fades over to another message every two seconds. The exported
 * component mounts the inner one only while `isVisible` is true, so hiding it ends the timers and
 * showing it again starts from the first message. An interval starts each fade, and a timeout
 * swaps the text in the middle of it.
 */
import { useEffect, useState } from "react";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { Text } from "@/components/text/Text";
import { anotherIndex } from "@/core/utils/anotherIndex";
import { createStyles, text } from "@/theme/createStyles";

const messages = [
  "Adding intricate details and enhancing overall quality...",
  "Perfecting edges and outlines for a flawless finish...",
  "Enhancing textures and surfaces to bring out their natural beauty...",
  "Adjusting lighting and shadows to create a captivating ambiance...",
  "Refining color balance and tone for a harmonious visual experience...",
  "Optimizing contrast and depth to add dimension and realism...",
  "Sharpening fine details to reveal hidden nuances...",
  "Improving image clarity for a crisp and vibrant result...",
  "Polishing overall appearance for a professional touch...",
  "Finalizing high resolution output for stunning clarity and detail...",
];

const INTERVAL = 2000;
const FADE = { duration: 500 };

export const AnimatedProcessingMessages = ({ isVisible }: { isVisible: boolean }) =>
  isVisible ? <MessageLine /> : null;

function MessageLine() {
  const [index, setIndex] = useState(0);
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  useEffect(() => {
    let change: ReturnType<typeof setTimeout> | undefined;
    const timer = setInterval(() => {
      opacity.set(withSequence(withTiming(0, FADE), withTiming(1, FADE)));
      // A fade that begins at 2000 ms reaches opacity 0 at 2500, where the text is swapped, and is
      // whole again at 3000. The delay must match the first half of the fade, or the swap would be
      // seen.
      change = setTimeout(() => setIndex((shown) => anotherIndex(shown, messages.length)), FADE.duration);
    }, INTERVAL);
    // A swap can still be pending after its tick, so both timers are cleared.
    return () => {
      clearInterval(timer);
      clearTimeout(change);
    };
  }, [opacity]);

  return (
    <Animated.View style={fading}>
      <Text style={styles.line}>{messages[index]}</Text>
    </Animated.View>
  );
}

const styles = createStyles(() => ({ line: text({ fontSize: 12, lineHeight: 12, color: "white" }) }));
