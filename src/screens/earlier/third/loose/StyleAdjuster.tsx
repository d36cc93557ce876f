// A square pad between two pairs of opposite qualities. Its values are fractions of the pad, from the top left.
import { type TextStyle, useWindowDimensions, View, type ViewStyle } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { clamp } from "@/core/utils/geometry";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Used twice: taken off both sides of the window width to size the pad, and as padding around it,
 * where the labels lie.
 */
const MARGIN = 40;
const CIRCLE_SIZE = 24;
const LABEL = { width: 120, height: 20, inset: 8 };

/**
 * The index of the last line, not the number of lines: 0 to 8 makes nine lines each way, so 81
 * dots.
 */
const LAST_LINE = 8;
const lines = Array.from({ length: LAST_LINE + 1 }, (_, line) => line);
const isOuter = (line: number) => line === 0 || line === LAST_LINE;

/** A label is turned about its middle, so one at the side starts further out than it shows. */
const sideInset = LABEL.inset - (LABEL.width - LABEL.height) / 2;
/**
 * For the side labels the inset is 8 - (120 - 20) / 2 = -42. Unturned, the box runs from -42 to 78
 * with its middle at 18; turned, it is 20 wide and runs from 8 to 28, the same inset as at the
 * top.
 */
const labels: [string, TextStyle][] = [
  ["Realistic", { top: LABEL.inset }],
  ["Abstract", { bottom: LABEL.inset }],
  ["Minimalist", { left: sideInset, transform: [{ rotate: "-90deg" }] }],
  ["Maximalist", { right: sideInset, transform: [{ rotate: "90deg" }] }],
];

type StyleAdjusterProps = {
  /** Called on every move of the handle. */
  onValueChange?: (x: number, y: number) => void;
  defaultX?: number;
  defaultY?: number;
};

/**
 * The defaults only set the starting point. The shared values keep what they hold, so changing
 * these props later does not move the handle.
 */
export function StyleAdjuster({ onValueChange, defaultX = 0.5, defaultY = 0.5 }: StyleAdjusterProps) {
  // A window 390 wide gives a pad of 310.
  const GRID_SIZE = useWindowDimensions().width - 2 * MARGIN;
  const value = useSharedValue({ x: defaultX, y: defaultY });
  // The gesture reports its movement since the drag began, so it is added to the value held at
  // that moment. Added to the latest value, the same distance would count again on every update.
  const dragStart = useSharedValue({ x: defaultX, y: defaultY });
  // The gesture callbacks run on the UI thread, so the haptic is sent back through scheduleOnRN.
  const tick = () => runHaptic();

  const drag = Gesture.Pan()
    .minDistance(0)
    .onBegin(() => {
      dragStart.set(value.get());
      scheduleOnRN(tick);
    })
    .onUpdate(({ translationX, translationY }) => {
      // On a pad of 310, starting at 0.5, a drag of 62 to the right gives 0.7. A drag of 200 would
      // give about 1.15 and is held at 1.
      const x = clamp(dragStart.get().x + translationX / GRID_SIZE, 0, 1);
      const y = clamp(dragStart.get().y + translationY / GRID_SIZE, 0, 1);
      value.set({ x, y });
      // The handle has its new value already, so it does not wait for the callback on the other
      // thread.
      if (onValueChange) scheduleOnRN(onValueChange, x, y);
    })
    .onFinalize(() => scheduleOnRN(tick));

  // Turns the fractions back into pixels: 0.5 on a pad of 310 moves the handle by 155.
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: value.get().x * GRID_SIZE }, { translateY: value.get().y * GRID_SIZE }],
  }));
  // Eight gaps span the pad, 38.75 each at 310. Dots on the border are drawn stronger than those
  // inside.
  const dot = (row: number, column: number): ViewStyle => ({
    top: (row * GRID_SIZE) / LAST_LINE,
    left: (column * GRID_SIZE) / LAST_LINE,
    opacity: isOuter(row) || isOuter(column) ? 0.8 : 0.3,
  });

  return (
    <View style={styles.area}>
      {labels.map(([name, place]) => (
        <Text key={name} style={[styles.label, place]}>
          {name}
        </Text>
      ))}
      <View style={[styles.pad, { width: GRID_SIZE, height: GRID_SIZE }]}>
        {lines.flatMap((row) =>
          lines.map((column) => <View key={`${row}-${column}`} style={[styles.dot, dot(row, column)]} />),
        )}
        <GestureDetector gesture={drag}>
          <Animated.View accessible role="img" aria-label="Style handle" style={[styles.handle, moved]} />
        </GestureDetector>
      </View>
    </View>
  );
}

/**
 * A second name for the same component, so a change to one is a change to both.
 */
export const RenLevelBoard = StyleAdjuster;

/**
 * The handle starts half its size, 12, above and left of the corner, so that its middle and not
 * its edge marks the value.
 */
const styles = createStyles(({ borderRadius, fontFamily, shadows }) => ({
  area: view({ alignSelf: "center", alignItems: "center", justifyContent: "center", padding: MARGIN }),
  pad: view({ borderRadius: borderRadius.xxl, backgroundColor: "white", ...shadows.base }),
  dot: view({ position: "absolute", width: 4, height: 4, borderRadius: 2, backgroundColor: "black" }),
  handle: view({
    position: "absolute",
    top: -CIRCLE_SIZE / 2,
    left: -CIRCLE_SIZE / 2,
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderWidth: 2,
    borderColor: "white",
    borderRadius: CIRCLE_SIZE / 2,
    backgroundColor: "#0066FF",
    ...shadows.lg,
  }),
  label: text({
    position: "absolute",
    width: LABEL.width,
    fontSize: 16,
    lineHeight: LABEL.height,
    fontFamily: fontFamily.medium,
    color: "black",
    textAlign: "center",
  }),
}));
