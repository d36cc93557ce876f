// Tells those who knew the single tools that the canvas now does their work.
import { useEffect, useRef } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";
import { illustrationAssets } from "@/assets/illustrations";
import { AdaptiveImage } from "@/components/pictures/AdaptiveImage";
import { BlurView } from "@/components/layout/BlurView";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { centred } from "@/components/overlays/centred";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { useScreenDimensions } from "@/components/layout/useScreenDimensions";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, image, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { acknowledgePromo, useNewCanvasPromo } from "../hooks/useNewCanvasPromo";

/**
 * Kept out of the markup as a plain string, with its one apostrophe escaped because single quotes
 * surround the double quotes in the text.
 */
const subtitle =
  'You no longer need to figure out what Plinthora (Olvo) "tool" to use. Now, just type in the Tell Olvo field any change you\'d like to make!';

/**
 * Share of the window that the card takes in width, and may take at most in height; beyond that
 * its text and picture scroll. In a window 400 wide the card is 352, and the picture, less the
 * padding of 20 on both sides, is 312.
 */
const windowShare = 0.88;
const padding = 20;
/**
 * A function, since the fade and the slide arrive at different speeds. The way out is one fixed
 * setting instead: all three values end together, so `leave` can wait for any one of them.
 */
const entry = (duration: number) => ({ duration, easing: Easing.out(Easing.cubic) });
const exit = { duration: 260, easing: Easing.in(Easing.cubic) };

/**
 * The inner component is mounted just while the promotion shows, so each showing starts with an
 * unset `isLeaving` and replays the entrance. When the home loses focus it unmounts at once,
 * without the way out.
 */
export function NewCanvasPromoModal() {
  const { isVisible, hide } = useNewCanvasPromo();
  return isVisible ? <Promotion onGone={hide} /> : null;
}

function Promotion({ onGone }: { onGone: () => void }) {
  const { width, height } = useScreenDimensions();
  const { top } = useSafeAreaInsets();
  const { backdropStyle, cardStyle, leave } = useEntrance();
  // A ref and not state: it changes at once, so a second tap that comes before the next render
  // already finds it set.
  const isLeaving = useRef(false);

  // Every way out passes here, and the first one wins. The event and the acknowledgement go out
  // before the animation, so neither depends on its end. `onGone` runs before `then`, so the
  // promotion is no longer due when the next screen opens and does not wait there on the way back.
  function close(event: string, then?: () => void) {
    if (isLeaving.current) return;
    isLeaving.current = true;
    trackEvent(event);
    acknowledgePromo();
    leave(() => {
      onGone();
      then?.();
    });
  }
  const dismiss = () => close("new_canvas_promo_modal_dismissed");
  const upload = () => close("new_canvas_promo_modal_cta_tapped", () => navigate(routes.assetsScreen));

  return (
    <OverlayWindow visible backdropColor="transparent" onRequestClose={dismiss}>
      <Animated.View style={[styles.backdrop, backdropStyle]}>
        <BlurView intensity={55} />
        <View style={styles.veil} />
      </Animated.View>
      <View style={centred}>
        <Animated.View
          style={[styles.card, { width: width * windowShare, maxHeight: height * windowShare }, cardStyle]}
        >
          <ScrollView contentContainerStyle={styles.content}>
            <Text role="heading" aria-level={2} style={styles.title}>
              Introducing The New Canvas!
            </Text>
            <Text style={styles.subtitle}>{subtitle}</Text>
            <AdaptiveImage
              source={illustrationAssets.NewCanvas}
              width={width * windowShare - 2 * padding}
              style={styles.picture}
            />
          </ScrollView>
          <Button label="Upload a photo" size="lg" onPress={upload} />
        </Animated.View>
        <Pressable role="button" aria-label="Dismiss" onPress={dismiss} style={StyleSheet.absoluteFill} />
        <IconButton
          icon="close"
          label="Close promotional message"
          color={Colors.surface}
          onPress={dismiss}
          style={[styles.close, { top: top + 12 }]}
        />
      </View>
    </OverlayWindow>
  );
}

/**
 * Drives the whole appearance from three shared values: they start at the hidden state, the effect
 * moves them to rest on mount, and `leave` takes them out again.
 */
function useEntrance() {
  const opacity = useSharedValue(0);
  const scale = useSharedValue(0.94);
  const offset = useSharedValue(32);

  useEffect(() => {
    // The fade ends after 380 ms, the slide 100 ms later. The spring is underdamped (14 against a
    // critical value of about 26 for this stiffness and mass), so the card grows slightly past its
    // full size before it settles.
    opacity.set(withTiming(1, entry(380)));
    offset.set(withTiming(0, entry(480)));
    scale.set(withSpring(1, { damping: 14, stiffness: 200, mass: 0.85 }));
  }, [opacity, offset, scale]);

  // Also works during the entrance: a new animation on a shared value replaces the running one and
  // goes on from where that stands.
  function leave(onLeft: () => void) {
    opacity.set(withTiming(0, exit));
    scale.set(withTiming(0.96, exit));
    // The end of this animation is reported on the UI thread, while `onLeft` sets React state and
    // may navigate, so it has to be scheduled on the React Native thread.
    offset.set(withTiming(12, exit, () => scheduleOnRN(onLeft)));
  }

  const backdropStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const cardStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: offset.get() }, { scale: scale.get() }],
  }));
  return { backdropStyle, cardStyle, leave };
}

/**
 * The order of touch matters here: the area that dismisses fills the window, the card lies above
 * it with 1 and the close button above both with 2. The backdrop takes no touches.
 */
const styles = createStyles((theme) => ({
  backdrop: view({ ...StyleSheet.absoluteFill, pointerEvents: "none" }),
  veil: view({ flex: 1, backgroundColor: theme.colors.overlay }),
  card: view({
    // Above the area that dismisses, which follows it so that the focus starts in the card.
    zIndex: 1,
    gap: theme.spacing.lg,
    padding,
    borderRadius: theme.borderRadius.xl3,
    backgroundColor: theme.colors.surface,
    ...theme.shadows.lg,
  }),
  content: view({ alignItems: "center", gap: theme.spacing.base }),
  title: text({ ...theme.textVariants.xl, fontFamily: theme.fontFamily.bold, textAlign: "center" }),
  subtitle: text({ ...theme.textVariants.sm, color: theme.colors.gray[600], textAlign: "center" }),
  picture: image({ borderRadius: theme.borderRadius.xl }),
  close: view({ position: "absolute", right: theme.spacing.lg, zIndex: 2 }),
}));
