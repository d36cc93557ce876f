/*
 * Draws a number as a row of digit columns that slide upwards behind a clipped window one row
 * high. Screen readers get the whole number as a single label instead of the stacked digits.
 */
import { useWindowDimensions, View } from "react-native";
import { Easing } from "react-native-reanimated";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { fontFamily } from "@/theme/tokens";

const transition = { duration: 1000, easing: Easing.out(Easing.cubic) };
/** Of its size. */
const DIGIT_WIDTH = 0.66;

/** Each digit rolls up from 0 into its place. A long number is drawn smaller, so that it fits. */
export function RollingNumber({ value, size, color }: { value: number; size: number; color: string }) {
  const { width } = useWindowDimensions();
  // Expects a whole number of zero or more, as every character becomes a digit.
  const digits = [...String(value)].map(Number);
  // On a 390 wide window at size 140, two digits keep 140, while three are reduced to about 138 to
  // stay within 70% of the width.
  const fontSize = Math.min(size, (width * 0.7) / (digits.length * DIGIT_WIDTH));
  // The row height is also the rolling step: a 7 stacks the rows 0 to 7 and moves up by seven
  // heights.
  const height = Math.round(fontSize * 1.15);
  const face = {
    height,
    lineHeight: height,
    fontSize,
    color,
    fontFamily: fontFamily.bold,
    textAlign: "center",
  } as const;
  return (
    <View
      accessible
      role="img"
      aria-label={String(value)}
      style={{ flexDirection: "row", alignItems: "flex-start", height, overflow: "hidden" }}
    >
      {digits.map((digit, place) => (
        <AnimatedPresence
          key={`${place} ${digit}`}
          visible
          animate={{ translateY: -digit * height, transition }}
        >
          {Array.from({ length: digit + 1 }, (_, shown) => (
            <Text key={shown} style={face}>
              {shown}
            </Text>
          ))}
        </AnimatedPresence>
      ))}
    </View>
  );
}
