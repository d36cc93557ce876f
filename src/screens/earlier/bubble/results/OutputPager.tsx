// Pages of the window's width, of which only the one in view and its neighbours are drawn. It moves by a pan of its
// own: a list tells nothing of a pull past its end.
import { type ReactNode, useEffect } from "react";
import { useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { Icon } from "@/components/icons/Icon";
import { coveredIf } from "@/components/overlays/coveredIf";
import { Text } from "@/components/text/Text";
import { runHaptic } from "@/core/device/haptics";
import { clamp } from "@/core/utils/geometry";
import { colors } from "@/theme/colors";
import { createStyles, text, view } from "@/theme/createStyles";

/** The share of the finger's way that the pages follow past either end. */
const GIVE = 0.6;
/** How far past the end the tab is fully out. */
const FULL_PULL = 71;
/** A flick counts as far as it would go on in this time. */
const FLICK_SECONDS = 0.25;
/** The share of its width by which a page must move to be turned. */
const TURN_SHARE = 0.3;

const glide = { duration: 280, easing: Easing.out(Easing.cubic) };

type OutputPagerProps = {
  keys: (string | undefined)[];
  index: number;
  height: number;
  enabled: boolean;
  renderPage: (index: number) => ReactNode;
  onSelect: (index: number) => void;
  /** Without it no tab comes out. */
  onPullPastEnd?: () => void;
};

export function OutputPager({
  keys,
  index,
  height,
  enabled,
  renderPage,
  onSelect,
  onPullPastEnd,
}: OutputPagerProps) {
  const { width } = useWindowDimensions();
  const offset = useSharedValue(index * width);
  /** Where the pages rest, or are gliding to. */
  const rest = useSharedValue(index * width);
  const isArmed = useSharedValue(false);
  const last = keys.length - 1;
  const end = last * width;
  const offersTab = onPullPastEnd !== undefined;

  useEffect(() => {
    if (rest.get() === index * width) return;
    rest.set(index * width);
    offset.set(index * width);
  }, [index, width, rest, offset]);

  const pan = Gesture.Pan()
    .enabled(enabled && last >= 0)
    .maxPointers(1)
    .activeOffsetX([-10, 10])
    .onUpdate(({ translationX }) => {
      const wanted = index * width - translationX;
      const inside = clamp(wanted, 0, end);
      offset.set(inside + (wanted - inside) * GIVE);
      const isOut = offersTab && (wanted - inside) * GIVE >= FULL_PULL;
      if (isOut !== isArmed.get()) scheduleOnRN(runHaptic);
      isArmed.set(isOut);
    })
    .onEnd(({ velocityX }, isLetGo) => {
      const moved = (offset.get() - velocityX * FLICK_SECONDS) / width - index;
      const page = isLetGo && Math.abs(moved) > TURN_SHARE ? clamp(index + Math.sign(moved), 0, last) : index;
      rest.set(page * width);
      offset.set(withTiming(page * width, glide));
      scheduleOnRN(onSelect, page);
      if (isLetGo && isArmed.get() && onPullPastEnd) scheduleOnRN(onPullPastEnd);
      isArmed.set(false);
    });

  const track = useAnimatedStyle(() => ({ transform: [{ translateX: -offset.get() }] }));
  const tab = useAnimatedStyle(() => {
    const pull = offset.get() - end;
    const progress = 0.14 + clamp(pull, 0, FULL_PULL) / 100;
    return {
      opacity: pull > 0 ? 1 : 0,
      transform: [{ scale: progress }, { translateX: -40 - progress * 50 }],
    };
  });

  const near = [index - 1, index, index + 1].filter((page) => page >= 0 && page <= last);
  return (
    <GestureDetector gesture={pan}>
      <View role="group" aria-label="Results" collapsable={false} style={[styles.frame, { height }]}>
        <Animated.View style={[styles.track, { width: keys.length * width }, track]}>
          {near.map((page) => (
            <View
              key={keys[page]}
              {...coveredIf(page !== index)}
              style={[styles.page, { left: page * width, width }]}
            >
              {renderPage(page)}
            </View>
          ))}
        </Animated.View>
        {offersTab && last >= 0 && (
          <Animated.View aria-hidden style={[styles.tab, tab]}>
            <Icon name="sparkles" size={16} color="white" />
            <Text style={styles.tabText}> Swipe to Renovate</Text>
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = createStyles(({ fontFamily }) => ({
  frame: view({ overflow: "hidden" }),
  track: view({ flex: 1 }),
  page: view({ position: "absolute", top: 0, bottom: 0, alignItems: "center", justifyContent: "center" }),
  tab: view({
    position: "absolute",
    top: "45%",
    right: -90,
    width: 96,
    flexDirection: "row",
    alignItems: "center",
    gap: 2,
    paddingVertical: 10,
    paddingLeft: 8,
    borderTopLeftRadius: 24,
    borderBottomLeftRadius: 24,
    backgroundColor: colors.secondary,
    pointerEvents: "none",
  }),
  tabText: text({
    width: 52,
    fontSize: 10.5,
    lineHeight: 13,
    fontFamily: fontFamily.semibold,
    color: "white",
  }),
}));
