// The floating create button. It shrinks to its plus while the list is scrolled down, and grows on the way back.
import { useEffect, useRef, useState } from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, useWindowDimensions } from "react-native";
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from "react-native-reanimated";
import { Press } from "@/components/buttons/Press";
import { Icon } from "@/components/icons/Icon";
import { Text } from "@/components/text/Text";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { clamp } from "@/core/utils/geometry";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";
import { CREATE_A_POST } from "./boardOptions";

/**
 * BUTTON_MARGIN is taken from the window width as a whole, so a centred full button leaves 24 on
 * each side.
 */
const UI_CONSTANTS = {
  FLOATING_BUTTON_BOTTOM: 20,
  FLOATING_BUTTON_MIN_HEIGHT: 50,
  ICON_SIZE: 20,
  BUTTON_MARGIN: 48,
  COMPACT_WIDTH: 100,
  COMPACT_OFFSET: 70,
  ROTATION_DEGREES: 360,
  ICON_SCALE_COMPACT: 1.4,
  ICON_SCALE_EXPANDED: 1,
  TEXT_MARGIN_COMPACT: -140,
  TEXT_MARGIN_EXPANDED: 0,
  TEXT_MARGIN_LEFT: 4,
};
const ui = UI_CONSTANTS;

const WIDTH_PER_SCROLLED_POINT = 8;
const SETTLE_DELAY_MS = 200;
/**
 * With this damping the spring runs a little past its target before it settles, so the width can
 * briefly leave the range from compact to full.
 */
const spring = { damping: 17, stiffness: 200, mass: 1 };

/**
 * Turns scroll events into a button width between COMPACT_WIDTH and the full width. The width is a
 * shared value and the bookkeeping sits in refs, so scrolling causes no render.
 */
export function useCollapsingWidth() {
  const fullWidth = useWindowDimensions().width - ui.BUTTON_MARGIN;
  const buttonWidth = useSharedValue(fullWidth);
  // A rotation or resize changes fullWidth; without this the button would keep the width of the
  // old window. It jumps there without a spring, also from the compact state.
  useEffect(() => buttonWidth.set(fullWidth), [buttonWidth, fullWidth]);
  const lastOffset = useRef(0);
  const settling = useRef(0);
  const { scheduleTimeout, clearManagedTimeout } = useManagedTimeouts();
  const moveTo = (width: number) =>
    buttonWidth.set(withSpring(clamp(width, ui.COMPACT_WIDTH, fullWidth), spring));

  const onScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const change = contentOffset.y - lastOffset.current;
    // A browser repeats the last offset when scrolling ends.
    if (change === 0) return;
    lastOffset.current = contentOffset.y;
    // At the top, or pulled beyond it, the full width is asked for. Elsewhere, in a window 390
    // wide (full 342), 10 points down ask for 342 - 80 = 262; that is above the midpoint of 221,
    // so the button settles back to 342. With 20 points down it asks for 182 and settles at 100.
    const wanted = contentOffset.y <= 0 ? fullWidth : buttonWidth.get() - WIDTH_PER_SCROLLED_POINT * change;
    moveTo(wanted);
    // It never comes to rest half way, where its label is cut.
    const nearerEnd = wanted < (ui.COMPACT_WIDTH + fullWidth) / 2 ? ui.COMPACT_WIDTH : fullWidth;
    // Each event replaces the waiting timer, so the button settles only after 200 ms without a
    // scroll.
    clearManagedTimeout(settling.current);
    settling.current = scheduleTimeout(() => moveTo(nearerEnd), SETTLE_DELAY_MS);
  };
  return { buttonWidth, onScroll };
}

type SubmitRequestButtonProps = {
  onPress: () => void;
  buttonWidth?: SharedValue<number>;
  buttonText?: string;
};

export function SubmitRequestButton(props: SubmitRequestButtonProps) {
  const { onPress, buttonWidth, buttonText = CREATE_A_POST } = props;
  const windowWidth = useWindowDimensions().width;
  // Must match the full width in useCollapsingWidth, or the styles would miss their open state at
  // the widest point. Without a buttonWidth the button simply stays open.
  const fullWidth = windowWidth - ui.BUTTON_MARGIN;
  const range = [ui.COMPACT_WIDTH, fullWidth];
  // The label gives up exactly its own width, so that the plus ends in the middle whatever the text.
  const [compactMargin, setCompactMargin] = useState(ui.TEXT_MARGIN_COMPACT);

  const frame = useAnimatedStyle(() => {
    const width = buttonWidth?.get() ?? fullWidth;
    // In a parent as wide as a 390 window, the compact button moves 125 right of centre and spans
    // 270 to 370. The clamp keeps a spring overshoot from carrying it further.
    const translateX = interpolate(width, range, [windowWidth / 2 - ui.COMPACT_OFFSET, 0], "clamp");
    return { width, transform: [{ translateX }] };
  });
  const icon = useAnimatedStyle(() => {
    const width = buttonWidth?.get() ?? fullWidth;
    return {
      transform: [
        { rotate: `${interpolate(width, range, [ui.ROTATION_DEGREES, 0], "clamp")}deg` },
        { scale: interpolate(width, range, [ui.ICON_SCALE_COMPACT, ui.ICON_SCALE_EXPANDED]) },
      ],
    };
  });
  // For a label 130 wide the right margin goes from 0 to -130 as the button shrinks, so the label
  // takes no room once it has faded out.
  const label = useAnimatedStyle(() => {
    const width = buttonWidth?.get() ?? fullWidth;
    return {
      opacity: interpolate(width, range, [0, 1]),
      marginRight: interpolate(width, range, [compactMargin, ui.TEXT_MARGIN_EXPANDED]),
    };
  });

  return (
    <Animated.View style={[styles.frame, frame]}>
      <Press accessibilityLabel={buttonText} onPress={onPress} style={styles.button}>
        <Animated.View style={icon}>
          <Icon name="plus" size={ui.ICON_SIZE} color={colors.white} />
        </Animated.View>
        <Animated.View
          onLayout={({ nativeEvent }) => setCompactMargin(-nativeEvent.layout.width)}
          style={label}
        >
          <Text numberOfLines={1} style={styles.label}>
            {buttonText}
          </Text>
        </Animated.View>
      </Press>
    </Animated.View>
  );
}

const styles = createStyles(({ borderRadius, textVariants, fontFamily, shadows }) => ({
  frame: view({ position: "absolute", bottom: ui.FLOATING_BUTTON_BOTTOM, alignSelf: "center" }),
  button: view({
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    minHeight: ui.FLOATING_BUTTON_MIN_HEIGHT,
    borderRadius: borderRadius.xxl + 1,
    overflow: "hidden",
    backgroundColor: colors.black,
    ...shadows.lg,
  }),
  label: text({
    ...textVariants.sm,
    marginLeft: ui.TEXT_MARGIN_LEFT,
    color: colors.white,
    fontFamily: fontFamily.bold,
  }),
}));
