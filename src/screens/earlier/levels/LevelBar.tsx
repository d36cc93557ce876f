// The look of a level switch. Its host moves the highlight, with `useAnimation` and `usePanGesture`.
import { BlurView } from "expo-blur";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { GestureDetector, type PanGesture } from "react-native-gesture-handler";
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Icon, type IconName } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import type { TrackLayout } from "@/flows/workspace/levels/levelTrack";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * The bar keeps no state: the selection, the highlight's offset and the drag all come from the
 * host, which hears back through `onPress` and `onMeasure`.
 */
type LevelBarProps = {
  levels: readonly { id: string; name: string; icon?: IconName }[];
  selectedLevelId: string;
  /**
   * The highlight's offset in points from its resting place at the left end.
   */
  translateX: SharedValue<number>;
  pan: PanGesture;
  loading: boolean;
  fontSize: number;
  onPress: (levelId: string) => void;
  /**
   * Called at each layout with the bar's full width, from which the host can work out how far
   * apart the slots are.
   */
  onMeasure: (layout: TrackLayout) => void;
  style: StyleProp<ViewStyle>;
};

/**
 * Children are painted in order: the blur, the highlight, then the segments, so names stay
 * readable over the highlight. Its width is a slot's share divided by 1.1: with four levels a slot
 * is 25% and the highlight about 22.7%.
 */
export function LevelBar({
  levels,
  selectedLevelId,
  translateX,
  pan,
  loading,
  fontSize,
  onPress,
  onMeasure,
  style,
}: LevelBarProps) {
  // Reads the shared value inside the worklet, so the highlight follows a finger without rendering
  // the bar again.
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  return (
    <GestureDetector gesture={pan}>
      <View
        role="tablist"
        aria-label="Renovation level"
        onLayout={({ nativeEvent }) => onMeasure({ width: nativeEvent.layout.width })}
        style={[styles.bar, style, loading && styles.waiting]}
      >
        <BlurView intensity={30} style={styles.blur} />
        <Animated.View style={[styles.highlight, { width: `${100 / levels.length / 1.1}%` }, moved]} />
        {levels.map(({ id, name, icon }) => {
          // Follows the selected id and not the highlight, so during a drag a name changes colour
          // only once the host changes the selection.
          const color = id === selectedLevelId ? "white" : "#454554";
          return (
            <Press
              key={id}
              accessibilityRole="tab"
              accessibilityLabel={name}
              aria-selected={id === selectedLevelId}
              haptic={false}
              disabled={loading}
              onPress={() => onPress(id)}
              style={styles.segment}
            >
              {icon && <Icon name={icon} size={16} color={color} />}
              <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.name, { color, fontSize }]}>
                {name}
              </Text>
            </Press>
          );
        })}
      </View>
    </GestureDetector>
  );
}

/**
 * The highlight's 28 plus its `top` of 4 leave 4 below it in the bar's 36, so a change to one
 * height needs the others. `waiting` turns off touches for the whole bar, which stops the drag
 * too; `disabled` on the segments stops presses alone.
 */
const styles = createStyles(({ colors, spacing, borderRadius, fontFamily, shadows }) => ({
  bar: view({
    height: 36,
    flexDirection: "row",
    borderRadius: borderRadius.full,
    backgroundColor: "rgba(230, 229, 255, 0.35)",
    ...shadows.base,
  }),
  waiting: view({ opacity: 0.7, pointerEvents: "none" }),
  blur: view({ ...StyleSheet.absoluteFill, overflow: "hidden", borderRadius: borderRadius.full }),
  highlight: view({
    position: "absolute",
    top: 4,
    left: 3,
    height: 28,
    borderRadius: borderRadius.full,
    backgroundColor: colors.secondary,
  }),
  segment: view({
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xs,
    // The highlight is narrower than its slot, and lies to its left.
    paddingRight: spacing.xs,
    borderRadius: borderRadius.full,
  }),
  name: text({ flexShrink: 1, fontFamily: fontFamily.medium }),
}));
