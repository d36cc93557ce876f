// Tips that pass the time. One melts away and another, never the same, takes its place.
import { useEffect, useState } from "react";
import { View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { balancePlainText } from "@/components/text/balancePlainText";
import { Text } from "@/components/text/Text";
import { anotherIndex } from "@/core/utils/anotherIndex";
import { createStyles, view } from "@/theme/createStyles";
import { look } from "../../shared/look";

const DESIGN_CONSULTATION_POLLING_TIPS = [
  "Tap ···, then Cost Estimation, to preview what your Tell Olvo changes might cost.",
  "Upload a paint swatch under Revevoraror Odidira → Material → Upload, then apply it.",
  "Snap a texture or flooring sample, upload it as Material, and preview it in place.",
  "Ask Quillo for help—try asking how to edit an image or explore new ideas.",
  "We’ll notify you when your report is ready—feel free to leave and come back.",
  "Use Plinthora on the web or a tablet when you want a bigger canvas.",
  "Love Olvo? Share it with someone who’s dreaming up their next project.",
  "Plinthora is built by people who care about accessible, joyful home design.",
  "Save renders you love to your camera roll from your results.",
];

/**
 * One turn has to outlast the fade out and the fade in together: of its 3000 ms they take 260 +
 * 320 = 580, so a tip stands still for about 2420. A turn shorter than the fade out would also
 * start a second swap before the first has run, and the cleanup knows just the latest.
 */
const TURN_MS = 3000;
const FADE_OUT_MS = 260;
const FADE_IN_MS = 320;
/**
 * The blur in pixels at clarity 0; at clarity 0.5 the tip has opacity 0.5 and a blur of 4.00px.
 */
const BLUR = 8;

export function AnimatedTips() {
  const [index, setIndex] = useState(0);
  const clarity = useSharedValue(1);
  const melting = useAnimatedStyle(() => ({
    opacity: clarity.get(),
    filter: `blur(${((1 - clarity.get()) * BLUR).toFixed(2)}px)`,
  }));

  useEffect(() => {
    let swap: ReturnType<typeof setTimeout> | undefined;
    const turns = setInterval(() => {
      clarity.set(withTiming(0, { duration: FADE_OUT_MS, easing: Easing.out(Easing.cubic) }));
      // Waits until the fade out is over, so that the text changes while it can't be seen.
      swap = setTimeout(() => {
        // The effect doesn't run again when the index changes, so an index read from outside would
        // stay 0 here; the updater is handed the current one.
        setIndex((shown) => anotherIndex(shown, DESIGN_CONSULTATION_POLLING_TIPS.length));
        clarity.set(withTiming(1, { duration: FADE_IN_MS, easing: Easing.inOut(Easing.cubic) }));
      }, FADE_OUT_MS);
    }, TURN_MS);
    // Leaving within 260 ms of a turn finds a swap still pending, so both timers are stopped.
    // Before the first turn `swap` is undefined, which clearTimeout ignores.
    return () => {
      clearInterval(turns);
      clearTimeout(swap);
    };
  }, [clarity]);

  const tip = DESIGN_CONSULTATION_POLLING_TIPS[index]!;
  return (
    <View>
      <Text style={[look.caption, look.centred]}>DID YOU KNOW:</Text>
      <Animated.View style={[styles.area, melting]}>
        <Text
          accessibilityLabel="Design tip"
          accessibilityValue={{ text: tip }}
          numberOfLines={2}
          style={[look.body, look.centred]}
        >
          {balancePlainText(tip, 2)}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = createStyles(({ spacing, lineHeight }) => ({
  // Android cuts a blur at the view's edge.
  area: view({ minHeight: 2 * lineHeight.sm + 2 * spacing.sm, paddingVertical: spacing.sm }),
}));
