/*
 * Draws a tooltip's content in its box, in two forms that share the box style and the way content
 * is drawn. `BubbleContent` is the plain form that reports its size; `TooltipBubble` is the one to
 * be seen, with shadow, arrow, motion and a spoken label, and needs the position that was computed
 * from that size.
 */
import type { ReactNode } from "react";
import { type LayoutChangeEvent, View, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";
import { Text } from "@/components/text/Text";
import { shadows } from "@/theme/tokens";
import { getArrowStyle, type TooltipPosition } from "./placement";
import type { OpenTooltip, TooltipAppearance, TooltipConfig } from "./tooltipConfig";
import { useBubbleAnimation } from "./useBubbleAnimation";

const shadowPresets = { none: undefined, sm: shadows.sm, md: shadows.base, lg: shadows.lg };

/**
 * Leaves out what is no style of a view: `shadow` is the name of a preset, and `textStyle` belongs
 * to the text inside.
 */
function getBubbleAppearanceStyle(appearance: TooltipAppearance): ViewStyle {
  const { shadow: _shadow, textStyle: _textStyle, ...box } = appearance;
  return box;
}

type BubbleContentProps = {
  tooltip: OpenTooltip;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/**
 * A string gets white text of size 13, which `textStyle` may override as it comes later. Any other
 * node is drawn as it is and brings its own style.
 */
const drawn = ({ content, appearance }: OpenTooltip): ReactNode =>
  typeof content === "string" ? (
    <Text selectable={false} style={[{ color: "#fff", fontSize: 13 }, appearance.textStyle]}>
      {content}
    </Text>
  ) : (
    content
  );

/** The bubble without shadow, arrow and motion: what is measured to place it. */
export function BubbleContent({ tooltip, onLayout }: BubbleContentProps) {
  // Whatever changes the size of the bubble has to be changed here as well, or the place is
  // computed for the wrong size.
  return (
    <View onLayout={onLayout} style={getBubbleAppearanceStyle(tooltip.appearance)}>
      {drawn(tooltip)}
    </View>
  );
}

type TooltipBubbleProps = {
  tooltip: OpenTooltip;
  position: TooltipPosition;
  visible: boolean;
  config: TooltipConfig;
};

export function TooltipBubble({ tooltip, position, visible, config }: TooltipBubbleProps) {
  const { id, content, appearance, arrow, animation, accessibilityLabel } = tooltip;
  const animatedStyle = useBubbleAnimation({ visible, animation, side: position.side, config });
  const background = appearance.backgroundColor;
  // The arrow takes the bubble's colour unless it has its own. A background can also be a platform
  // colour object, or be missing; then the dark default steps in.
  const arrowColor = arrow.color || (typeof background === "string" ? background : "#1a1a1a");
  // Content that is not a string has no label to fall back on, so it is spoken by
  // `accessibilityLabel` if one is given.
  return (
    <Animated.View
      nativeID={id}
      accessible
      importantForAccessibility="yes"
      accessibilityRole="text"
      accessibilityLabel={accessibilityLabel ?? (typeof content === "string" ? content : undefined)}
      accessibilityViewIsModal={false}
      style={[
        { overflow: "visible" },
        getBubbleAppearanceStyle(appearance),
        shadowPresets[appearance.shadow],
        animatedStyle,
      ]}
    >
      {drawn(tooltip)}
      {arrow.visible && (
        <View style={getArrowStyle(position.side, position.arrowOffset, arrow.size, arrowColor)} />
      )}
    </Animated.View>
  );
}
