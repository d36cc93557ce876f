// A first-run tip: everything but its child is dimmed, a hand points at it, and any touch closes it.
import { type ReactNode, useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { useTooltip } from "@/components/overlays/tooltips/useTooltip";
import { Text } from "@/components/text/Text";
import { LOTTIE_ANIMATION_SPEED } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import { TOOLTIP_BACKGROUND_COLOR } from "./footerColors";

type Content = {
  tip: string;
  /** How far the hand is turned, in degrees. */
  turn?: number;
};

type HelperTooltipProps = Content & { isVisible: boolean; onClose: () => void; children: ReactNode };

/** Its child has found its place by then. */
const MEASURING_DELAY = 50;

export function HelperTooltipComponent({ isVisible, onClose, children, ...content }: HelperTooltipProps) {
  const { anchorRef, show, hide } = useTooltip({
    content: (
      <View onStartShouldSetResponder={() => true} onResponderRelease={onClose}>
        <TooltipContentComponent {...content} />
      </View>
    ),
    accessibilityLabel: content.tip,
    renderInModal: false,
    withBackdrop: true,
    backdropColor: TOOLTIP_BACKGROUND_COLOR,
    animation: "fade",
    arrow: { visible: false },
    appearance: { backgroundColor: "transparent", shadow: "none", maxWidth: 320 },
    anchorHighlight: { borderRadius: 20 },
    showDelayMs: MEASURING_DELAY,
    onHide: onClose,
  });

  const follow = useEffectEvent(() => {
    show();
    return hide;
  });
  useEffect(() => (isVisible ? follow() : undefined), [isVisible]);

  const closeOnTouch = () => {
    if (isVisible) onClose();
    return false;
  };
  return (
    <View ref={anchorRef} collapsable={false} onStartShouldSetResponderCapture={closeOnTouch}>
      {children}
    </View>
  );
}

const TooltipContentComponent = ({ tip, turn = 90 }: Content) => (
  <View style={styles.content}>
    <Text style={styles.tip}>{tip}</Text>
    <AnimationView
      source={Animations.HandMarkWhite}
      speed={LOTTIE_ANIMATION_SPEED}
      style={[styles.hand, { transform: [{ rotate: `${turn}deg` }] }]}
    />
  </View>
);

const styles = createStyles(({ fontFamily, textVariants }) => ({
  content: view({ alignItems: "center" }),
  tip: text({ ...textVariants.base, fontFamily: fontFamily.bold, color: "white", textAlign: "center" }),
  hand: view({ width: 80, height: 80 }),
}));
