// The rectangle tool: the user moves it over the picture and drags its corner.
import { useEffect, useId } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { LinearGradient } from "expo-linear-gradient";
import Svg, { Rect } from "react-native-svg";
import { scheduleOnRN } from "react-native-worklets";
import { runHaptic } from "@/core/device/haptics";
import { clamp, type Size } from "@/core/utils/geometry";
import { createStyles, view } from "@/theme/createStyles";
import { Icon } from "@/components/icons/Icon";
import { DotTexture } from "./DotTexture";
import { isTooLarge, type SelectionBounds } from "./selectionGeometry";
import { warnOfLargeArea } from "./warnOfArea";

/**
 * The least width and height, in points, that a drag of the handle can give.
 */
const SMALLEST_SIDE = 50;
const HANDLE = 44;
/**
 * The border's width also carries the held state: `areaStyle` takes its colour from it and
 * `handleStyle` the handle's scale, so animating this one value moves all three.
 */
const BORDER = { resting: 2, held: 5 };
/** The animation library's own is so stiff and heavy that it would swing for seconds. */
const spring = { mass: 1, stiffness: 100 };

type RectangleSelectionProps = {
  isActive: boolean;
  initialWidth?: number;
  initialHeight?: number;
  imageDimensions: Size;
  loading: boolean;
  /** Called at the end of every touch. */
  onSelectionComplete: (bounds: SelectionBounds) => void;
};

/**
 * Cuts the size to the box before centring, so neither offset is negative. A 250 by 200 wish in a
 * box of 200 by 300 becomes 200 by 200 at x 0, y 50.
 */
const centred = (width: number, height: number, box: Size): SelectionBounds => {
  const size = { width: Math.min(width, box.width), height: Math.min(height, box.height) };
  return { ...size, x: (box.width - size.width) / 2, y: (box.height - size.height) / 2 };
};

