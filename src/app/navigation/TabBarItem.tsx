/*
 * Draws one cell of the tab bar and moves to its tab when pressed. The cell finds its own place in
 * the navigator's state by name, and from that come its colour, its selected state and the route
 * it opens. It also reports its measured place, which the bar needs for its highlight.
 */
import type { BottomTabBarProps } from "@react-navigation/bottom-tabs";
import type { ReactNode } from "react";
import type { LayoutRectangle } from "react-native";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, text, view } from "@/theme/createStyles";
import { TabIconDrawing, type TabIcon } from "./TabIconDrawing";

const ICON_TEXT_GAP = 2;
const focusedColor = "#2B7FFF";
const restingColor = "#57657A";

type TabBarItemProps = Pick<BottomTabBarProps, "state" | "navigation"> & {
  name: string;
  icon: TabIcon;
  label?: string;
  /** Drawn over the icon's corner. */
  badge?: ReactNode;
  /** Takes the place of the cell's own move to its tab. */
  onPress?: () => void;
  /**
   * Must be passed on for each cell: the bar shows no highlight until all of them have reported.
   */
  onLayout: (layout: LayoutRectangle) => void;
};

export function TabBarItem({
  name,
  icon,
  label = name,
  badge,
  state,
  navigation,
  onPress,
  onLayout,
}: TabBarItemProps) {
  // A name that the navigator doesn't know gives -1. Such a cell is never focused, and a press on
  // it ends at the missing route below.
  const index = state.routeNames.indexOf(name);
  const isFocused = state.index === index;
  const color = isFocused ? focusedColor : restingColor;

  const openTab = () => {
    const route = state.routes[index];
    if (!route) return;
    // Sent for the focused tab too, as screens may listen for it, for example to scroll to the
    // top. A listener can also prevent the move.
    const { defaultPrevented } = navigation.emit({
      type: "tabPress",
      target: route.key,
      canPreventDefault: true,
    });
    // A press that changes no tab is neither tracked nor navigated.
    if (isFocused || defaultPrevented) return;
    trackEvent("tab_bar_tab_clicked", { tab: name });
    // Hands the route's present params back, so that the move keeps what the tab was last opened
    // with.
    navigation.navigate(name, route.params);
  };

  return (
    <Press
      activeScale={1}
      haptic={false}
      role="tab"
      aria-selected={isFocused}
      aria-label={label}
      onPress={onPress ?? openTab}
      onLayout={({ nativeEvent }) => onLayout(nativeEvent.layout)}
      style={styles.cell}
    >
      <TabIconDrawing icon={icon} isFocused={isFocused} color={color} />
      <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.85} style={[styles.label, { color }]}>
        {label}
      </Text>
      {badge}
    </Press>
  );
}

const styles = createStyles((theme) => ({
  cell: view({
    flex: 1,
    alignItems: "center",
    gap: ICON_TEXT_GAP,
    paddingHorizontal: 4,
    paddingVertical: 6,
  }),
  label: text({ fontSize: 9, lineHeight: 12, fontFamily: theme.fontFamily.semibold }),
}));
