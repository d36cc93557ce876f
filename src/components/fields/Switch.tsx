/*
 * Draws an on/off switch whose whole look follows one animated number between 0 and 1. `value`,
 * plain or shared, feeds `progress`, which gives the track its colour and the thumb its place. A
 * press just calls `onPress`; nothing here flips the value, so the switch stays as it is until the
 * caller changes it. The track's measured size is shared with both animated styles, so a caller's
 * `style` may resize it.
 */
import type { StyleProp, ViewStyle } from "react-native";
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { theme } from "@/theme/tokens";
import { Press } from "@/components/buttons/Press";

type SwitchProps = {
  /** Only the caller changes it. A shared value moves the switch without a render. */
  value: boolean | SharedValue<boolean>;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Milliseconds for the full way from one side to the other.
   */
  duration?: number;
  trackColors?: { on: string; off: string };
  accessibilityLabel?: string;
  /** The state that a screen reader says, when `value` is a shared one. */
  checked?: boolean;
  disabled?: boolean;
};

const TRACK = { width: 44, height: 24 };
const defaultColors = { on: theme.colors.success[500], off: theme.colors.gray[400] };

/**
 * With a shared `value` the default of `checked` is false, since an object never equals `true`;
 * such a caller has to pass `checked` itself.
 */
export function Switch({
  value,
  onPress,
  style,
  duration = 400,
  trackColors = defaultColors,
  accessibilityLabel,
  checked = value === true,
  disabled,
}: SwitchProps) {
  const width = useSharedValue(TRACK.width);
  const height = useSharedValue(TRACK.height);
  // Reading a shared value in here makes this run again when it changes, so no render is needed.
  const progress = useDerivedValue(() =>
    withTiming((typeof value === "boolean" ? value : value.get()) ? 1 : 0, { duration }),
  );

  const track = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], [trackColors.off, trackColors.on]),
    borderRadius: height.get() / 2,
  }));
  // The track's padding cancels out of the distance: 44 - 24 = 20, the same as the inner width of
  // 40 less the thumb's 20.
  const thumb = useAnimatedStyle(() => ({
    transform: [{ translateX: progress.get() * (width.get() - height.get()) }],
    borderRadius: height.get() / 2,
  }));

  return (
    <Press
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ checked }}
      activeScale={1}
      disabled={disabled}
      onPress={onPress}
      style={{ borderRadius: 999, alignSelf: "flex-start", opacity: disabled ? 0.5 : 1 }}
    >
      <Animated.View
        onLayout={({ nativeEvent: { layout } }) => {
          // Replaces the starting size with the real one, which differs when `style` sets another
          // width or height.
          width.set(layout.width);
          height.set(layout.height);
        }}
        style={[{ alignItems: "flex-start", ...TRACK, padding: 2 }, style, track]}
      >
        <Animated.View style={[thumbStyle, thumb]} />
      </Animated.View>
    </Press>
  );
}

const thumbStyle: ViewStyle = {
  height: "100%",
  aspectRatio: 1,
  backgroundColor: theme.colors.background,
  boxShadow: "0px 2px 3.84px 0px rgba(0, 0, 0, 0.25)",
};