export function RectangleSelection({
  isActive,
  initialWidth = 250,
  initialHeight = 200,
  imageDimensions: box,
  loading,
  onSelectionComplete,
}: RectangleSelectionProps) {
  const texture = useId();
  const first = centred(initialWidth, initialHeight, box);
  // A shared value takes its initial value on the first render only. Later renders work out
  // `first` again without moving the rectangle.
  const rect = useSharedValue(first);
  /** As it was when the touch began. */
  const before = useSharedValue(first);
  const borderWidth = useSharedValue(BORDER.resting);
  const sheen = useSharedValue(0);
  const visibility = useSharedValue(isActive ? 1 : 0);
  const canMove = isActive && !loading;

  // An inactive rectangle is faded out, not unmounted, so its place and size are still there when
  // it becomes active again.
  useEffect(() => {
    visibility.set(withTiming(isActive ? 1 : 0));
  }, [isActive, visibility]);

  useEffect(() => {
    if (!loading) return;
    // -1 repeats without end and `true` runs every second pass backwards, so the sheen swells and
    // fades without a jump.
    sheen.set(withRepeat(withTiming(1, { duration: 1200 }), -1, true));
    borderWidth.set(withRepeat(withTiming(BORDER.held, { duration: 800 }), -1, true));
    // Setting a plain value cancels the endless animation that runs on it. Without this the pulse
    // would go on after loading ends.
    return () => {
      sheen.set(0);
      borderWidth.set(BORDER.resting);
    };
  }, [loading, sheen, borderWidth]);

  // `changeX` and `changeY` count from the previous event, so they are added to the current place.
  // In a box 300 wide a rectangle 250 wide can have x from 0 to 50: at 40, a change of 20 ends at
  // 50.
  const move = Gesture.Pan()
    .enabled(canMove)
    .minDistance(0)
    .onChange(({ changeX, changeY }) => {
      const { x, y, width, height } = rect.get();
      rect.set({
        width,
        height,
        x: clamp(x + changeX, 0, box.width - width),
        y: clamp(y + changeY, 0, box.height - height),
      });
    })
    .onFinalize(() => scheduleOnRN(onSelectionComplete, rect.get()));

  // Gesture callbacks run as worklets on the UI thread, so haptics, warnings and the caller's
  // function go through `scheduleOnRN`.
  const resize = Gesture.Pan()
    .enabled(canMove)
    .minDistance(0)
    .onBegin(() => {
      // Kept for two uses: `onUpdate` measures from it, and a refused size springs back to it.
      before.set(rect.get());
      borderWidth.set(withSpring(BORDER.held, { ...spring, damping: 50 }));
      scheduleOnRN(runHaptic);
    })
    .onUpdate(({ translationX, translationY }) => {
      // Translations count from the start of the touch, so they are added to `before`; added to
      // `rect` they would pile up with each event. With x 25 and width 250 in a box 300 wide, a
      // pull of 60 gives 310, cut to 275.
      const { x, y, width, height } = before.get();
      rect.set({
        x,
        y,
        width: clamp(width + translationX, SMALLEST_SIDE, box.width - x),
        height: clamp(height + translationY, SMALLEST_SIDE, box.height - y),
      });
    })
    .onFinalize(() => {
      borderWidth.set(withSpring(BORDER.resting, { ...spring, damping: 50 }));
      scheduleOnRN(runHaptic);
      // In a box of 300 by 400 the limit is 84,000 square points, so 275 by 310, which is 85,250,
      // is refused. The caller is then not told, and what it last received still fits the restored
      // rectangle.
      if (isTooLarge(rect.get(), box)) {
        // With mass 1 and stiffness 100 a spring stops overshooting at damping 20. At 15 the
        // rectangle swings a little past its old size, while the border's 50 settles without a
        // swing.
        rect.set(withSpring(before.get(), { ...spring, damping: 15 }));
        scheduleOnRN(warnOfLargeArea);
      } else scheduleOnRN(onSelectionComplete, rect.get());
    });

  const areaStyle = useAnimatedStyle(() => {
    const { x, y, width, height } = rect.get();
    const border = borderWidth.get();
    return {
      left: x,
      top: y,
      width,
      height,
      opacity: visibility.get(),
      borderWidth: border,
      borderColor: interpolateColor(border, [2, 4], ["rgba(255, 255, 255, 0.4)", "rgba(255, 255, 255, 1)"]),
    };
  });
  // Half the handle's size is taken off so that its middle lies on the bottom right corner: x 25
  // and width 250 put its left edge at 253.
  const handleStyle = useAnimatedStyle(() => {
    const { x, y, width, height } = rect.get();
    return {
      left: x + width - HANDLE / 2,
      top: y + height - HANDLE / 2,
      opacity: visibility.get(),
      transform: [{ scale: interpolate(borderWidth.get(), [BORDER.resting, BORDER.held], [1, 1.5]) }],
    };
  });
  const sheenStyle = useAnimatedStyle(() => ({ opacity: sheen.get() }));

  // The handle is a sibling of the area, not a child, because the area hides its overflow and
  // would cut off the part of the handle outside the corner.
  return (
    <>
      <GestureDetector gesture={move}>
        <Animated.View
          accessible={isActive}
          aria-hidden={!isActive}
          accessibilityLabel="Selection area. Drag to move the selection rectangle"
          accessibilityHint="Drag the selection rectangle to reposition it on the image"
          pointerEvents={isActive ? "auto" : "none"}
          style={[styles.area, areaStyle]}
        >
          <Svg aria-hidden width="100%" height="100%">
            <DotTexture id={texture} />
            <Rect width="100%" height="100%" fill={`url(#${texture})`} />
          </Svg>
          <Animated.View aria-hidden style={[StyleSheet.absoluteFill, sheenStyle]}>
            <LinearGradient
              colors={["transparent", "rgba(255, 255, 255, 0.1)", "transparent"]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 1 }}
              style={StyleSheet.absoluteFill}
            />
          </Animated.View>
        </Animated.View>
      </GestureDetector>
      {canMove && (
        <GestureDetector gesture={resize}>
          <Animated.View
            accessible
            accessibilityRole="button"
            accessibilityLabel="Resize selection"
            accessibilityHint="Drag to resize the selection area"
            style={[styles.handle, handleStyle]}
          >
            <View style={styles.knob}>
              <Icon name="arrow-forward" size={20} color="white" />
            </View>
          </Animated.View>
        </GestureDetector>
      )}
    </>
  );
}

const styles = createStyles((theme) => ({
  area: view({
    position: "absolute",
    overflow: "hidden",
    borderRadius: theme.borderRadius.lg,
    backgroundColor: "rgba(0, 0, 0, 0.3)",
  }),
  handle: view({
    position: "absolute",
    width: HANDLE,
    height: HANDLE,
    alignItems: "center",
    justifyContent: "center",
  }),
  // Dark, since at the picture's edge half of it lies on white.
  knob: view({
    padding: 3,
    borderRadius: theme.borderRadius.full,
    backgroundColor: "rgba(0, 0, 0, 0.55)",
    transform: [{ rotate: "45deg" }],
  }),
}));
