// The floating bar under the main tabs: a pill with the tabs and a highlight that slides to the focused one, and
// beside it a round button that starts something new.
import type { BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { type LayoutRectangle, View } from "react-native";
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { springOf } from "@/animations/springOf";
import { TAB_BAR_NEW_HEIGHT, tabBarBottomPadding } from "@/components/layout/tabBarSpace";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import type { TabName } from "@/core/routes";
import { createStyles, view } from "@/theme/createStyles";
import { PlusButton } from "./PlusButton";
import { TabBarItem } from "./TabBarItem";
import type { TabIcon } from "./TabIconDrawing";
import { UnreadBadge } from "./UnreadBadge";

const TAB_BAR_BORDER_RADIUS = 35;
const TAB_BAR_PADDING_HORIZONTAL = 10;
const TAB_BAR_PADDING_VERTICAL = 4;
const TAB_BAR_MARGIN_HORIZONTAL = 12;
/**
 * How far the highlight reaches beyond its cell on each side. It must stay below the pill's own
 * padding of 10, or the highlight would touch the edge at the outer tabs; now 4 remain.
 */
const OVERLAY_HORIZONTAL_PADDING = 6;
const MAX_TAB_BAR_WIDTH = 400;

/**
 * A tab's place in this list is its index for measuring, while the focused index comes from the
 * navigator. Both orders must therefore agree with the `Tabs.Screen` entries in
 * `BottomTabNavigator`, or the highlight would stand under the wrong tab.
 */
const tabs: { name: TabName; label: string; icon: TabIcon; badge?: ReactNode }[] = [
  // The way to the notifications starts on the home.
  { name: "Home", label: "Home", icon: "house", badge: <UnreadBadge /> },
  { name: "Projects", label: "Projects", icon: "folder" },
  { name: "Olvo", label: "Designer", icon: "consultation" },
];

/**
 * Swells to `to` in `duration` milliseconds and springs back to 1, so a pulse that runs to its end
 * leaves the scale as it was.
 */
const pulse = (scale: SharedValue<number>, to: number, duration: number, tension: number) =>
  scale.set(withSequence(withTiming(to, { duration }), withSpring(1, springOf(tension, 7))));

export function AnimatedTabBar({ state, navigation }: BottomTabBarProps) {
  const { bottom } = useSafeAreaInsets();
  // A screen 420 wide gives a pill of 240. From a width of 700 on, the upper limit of 400 holds.
  const width = Math.min(useScreenDimensions().width / 1.75, MAX_TAB_BAR_WIDTH);
  const { reportCell, isReady, highlightStyle, pillStyle } = useHighlight(state.index);

  return (
    <View style={[styles.bar, { paddingBottom: tabBarBottomPadding(bottom) }]} pointerEvents="box-none">
      <Animated.View style={[styles.pill, { width }, pillStyle]} role="tablist">
        {isReady && <Animated.View style={[styles.highlight, highlightStyle]} />}
        {tabs.map((tab, index) => (
          <TabBarItem
            key={tab.name}
            {...tab}
            state={state}
            navigation={navigation}
            onLayout={(layout) => reportCell(index, layout)}
          />
        ))}
      </Animated.View>
      <PlusButton isConsultationFocused={state.routeNames[state.index] === "Olvo"} />
    </View>
  );
}

/** Follows the focused cell. Nothing shows until every cell has been measured; the first place is taken at once. */
function useHighlight(focused: number) {
  // Keyed by the tab's index. Each report makes a new object, and the effect below relies on that
  // to tell a new layout from a mere change of focus.
  const [cells, setCells] = useState<Record<number, LayoutRectangle>>({});
  const isReady = Object.keys(cells).length === tabs.length;
  const left = useSharedValue(0);
  const width = useSharedValue(0);
  const highlightScale = useSharedValue(1);
  const pillScale = useSharedValue(1);
  const placedAt = useRef<typeof cells>(undefined);

  useEffect(() => {
    const cell = cells[focused];
    if (!isReady || !cell) return;
    // A cell's `x` is counted from the pill's edge. In a pill of 240 the padding and two gaps
    // leave 204, so each cell is 68 wide; the first, at 10, gives a highlight at 4 that is 80
    // wide.
    const to = {
      left: cell.x - OVERLAY_HORIZONTAL_PADDING,
      width: cell.width + 2 * OVERLAY_HORIZONTAL_PADDING,
    };
    const slide = springOf(120, 10);
    // True for the first placing, when the ref is still undefined, and after any new measurement,
    // such as a turned screen. The highlight then jumps, because sliding from a place in the old
    // layout would show it between the cells.
    const isNewLayout = placedAt.current !== cells;
    left.set(isNewLayout ? to.left : withSpring(to.left, slide));
    width.set(isNewLayout ? to.width : withSpring(to.width, slide));
    // Both pulses run on a jump as well as on a slide. The highlight swells much more than the
    // pill, 1.18 against 1.02.
    pulse(pillScale, 1.02, 50, 250);
    pulse(highlightScale, 1.18, 60, 140);
    // Noted only after the comparison above; set any earlier, each move would count as a slide.
    placedAt.current = cells;
  }, [cells, focused, isReady, left, width, pillScale, highlightScale]);

  return {
    isReady,
    // Several cells can report before the next render. Building on `known` keeps them all, where
    // the `cells` of this render would let the last report overwrite the others.
    reportCell: (index: number, layout: LayoutRectangle) =>
      setCells((known) => ({ ...known, [index]: layout })),
    highlightStyle: useAnimatedStyle(() => ({
      left: left.get(),
      width: width.get(),
      transform: [{ scale: highlightScale.get() }],
    })),
    pillStyle: useAnimatedStyle(() => ({ transform: [{ scale: pillScale.get() }] })),
  };
}

const styles = createStyles(() => ({
  bar: view({
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: "row",
    justifyContent: "center",
    gap: 12,
    paddingHorizontal: TAB_BAR_MARGIN_HORIZONTAL,
  }),
  pill: view({
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    height: TAB_BAR_NEW_HEIGHT,
    paddingHorizontal: TAB_BAR_PADDING_HORIZONTAL,
    borderRadius: TAB_BAR_BORDER_RADIUS,
    backgroundColor: "#FFFFFF",
    boxShadow: "0px 4px 16px 0px rgba(16, 24, 40, 0.16)",
    overflow: "hidden",
  }),
  highlight: view({
    position: "absolute",
    top: TAB_BAR_PADDING_VERTICAL,
    bottom: TAB_BAR_PADDING_VERTICAL,
    borderRadius: 32,
    borderWidth: 0.5,
    borderColor: "#BEDBFF",
    backgroundColor: "#EFF6FF",
  }),
}));
