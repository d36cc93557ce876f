// A first-run tip: everything but its child is dimmed, a hand points at it, and any touch closes it.
import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useEffectEvent } from "react";
import { View } from "react-native";
import { Animations } from "@/animations/animations";
import { AnimationView } from "@/animations/AnimationView";
import { useTooltip } from "@/components/overlays/tooltips/useTooltip";
import { Text } from "@/components/text/Text";
import { LOTTIE_ANIMATION_SPEED } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import { TOOLTIP_BACKGROUND_COLOR } from "./footerColors";

/** The hand points up by itself. */
const turns = { left: "90deg", top: "180deg" };

type Content = {
  tip: string;
  /** Where it stands. */
  side: keyof typeof turns;
};

/**
 * The content props are passed on to the bubble, while the other three steer when it opens and
 * what it is tied to.
 */
type HelperTooltipProps = Content & { isVisible: boolean; onClose: () => void; children: ReactNode };

/** Its child has found its place by then. */
const MEASURING_DELAY = 50;

/**
 * Wraps the child in an anchor view and hands the bubble to useTooltip, which gives back show and
 * hide. The parent owns the visibility: touches and onHide only report through onClose, and the
 * bubble follows once isVisible changes.
 */
export function HelperTooltipComponent({ isVisible, onClose, children, ...content }: HelperTooltipProps) {
  const { anchorRef, show, hide } = useTooltip({
    content: (
      <View onStartShouldSetResponder={() => true} onResponderRelease={onClose}>
        <TooltipContentComponent {...content} />
      </View>
    ),
    accessibilityLabel: content.tip,
    placement: content.side,
    renderInModal: false,
    withBackdrop: true,
    backdropColor: TOOLTIP_BACKGROUND_COLOR,
    animation: "fade",
    arrow: { visible: false },
    // It is read over whatever is dimmed under it.
    appearance: {
      backgroundColor: TOOLTIP_BACKGROUND_COLOR,
      borderRadius: 16,
      shadow: "none",
      maxWidth: 220,
    },
    anchorHighlight: { borderRadius: 20 },
    showDelayMs: MEASURING_DELAY,
    onHide: onClose,
  });

  // As an effect event it uses the newest show and hide without being a dependency, so a new
  // render doesn't reopen the tip. The returned hide becomes the effect's cleanup.
  const follow = useEffectEvent(() => {
    show();
    return hide;
  });
  // The hook has to stay on the left of the &&. On the right it would be skipped whenever
  // isVisible is false, and the order of hooks would change between renders.
  const isShown = useIsFocused() && isVisible;
  // Opens when the flag turns true, and hides when it turns false, the screen loses focus or the
  // component unmounts.
  useEffect(() => (isShown ? follow() : undefined), [isShown]);

  // Runs in the capture phase, before the child gets the touch. Returning false leaves the touch
  // to the child, so one tap can both close the tip and press the button.
  const closeOnTouch = () => {
    if (isVisible) onClose();
    return false;
  };
  // Without collapsable={false} Android may flatten this view away, and there would be nothing to
  // measure.
  return (
    <View ref={anchorRef} collapsable={false} onStartShouldSetResponderCapture={closeOnTouch}>
      {children}
    </View>
  );
}

/**
 * With side "left" the bubble stands left of its child and the hand turns by 90 degrees to point
 * right; with "top" it turns by 180 degrees and points down.
 */
const TooltipContentComponent = ({ tip, side }: Content) => (
  <View style={styles.content}>
    <Text style={styles.tip}>{tip}</Text>
    <AnimationView
      source={Animations.HandMarkWhite}
      speed={LOTTIE_ANIMATION_SPEED}
      style={[styles.hand, { transform: [{ rotate: turns[side] }] }]}
    />
  </View>
);

const styles = createStyles(({ fontFamily, textVariants }) => ({
  content: view({ alignItems: "center" }),
  tip: text({ ...textVariants.base, fontFamily: fontFamily.bold, color: "white", textAlign: "center" }),
  hand: view({ width: 56, height: 56 }),
}));
