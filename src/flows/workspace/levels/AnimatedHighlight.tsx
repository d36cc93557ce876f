/*
 * Draws a pill whose position comes from a shared value that its owner moves.
 */
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { colors } from "@/theme/colors";
import { createStyles, view } from "@/theme/createStyles";

type AnimatedHighlightProps = { translateX: SharedValue<number>; renovationLevelsLength: number };

/** The pill under the selected level. It goes into the track before the tabs. */
export function AnimatedHighlight({ translateX, renovationLevelsLength }: AnimatedHighlightProps) {
  // Read inside the worklet, so a move needs no React render.
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  // Slightly narrower than a slot: four levels give 100 / 4 / 1.05, about 23.8%.
  return <Animated.View style={[styles.pill, { width: `${100 / renovationLevelsLength / 1.05}%` }, moved]} />;
}

const styles = createStyles(() => ({
  pill: view({
    position: "absolute",
    top: 4,
    left: 3,
    height: 40,
    borderRadius: 999,
    backgroundColor: colors.secondary,
  }),
}));
