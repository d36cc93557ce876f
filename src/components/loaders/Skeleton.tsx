// Placeholder blocks with a moving highlight, in place of content that loads.
import { LinearGradient } from "expo-linear-gradient";
import { type ReactNode, useEffect } from "react";
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import Animated, {
  cancelAnimation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { spokenAs } from "@/components/text/spokenAs";

type Block = {
  /**
   * Serves as the React key, so it must be unique within one `layout`.
   */
  key: string;
  width: DimensionValue;
  height: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
};

type SkeletonProps = {
  isLoading: boolean;
  layout: readonly Block[];
  children?: ReactNode;
  baseColor?: string;
  highlightColor?: string;
  /**
   * Time in which the highlight crosses once.
   */
  durationMs?: number;
  gap?: number;
  style?: StyleProp<ViewStyle>;
  horizontal?: boolean;
};

export function Skeleton({ isLoading, children, ...blocks }: SkeletonProps) {
  // The children are not mounted while loading, so their effects first run when `isLoading` turns
  // false. The blocks unmount at that moment, which also stops their animation.
  return isLoading ? <Blocks {...blocks} /> : children;
}

function Blocks({
  layout,
  baseColor = "#FFFFFF",
  highlightColor = "#D6D6D6",
  durationMs = 1200,
  gap = 12,
  style,
  horizontal = false,
}: Omit<SkeletonProps, "isLoading" | "children">) {
  // One value moves the light over all blocks.
  const progress = useSharedValue(-1);
  useEffect(() => {
    // Without the reverse flag the value jumps from 1 back to its start, so the light runs in one
    // direction only.
    progress.set(withRepeat(withTiming(1, { duration: durationMs }), -1));
    return () => {
      cancelAnimation(progress);
      // Each repetition begins where the first one began. If `durationMs` changed while the value
      // stood at 0.5, every later pass would run from 0.5 to 1, so it goes back to -1 first.
      progress.set(-1);
    };
  }, [durationMs, progress]);

  return (
    <View
      {...spokenAs("status")}
      aria-label="Loading"
      style={[{ gap }, horizontal && { flexDirection: "row", alignItems: "center" }, style]}
    >
      {layout.map(({ key, width, height, borderRadius = 8, style: blockStyle }) => (
        <View
          key={key}
          style={[
            { width, height, borderRadius, overflow: "hidden", backgroundColor: baseColor },
            blockStyle,
          ]}
        >
          <Highlight progress={progress} color={highlightColor} />
        </View>
      ))}
    </View>
  );
}

function Highlight({ progress, color }: { progress: SharedValue<number>; color: string }) {
  // The gradient is 200 wide. At -1 it lies wholly to the left of the block, at 0 it covers the
  // first 200, and at 1 it begins at 200. A block up to 200 wide is therefore clear at both ends,
  // and the jump back does not show.
  const shift = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(progress.get(), [-1, 1], [-200, 200]) }],
  }));
  // Android would shade the way to "transparent", which is a black without opacity.
  const clear = /^#\w{6}$/.test(color) ? `${color}00` : "transparent";
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { pointerEvents: "none" }, shift]}>
      <LinearGradient
        colors={[clear, color, clear]}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={{ width: 200, height: "100%" }}
      />
    </Animated.View>
  );
}
