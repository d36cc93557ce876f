/*
 * Draws the round plus button beside the tab bar and plays a short entrance on its glyph. Whether
 * the consultation tab is focused decides both the spoken label and what `useStartSomethingNew` is
 * told. A press is tracked first and then starts the new thing.
 */
import { useEffect } from "react";
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import Svg, { Path } from "react-native-svg";
import { springOf } from "@/animations/springOf";
import { FadingPress } from "@/components/buttons/FadingPress";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { createStyles, view } from "@/theme/createStyles";
import { useStartSomethingNew } from "./useStartSomethingNew";

const PLUS_BUTTON_SIZE = 56;
/**
 * Milliseconds for the two halves of the entrance: 150 out and 180 back, so fading and turning
 * take 330 together.
 */
const leave = { duration: 150 };
const enter = { duration: 180 };

export function PlusButton({ isConsultationFocused }: { isConsultationFocused: boolean }) {
  const start = useStartSomethingNew(isConsultationFocused);
  const glyphStyle = useEntrance();

  const press = () => {
    trackEvent("tab_bar_plus_clicked");
    start();
  };

  return (
    <FadingPress
      heldOpacity={0.7}
      aria-label={isConsultationFocused ? "New consultation" : "New renovation"}
      onPress={press}
      style={styles.button}
    >
      <Animated.View style={glyphStyle}>
        <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
          <Path d="M12 4.5v15M4.5 12h15" stroke="#45556C" strokeWidth={1.5} strokeLinecap="round" />
        </Svg>
      </Animated.View>
    </FadingPress>
  );
}

/** The glyph turns away and comes back once, when the bar appears. */
function useEntrance() {
  // All three values begin at rest and their sequences end there too, so the glyph looks the same
  // before and after the entrance.
  const scale = useSharedValue(1);
  const opacity = useSharedValue(1);
  const rotation = useSharedValue(0);
  useEffect(() => {
    scale.set(withSequence(withTiming(0.92, leave), withSpring(1, springOf(120, 10))));
    opacity.set(withSequence(withTiming(0, leave), withTiming(1, enter)));
    // The turn reaches 45 degrees just as the opacity reaches 0. The plus is therefore unseen at
    // the moment when it would look like a cross, and turns upright while it fades in.
    rotation.set(withSequence(withTiming(45, leave), withTiming(0, enter)));
  }, [scale, opacity, rotation]);
  // Shared values keep their identity between renders, so the effect above runs on mounting and
  // not again when the focused tab changes.
  return useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }, { rotate: `${rotation.get()}deg` }],
  }));
}

const styles = createStyles(() => ({
  button: view({
    width: PLUS_BUTTON_SIZE,
    height: PLUS_BUTTON_SIZE,
    borderRadius: PLUS_BUTTON_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#FFFFFF",
    boxShadow: "0px 4px 16px 0px rgba(16, 24, 40, 0.16)",
  }),
}));
