/*
 * Shows a dimmed, blurred card that invites the user to open the yearly recap. The phase state
 * gates everything: a timer set on mount moves it from waiting to shown, and either button moves
 * it to closing. Two shared values, opacity and scale, play the entrance and exit beside it. Both
 * buttons go through one exit path, which runs the fade first, then tells the owner, and only then
 * navigates if the user chose to open the recap.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { StyleSheet } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { springOf } from "@/animations/springOf";
import { IconButton } from "@/components/buttons/IconButton";
import { Press } from "@/components/buttons/Press";
import { BlurView } from "@/components/layout/BlurView";
import { OverlayWindow } from "@/components/overlays/OverlayWindow";
import { Text } from "@/components/text/Text";
import { navigate, useCloseWithScreen } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useManagedTimeouts } from "@/core/useManagedTimeouts";
import { useOnMount } from "@/core/useOnMount";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Wait between mounting and the entrance.
 */
const DELAY_MS = 800;
/**
 * The fade, the shrink and the timer that ends the exit all read this, so the owner is told just
 * as the 300 ms animation runs out. Changing one of them alone would cut the fade short or leave
 * an invisible layer up.
 */
const exit = { duration: 300, easing: Easing.in(Easing.cubic) };

/** Shows itself a moment after it is mounted. `onDismissed` follows its exit, whichever button began that. */
export function RecapInvitation({ onDismissed }: { onDismissed: () => void }) {
  // The overlay is up in both shown and closing. Closing exists so that the exit stays on screen
  // while further presses are already refused.
  const [phase, setPhase] = useState<"waiting" | "shown" | "closing">("waiting");
  const { scheduleTimeout } = useManagedTimeouts();
  const opacity = useSharedValue(0);
  const scale = useSharedValue(0.9);
  // Fades the whole layer: the dimming, the blur, the card and the close button. The scale below
  // moves the card alone.
  const layerStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const cardStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  // This is the only place that sets the phase to shown, so one mount gives at most one showing.
  useOnMount(() => {
    scheduleTimeout(() => {
      setPhase("shown");
      opacity.set(withTiming(1, { duration: 400, easing: Easing.out(Easing.cubic) }));
      scale.set(withSpring(1, springOf(50, 7)));
      trackEvent("year_in_recap_modal_shown");
    }, DELAY_MS);
  });

  // It was not answered: the next start invites again.
  useCloseWithScreen(phase === "shown", () => setPhase("waiting"));

  // The guard lets through only the first press. A second tap on either button within the 300 ms
  // finds the phase at closing and returns, so neither the event nor onDismissed is repeated.
  function leave(event: string, then?: () => void) {
    if (phase !== "shown") return;
    setPhase("closing");
    trackEvent(event);
    opacity.set(withTiming(0, exit));
    scale.set(withTiming(0.9, exit));
    // onDismissed comes before then. Both run in the same callback, so the navigation still
    // happens if the owner removes this component in response.
    scheduleTimeout(() => {
      onDismissed();
      then?.();
    }, exit.duration);
  }
  // Serves the close button as well as the overlay's own close request, so both record the same
  // event.
  const close = () => leave("year_in_recap_modal_closed");
  const open = () => leave("year_in_recap_modal_view_clicked", () => navigate("YearInRecapScreen"));

  return (
    <OverlayWindow visible={phase !== "waiting"} onRequestClose={close} backdropColor="transparent">
      <Animated.View style={[StyleSheet.absoluteFill, styles.layer, layerStyle]}>
        <BlurView intensity={40} />
        <Animated.View style={[styles.frame, cardStyle]}>
          <LinearGradient colors={["#7C86FF", "#E1E9F2"]} start={[0, 0]} end={[1, 1]} style={styles.card}>
            <Text aria-hidden style={styles.sparkles}>
              ✨
            </Text>
            <Text role="heading" style={styles.title}>
              {"Your 2025\n"}
              <Text style={styles.white}>Recap</Text>
            </Text>
            <Text style={styles.line}>Look back at your amazing journey reimagining spaces this year!</Text>
            <Press onPress={open} style={styles.button}>
              <Text style={styles.label}>View Your Recap</Text>
            </Press>
          </LinearGradient>
        </Animated.View>
        <IconButton
          icon="close"
          label="Close"
          color="white"
          iconSize={28}
          onPress={close}
          style={styles.close}
        />
      </Animated.View>
    </OverlayWindow>
  );
}

/**
 * The frame takes 85% of the width up to 400: on a 390 wide screen it is 331.5, and the cap takes
 * over from about 471.
 */
const styles = createStyles(({ spacing, fontFamily, textVariants, shadows }) => ({
  layer: view({ alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0, 0, 0, 0.6)" }),
  frame: view({ width: "85%", maxWidth: 400 }),
  card: view({ padding: spacing.xl2, paddingTop: spacing.xl3, gap: spacing.lg, borderRadius: 28 }),
  sparkles: text({ fontSize: 44, lineHeight: 52, textAlign: "center" }),
  title: text({
    fontSize: 48,
    lineHeight: 52,
    letterSpacing: -1.5,
    textAlign: "center",
    fontFamily: fontFamily.bold,
    color: "#10192D",
  }),
  white: text({ color: "white" }),
  line: text({ ...textVariants.base, textAlign: "center", color: "#10192D" }),
  button: view({
    marginTop: spacing.sm,
    padding: spacing.lg,
    borderRadius: 16,
    backgroundColor: "white",
    ...shadows.base,
  }),
  label: text({ ...textVariants.base, textAlign: "center", fontFamily: fontFamily.semibold }),
  close: view({ position: "absolute", top: 60, right: 20 }),
}));
