// One picture on the whole black screen, for a phone held sideways.
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedReaction } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { GlassButton } from "@/components/buttons/GlassButton";
import { Icon, type IconName } from "@/components/icons/Icon";
import { useCovering } from "@/components/overlays/toasts/ToastLayer";
import { EPSILON, useZoomPan } from "@/components/pictures/zoom/useZoomPan";
import { createStyles, view } from "@/theme/createStyles";
import { theme } from "@/theme/tokens";
import { FadingPicture } from "@/components/pictures/FadingPicture";
import { canvasRules } from "@/components/pictures/zoom/canvasRules";

type LandscapePreviewProps = {
  /** A stored picture's id, or a full address. */
  inputImageId?: string;
  onClose: () => void;
};

/**
 * The gestures belong to the outer frame, and only the layer inside it takes the zoom's style. The
 * area that can be touched therefore stays the same while the picture grows and moves.
 */
export function LandscapePreview({ inputImageId, onClose }: LandscapePreviewProps) {
  const insets = useSafeAreaInsets();
  const covering = useCovering();
  const zoom = useZoomPan({ rules: canvasRules });
  const { scale } = zoom;
  // React's copy of a single fact about `scale`, for the reset button and the spoken label. The
  // scale itself changes with each step of a pinch and would cause far too many renders.
  const [isZoomed, setIsZoomed] = useState(false);
  // The margin of `EPSILON` keeps a scale that comes to rest a hair above the minimum from
  // counting as zoomed.
  useAnimatedReaction(
    () => scale.get() > canvasRules.min + EPSILON,
    (zoomed, before) => {
      // This runs on the UI thread, so the state has to be set through `scheduleOnRN`. On the
      // first run `before` is null, which sends the starting value once; after that only a
      // crossing of the limit is sent.
      if (zoomed !== before) scheduleOnRN(setIsZoomed, zoomed);
    },
  );
  // Must stay below the hooks: React needs the same ones in each render, with or without a
  // picture.
  if (!inputImageId) return null;

  // The larger inset serves both sides, so the two buttons stay level with each other whichever
  // way the phone is turned. Insets of 47 and 0 put both at 47, provided the theme's base spacing
  // is no larger.
  const side = Math.max(insets.left, insets.right, theme.spacing.base);
  // Without an inset at the top the buttons sit half as far from it as from the sides: 24 for a
  // side of 48.
  const place = { top: Math.max(insets.top, side / 2) };
  return (
    <View {...covering} style={styles.screen}>
      <GestureDetector gesture={zoom.gesture}>
        <View
          {...zoom.frame}
          accessible
          role="img"
          accessibilityLabel={`Landscape preview image. Pinch to zoom, pan to move when zoomed, double tap to toggle zoom level. ${
            isZoomed ? "Reset zoom button available. " : ""
          }Close button available.`}
          accessibilityHint="Use pinch gesture to zoom, pan to move when zoomed, double tap to toggle zoom level. Double tap reset button to reset zoom."
          style={styles.frame}
        >
          <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, zoom.contentStyle]}>
            <FadingPicture imageId={inputImageId} />
          </Animated.View>
        </View>
      </GestureDetector>
      <CornerButton
        visible
        icon="close"
        label="Close landscape preview"
        hint="Double tap to close and return to portrait view"
        onPress={onClose}
        style={{ ...place, left: side }}
      />
      <CornerButton
        visible={isZoomed}
        icon="minus"
        label="Reset zoom"
        hint="Double tap to reset zoom level to default"
        onPress={() => zoom.reset()}
        style={{ ...place, right: side }}
      />
    </View>
  );
}

type CornerButtonProps = {
  visible: boolean;
  icon: IconName;
  label: string;
  hint: string;
  onPress: () => void;
  /**
   * Says which corner: the distance from the top and from one side.
   */
  style: object;
};

/**
 * Serves as both start and end, so a button slides down 12 points into place and leaves the same
 * way.
 */
const moved = { opacity: 0.02, translateY: -12 };

/**
 * Stays rendered while `visible` is false and leaves the hiding to `AnimatedPresence`. Rendering
 * it only when needed would remove it before its exit could play.
 */
const CornerButton = ({ visible, icon, label, hint, onPress, style }: CornerButtonProps) => (
  <AnimatedPresence
    visible={visible}
    initial={moved}
    animate={{ opacity: 1, translateY: 0, transition: { delay: 90 } }}
    exit={{ ...moved, transition: { delay: 90 } }}
    style={[styles.corner, style]}
  >
    <GlassButton
      accessibilityLabel={label}
      accessibilityHint={hint}
      backgroundColor={theme.colors.background}
      onPress={onPress}
      style={styles.button}
    >
      <Icon name={icon} size={24} color="black" />
    </GlassButton>
  </AnimatedPresence>
);

/**
 * The parameter hides the imported `theme`, which the components above read directly.
 */
const styles = createStyles((theme) => ({
  screen: view({ flex: 1, backgroundColor: "black" }),
  frame: view({ flex: 1, overflow: "hidden" }),
  corner: view({ position: "absolute" }),
  button: view({ padding: theme.spacing.sm, borderRadius: theme.borderRadius.full }),
}));
