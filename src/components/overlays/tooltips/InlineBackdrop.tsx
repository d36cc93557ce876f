// Darkens everything but the anchor. Four press targets lie around the cut-out, so the anchor stays pressable.
import { Pressable, useWindowDimensions, type ViewStyle } from "react-native";
import Svg, { Defs, Mask, Rect } from "react-native-svg";
import { AnimatedBackdrop } from "./AnimatedBackdrop";
import type { Anchor } from "./placement";
import type { AnchorHighlight, TooltipConfig } from "./tooltipConfig";

type InlineBackdropProps = {
  anchor: Anchor;
  highlight: AnchorHighlight;
  color?: string;
  visible: boolean;
  config: TooltipConfig;
  /**
   * Undefined where a press is not to close the tooltip. The four targets are drawn all the same.
   */
  onPress?: () => void;
};

const MASK = "tooltip-inline-backdrop-mask";

export function InlineBackdrop({ anchor, highlight, color, visible, config, onPress }: InlineBackdropProps) {
  const { width, height } = useWindowDimensions();
  const { padding, borderRadius } = highlight;
  const left = Math.max(0, anchor.pageX - padding);
  const top = Math.max(0, anchor.pageY - padding);
  const right = Math.min(width, anchor.pageX + anchor.width + padding);
  const bottom = Math.min(height, anchor.pageY + anchor.height + padding);
  // Cut off at the window's edges: an anchor at 4 that is 40 wide, with a padding of 8, would
  // begin at -4, so the hole runs from 0 to 52. An anchor outside the window gives a size of 0,
  // not a negative one.
  const hole = { x: left, y: top, width: Math.max(0, right - left), height: Math.max(0, bottom - top) };
  // No more than half the shorter padded side: an anchor of 40 by 24 with a padding of 4 allows
  // (24 + 8) / 2 = 16.
  const radius = Math.min(
    borderRadius,
    Math.max(0, (Math.min(anchor.width, anchor.height) + 2 * padding) / 2),
  );

  // Above and below take the full width, left and right just the height of the hole, so that the
  // four meet without overlapping.
  const around: ViewStyle[] = [
    { top: 0, left: 0, right: 0, height: top },
    { top, left: 0, width: left, height: hole.height },
    { top, left: right, right: 0, height: hole.height },
    { top: bottom, left: 0, right: 0, bottom: 0 },
  ];
  // White in the mask keeps the colour, black cuts it out. The dimmed picture takes no touches
  // itself, which is why the targets are needed.
  return (
    <>
      <AnimatedBackdrop visible={visible} config={config}>
        <Svg width={width} height={height}>
          <Defs>
            <Mask id={MASK}>
              <Rect width={width} height={height} fill="white" />
              <Rect {...hole} rx={radius} ry={radius} fill="black" />
            </Mask>
          </Defs>
          <Rect width={width} height={height} fill={color ?? "rgba(0, 0, 0, 0.45)"} mask={`url(#${MASK})`} />
        </Svg>
      </AnimatedBackdrop>
      {around.map((area, index) => (
        <Pressable
          key={index}
          accessibilityRole="button"
          accessibilityLabel="Dismiss tooltip"
          onPress={onPress}
          style={[{ position: "absolute" }, area]}
        />
      ))}
    </>
  );
}
