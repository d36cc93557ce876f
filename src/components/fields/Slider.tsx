// Chooses a whole number between two others by a drag, a press on the track, or the arrow keys.
import { type ReactNode, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { arrowKeys } from "@/components/browser/arrowKeys";
import { clamp } from "@/core/utils/geometry";
import { createStyles, view } from "@/theme/createStyles";
import { uiKitTheme } from "@/theme/uiKitTheme";

type SliderProps = {
  label: string;
  min: number;
  /**
   * Has to be greater than min, because the thumb's place is divided by the difference.
   */
  max: number;
  value: number;
  disabled?: boolean;
  /** At every step, under the finger too. */
  onChange?: (value: number) => void;
  /** Once, when the finger lifts. */
  onRelease?: (value: number) => void;
  /** Drawn on the thumb. */
  thumb?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const THUMB = 24;

export function Slider({ label, min, max, value, disabled, onChange, onRelease, thumb, style }: SliderProps) {
  // How far the thumb can travel: the measured width less one thumb. It is 0 until the first
  // layout.
  const [way, setWay] = useState(0);
  // The value under the finger, undefined when no drag is on. It takes precedence over the value
  // prop, so the thumb follows the finger even if the caller only acts on release.
  const [dragged, setDragged] = useState<number>();
  const shown = dragged ?? value;
  // Points from the left end. The track is inset by half a thumb, so a fill of this width ends
  // under the thumb's centre.
  const place = ((shown - min) / (max - min)) * way;
  // Half a thumb is taken off so that the centre lands under the finger. From 0 to 10 on a slider
  // 224 wide, the way is 200: x = 112 gives 100 / 200 = 0.5, hence 5, and x = 5 is clamped to 0.
  // Before layout, 1 stands in for the way to avoid dividing by zero.
  const valueAt = (x: number) => Math.round(min + clamp((x - THUMB / 2) / (way || 1), 0, 1) * (max - min));

  const follow = ({ x }: { x: number }) => {
    setDragged(valueAt(x));
    // Movement within the same whole number is not reported.
    if (valueAt(x) !== shown) onChange?.(valueAt(x));
  };
  // Clearing the dragged value hands the display back to the value prop, so the caller has to have
  // stored the new number by then.
  const release = ({ x }: { x: number }) => {
    setDragged(undefined);
    onRelease?.(valueAt(x));
  };
  // Arrow keys and screen reader actions have no finger to lift, so each step reports a change and
  // a release together. At either end the clamped value equals the present one and nothing is
  // reported.
  const step = (direction: 1 | -1) => {
    const next = clamp(value + direction, min, max);
    if (disabled || next === value) return;
    onChange?.(next);
    onRelease?.(next);
  };
  // A minimum distance of 0 lets a plain press choose a value. The callbacks set React state,
  // hence runOnJS.
  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(!disabled)
    .minDistance(0)
    .onBegin(follow)
    .onUpdate(follow)
    .onFinalize(release);

  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        aria-disabled={disabled}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={shown}
        accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
        onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === "increment" ? 1 : -1)}
        {...arrowKeys(step)}
        onLayout={({ nativeEvent }) => setWay(nativeEvent.layout.width - THUMB)}
        style={[styles.slider, disabled && styles.disabled, style]}
      >
        <View style={styles.track}>
          <View style={[styles.filled, { width: place }]} />
        </View>
        <View style={[styles.thumb, { transform: [{ translateX: place }] }]}>{thumb}</View>
      </View>
    </GestureDetector>
  );
}

const styles = createStyles(({ colors, borderRadius }) => ({
  slider: view({ height: 36, justifyContent: "center", cursor: "pointer" }),
  disabled: view({ opacity: 0.5 }),
  track: view({
    height: 4,
    marginHorizontal: THUMB / 2,
    overflow: "hidden",
    borderRadius: borderRadius.full,
    backgroundColor: colors.gray[300],
  }),
  filled: view({ height: "100%", backgroundColor: uiKitTheme.colors.blue[600] }),
  thumb: view({
    position: "absolute",
    left: 0,
    width: THUMB,
    height: THUMB,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: borderRadius.full,
    backgroundColor: colors.background,
    boxShadow: "0px 0px 0px 1px rgba(16, 24, 40, 0.08), 0px 2px 6px 0px rgba(16, 24, 40, 0.25)",
    pointerEvents: "none",
  }),
}));
