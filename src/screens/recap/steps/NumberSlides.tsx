// The three slides that show one large number each.
import { useEffect } from "react";
import { useWindowDimensions, View } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import {
  RecapCostEstimates,
  RecapProjectsCreated,
  RecapRenovationsMade,
  RecapRenovationsMadeStar,
} from "./drawings";
import { FadeIn } from "./FadeIn";
import { RollingNumber } from "./RollingNumber";

/**
 * Drops in at 750 ms, once the number above it has begun to roll. CostEstimates sets its label
 * directly, because its whole card already fades in.
 */
const Caption = ({ children }: { children: string }) => (
  <FadeIn from="above" duration={1000} delay={750}>
    <Text style={styles.caption}>{children}</Text>
  </FadeIn>
);

/**
 * Layers three timings: the number fades in at once, the drawing rises from 250 ms, and the bar
 * grows from 1000 to 1500 ms.
 */
export function ProjectsCreated({ projectsCreated }: { projectsCreated: number }) {
  const { width } = useWindowDimensions();
  // Progress of the bar from 0 to 1, kept apart from the window's width so that a resize changes
  // the length without replaying the growth.
  const grown = useSharedValue(0);
  useEffect(() => grown.set(withDelay(1000, withTiming(1, { duration: 500 }))), [grown]);
  // Ends at a quarter of the window, 97.5 on a 390 wide one. The slide centres its children, so
  // the bar spreads to both sides.
  const barStyle = useAnimatedStyle(() => ({ width: (grown.get() * width) / 4 }));
  return (
    <View style={[styles.slide, { backgroundColor: Colors.blue[50] }]}>
      <FadeIn from="below" duration={1000} delay={250}>
        <RecapProjectsCreated />
      </FadeIn>
      <FadeIn duration={250}>
        <RollingNumber value={projectsCreated} size={140} color={Colors.gray[900]} />
      </FadeIn>
      <Animated.View style={[styles.bar, barStyle]} />
      <Caption>Projects Created</Caption>
    </View>
  );
}

/**
 * The drawing swings in from the lower left with its star attached, while the star keeps turning
 * on its own.
 */
export function RenovationsMade({ renevationsMade }: { renevationsMade: number }) {
  const turn = useSharedValue(0);
  // Repeats without end, one turn in 6 s. Since 360 degrees looks the same as 0, the jump back at
  // each restart can't be seen, and linear easing keeps the pace even across it.
  useEffect(
    () => turn.set(withRepeat(withTiming(360, { duration: 6000, easing: Easing.linear }), -1)),
    [turn],
  );
  const starStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get()}deg` }] }));
  return (
    <View style={[styles.slide, { backgroundColor: Colors.brand[50] }]}>
      <FadeIn from="belowLeft" duration={1000}>
        <RecapRenovationsMade />
        <Animated.View style={[styles.star, starStyle]}>
          <RecapRenovationsMadeStar />
        </Animated.View>
      </FadeIn>
      <RollingNumber value={renevationsMade} size={130} color={Colors.brand[600]} />
      <Caption>Visualizations generated</Caption>
    </View>
  );
}

/**
 * The fades are nested: the card takes 750 ms, and the tile starts inside it at 500 ms, so the
 * tile's early frames are dimmed by both opacities. The tile settles at 1000 ms.
 */
export const CostEstimates = ({ costEstimates }: { costEstimates: number }) => (
  <View style={[styles.slide, { backgroundColor: Colors.success[50] }]}>
    <FadeIn duration={750} style={styles.card}>
      <FadeIn from="above" duration={500} delay={500} style={styles.tile}>
        <RecapCostEstimates />
      </FadeIn>
      <RollingNumber value={costEstimates} size={102} color={Colors.gray[900]} />
      <Text style={styles.caption}>Cost estimates</Text>
    </FadeIn>
  </View>
);

/**
 * The star is placed outside the drawing's top right corner by its negative offsets. The card
 * takes 45% of the slide's height but at least 270, so the minimum applies on slides shorter than
 * 600.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  slide: view({ flex: 1, alignItems: "center", justifyContent: "center", gap: spacing.base }),
  caption: text({
    ...textVariants.xxl,
    textAlign: "center",
    fontFamily: fontFamily.semibold,
    color: colors.gray[700],
  }),
  bar: view({ height: 8, marginBottom: spacing.sm, borderRadius: 4, backgroundColor: colors.blue[500] }),
  star: view({ position: "absolute", top: -24, right: -22 }),
  card: view({
    width: "80%",
    height: "45%",
    minHeight: 270,
    alignItems: "center",
    justifyContent: "space-evenly",
    borderRadius: 40,
    borderTopWidth: 4,
    borderTopColor: colors.success[500],
    backgroundColor: colors.surface,
    boxShadow: "0px 12px 32px 0px rgba(2, 122, 72, 0.12)",
  }),
  tile: view({ padding: 14, borderRadius: 22, backgroundColor: colors.success[100] }),
}));
