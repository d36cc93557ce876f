// Two pictures of one size on top of each other, and a divider to drag across them: "before" shows left of it, "after"
// right of it.
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { Platform, type StyleProp, useWindowDimensions, View, type ViewStyle } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { clamp } from "@/core/utils/geometry";
import { createStyles, text, view } from "@/theme/createStyles";
import { fontFamily } from "@/theme/tokens";
import { uiKitTheme } from "@/theme/uiKitTheme";
import { arrowKeys } from "@/components/browser/arrowKeys";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";

type ComparisonSliderProps = {
  before: ReactNode;
  after: ReactNode;
  /** Of the component and of both pictures; the window's when left out. */
  width?: number;
  style?: StyleProp<ViewStyle>;
  /** Each time it turns true, the divider jumps back to the middle. */
  triggerAnimation?: boolean;
  leftSubText?: string;
  rightSubText?: string;
  /** Sweeps the divider across once when the pictures appear. */
  animateLeftToRightAndMiddle?: boolean;
  /** The scale of a zooming view around it. */
  zoom?: SharedValue<number>;
};

/** A browser measures touches in the window's points, a phone in the view's own. */
const isTouchScaled = Platform.OS === "web";

const SWEEP_MS = 800;
const RETURN_MS = 400;
const HANDLE = 42;
/** How near a finger catches the divider. At the picture's edge half of the handle is out of reach. */
const REACH = HANDLE;
/** Share of the width that one key press moves the divider by. */
const KEY_STEP = 0.05;
/** Below this width, labels with a second line would run into each other. */
const NARROW = 240;

export function ComparisonSlider({
  before,
  after,
  width: givenWidth,
  style,
  triggerAnimation,
  leftSubText,
  rightSubText,
  animateLeftToRightAndMiddle,
  zoom,
}: ComparisonSliderProps) {
  const window = useWindowDimensions();
  const width = givenWidth ?? window.width;
  const divider = useSharedValue(animateLeftToRightAndMiddle ? 0 : width / 2);
  /** How far the divider stands from the finger. */
  const grip = useSharedValue(0);
  const [percent, setPercent] = useState(50);

  const sweep = useEffectEvent(() => {
    if (!width) return;
    divider.set(
      withSequence(withTiming(width, { duration: SWEEP_MS }), withTiming(width / 2, { duration: RETURN_MS })),
    );
  });
  const centre = useEffectEvent(() => {
    if (!width) return;
    divider.set(width / 2);
    scheduleOnRN(setPercent, 50);
  });
  useEffect(() => {
    if (animateLeftToRightAndMiddle) sweep();
  }, [animateLeftToRightAndMiddle]);
  useEffect(() => {
    if (triggerAnimation) centre();
  }, [triggerAnimation]);

  const placeOf = ({ x }: { x: number }) => {
    "worklet";
    return isTouchScaled && zoom ? x / zoom.get() : x;
  };
  const follow = (finger: { x: number }) => {
    "worklet";
    divider.set(clamp(grip.get() + placeOf(finger), 0, width));
  };
  const announce = () => {
    "worklet";
    scheduleOnRN(setPercent, Math.round((divider.get() / width) * 100));
  };
  const step = (direction: 1 | -1) => {
    // On a phone a value that was just set is not yet there to be read.
    const position = clamp(divider.get() + direction * width * KEY_STEP, 0, width);
    divider.set(position);
    setPercent(Math.round((position / width) * 100));
  };

  // It listens on the whole picture, and so learns of a second finger: two are for a zooming view around it.
  const drag = Gesture.Pan()
    .maxPointers(1)
    // A finger that goes up or down first belongs to what lies around the pictures.
    .activeOffsetX([-4, 4])
    .failOffsetY([-10, 10])
    // The translation leaves out the way to the first offset, which is most of a quick swipe.
    .onTouchesDown(({ changedTouches: [finger] }, gesture) => {
      grip.set(divider.get() - placeOf(finger!));
      if (Math.abs(grip.get()) > REACH) gesture.fail();
    })
    .onStart(follow)
    .onUpdate(follow)
    .onEnd(announce);

  // The window that clips moves one way and its picture the other, so that no frame needs a new layout.
  const beforeStyle = useAnimatedStyle(() => ({ transform: [{ translateX: divider.get() - width }] }));
  const pictureStyle = useAnimatedStyle(() => ({ transform: [{ translateX: width - divider.get() }] }));
  const dividerStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: divider.get() }],
  }));

  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View style={[styles.container, { width }, style]}>
        <View style={[styles.after, { width }]}>
          <Label name="After" subText={rightSubText} side="right" isNarrow={width < NARROW} />
          {after}
        </View>
        <Animated.View style={[styles.before, beforeStyle]}>
          <Animated.View style={[{ width }, pictureStyle]}>
            <Label name="Before" subText={leftSubText} side="left" isNarrow={width < NARROW} />
            {before}
          </Animated.View>
        </Animated.View>
        <Animated.View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel="Compare before and after"
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={percent}
          accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
          onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === "increment" ? 1 : -1)}
          {...arrowKeys(step)}
          style={[styles.grip, dividerStyle]}
        >
          <View style={styles.line} />
          <View style={styles.handle}>
            <Icon name="triangle" size={10} color="black" style={{ transform: [{ rotate: "90deg" }] }} />
            <Icon name="triangle" size={10} color="black" style={{ transform: [{ rotate: "-90deg" }] }} />
          </View>
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

type LabelProps = { name: string; subText?: string; side: "left" | "right"; isNarrow: boolean };

function Label({ name, subText, side, isNarrow }: LabelProps) {
  const isTight = isNarrow && Boolean(subText);
  const words = [styles.words, { fontFamily: name === "Before" ? fontFamily.semibold : fontFamily.bold }];
  return (
    <View style={[styles.label, { [side]: isTight ? 2 : 20 }]}>
      <View style={styles.pill}>
        <Text style={words}>{name}</Text>
      </View>
      {subText ? <Text style={[words, styles.subText, isTight && styles.tight]}>{subText}</Text> : null}
    </View>
  );
}

const styles = createStyles(() => ({
  container: view({ flexDirection: "row", alignItems: "stretch" }),
  after: view({ position: "absolute", top: 0, bottom: 0 }),
  before: view({ overflow: "hidden", pointerEvents: "box-none" }),
  label: view({ position: "absolute", top: 10, zIndex: 1, alignItems: "center", gap: uiKitTheme.space(1) }),
  pill: view({
    paddingVertical: 5,
    paddingHorizontal: 10,
    backgroundColor: "rgba(0,0,0,0.5)",
    borderRadius: 50,
  }),
  // White letters alone would be lost on a bright picture.
  subText: text({
    paddingHorizontal: 6,
    borderRadius: uiKitTheme.radii.md,
    backgroundColor: "rgba(0,0,0,0.35)",
  }),
  tight: text({ paddingHorizontal: 2, fontSize: 10 }),
  words: text({ fontSize: uiKitTheme.fontSizes.xs, color: "white" }),
  // As wide as the handle, so that the thin line is easy to catch.
  grip: view({
    position: "absolute",
    left: -HANDLE / 2,
    top: 0,
    bottom: 0,
    width: HANDLE,
    alignItems: "center",
    justifyContent: "flex-end",
    cursor: "pointer",
  }),
  line: view({ position: "absolute", top: 0, bottom: 0, width: 2, backgroundColor: "white" }),
  handle: view({
    width: HANDLE,
    height: HANDLE,
    marginBottom: uiKitTheme.space(12),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: HANDLE / 2,
    backgroundColor: "white",
  }),
}));
