// The ring in small, on a result: the way back to its settings.
import { View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { BUBBLE_SIZE, useDrift } from "../motion";

/**
 * Places on the circle in thirds of a turn, so 1 stands for 120 degrees: the dots sit at 9.6, 168
 * and 276 degrees. They also serve as React keys and must stay distinct.
 */
const ORBITS = [0.08, 1.4, 2.3];
const RADIUS = 26;

/**
 * The scale is on the outer view, so that the blob, the dots and the label shrink together and the
 * offsets in `Dot` need no adjusting.
 */
export function BubblePreview({ onPress, scale = 1 }: { onPress: () => void; scale?: number }) {
  return (
    <View style={{ transform: [{ scale }] }}>
      <Press onPress={onPress} style={styles.badge}>
        <AnimationView source={Animations.CenterBubble} speed={4} style={styles.blob} />
        {ORBITS.map((orbit) => (
          <Dot key={orbit} angle={(orbit * 2 * Math.PI) / 3} />
        ))}
        <Text style={styles.label}>AI SETTINGS</Text>
      </Press>
    </View>
  );
}

function Dot({ angle }: { angle: number }) {
  // Called once per dot, so each wanders by random amounts of its own, up to 7 on either axis.
  const { driftX, driftY } = useDrift(7);
  const drift = useAnimatedStyle(() => ({
    transform: [{ translateX: driftX.get() }, { translateY: driftY.get() }],
  }));
  // For the first dot, at 9.6 degrees, this gives 25.6 - 12 + 38, about 51.6, and a top of 4.3 -
  // 12 + 25, about 17.3. As y grows downwards, the dot at 276 degrees lands above the blob, with a
  // negative top. The drift is added as a transform and leaves these places untouched.
  const left = RADIUS * Math.cos(angle) - BUBBLE_SIZE / 5 + 38;
  const top = RADIUS * Math.sin(angle) - BUBBLE_SIZE / 5 + 25;
  return <Animated.View style={[styles.dot, { left, top }, drift]} />;
}

const styles = createStyles(({ borderRadius, fontFamily }) => ({
  badge: view({ width: 68, alignItems: "center", gap: 4, margin: 8 }),
  blob: view({ width: 36, height: 36 }),
  dot: view({
    position: "absolute",
    width: BUBBLE_SIZE / 7,
    height: BUBBLE_SIZE / 7,
    borderRadius: borderRadius.full,
    backgroundColor: "white",
    boxShadow: "0px 1px 3px 0px rgba(0, 0, 0, 0.4)",
  }),
  label: text({
    alignSelf: "stretch",
    overflow: "hidden",
    borderRadius: 9,
    fontSize: 9,
    lineHeight: 18,
    fontFamily: fontFamily.semibold,
    textAlign: "center",
    color: "white",
    backgroundColor: colors.overlay,
  }),
}));
