/*
 * Introduces the consultation service and offers the large button that starts a new one. The
 * button is measured after layout, and its size feeds an SVG glow drawn behind the content. What a
 * press leads to is up to the parent.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Defs, RadialGradient, Rect, Stop } from "react-native-svg";
import { AnimatedPressable } from "@/components/buttons/AnimatedPressable";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { Introduction } from "../shared/Introduction";
import { look } from "../shared/look";

export function NewConsultationHero({ onNewConsultationPress }: { onNewConsultationPress: () => void }) {
  // Zero until the first layout. The glow has no area until then, and the button's own background
  // shows, which is also the outer colour of the gradient.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // The gradient is in `userSpaceOnUse` units, so centre and radius must be worked out from the
  // measured size: a width of 300 puts the centre at 150 and the radius at 200. The SVG is
  // positioned absolutely and so cannot change the size it is drawn from. The `Rect` finds the
  // gradient by its id, so the two names must change together. The visible texts are hidden from
  // screen readers because the button's label already speaks for them.
  return (
    <View style={styles.hero}>
      <Introduction
        title="Design Consultation"
        line="Walk through a simple, step-by-step Q&A with the Olvo Design Consultant"
      />
      <AnimatedPressable
        accessibilityLabel="Start a new design consultation. Upload photos, choose a designer, and get a design."
        accessibilityHint="Opens the new consultation flow where you can upload photos and select a designer."
        onPress={onNewConsultationPress}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={styles.button}
      >
        <Svg aria-hidden width={width} height={height} style={StyleSheet.absoluteFill}>
          <Defs>
            <RadialGradient
              id="consultationGlow"
              gradientUnits="userSpaceOnUse"
              cx={width / 2}
              cy={height / 2}
              r={width / 1.5}
            >
              <Stop offset={0} stopColor={Colors.primary} />
              <Stop offset={1} stopColor={Colors.buttonBackground} />
            </RadialGradient>
          </Defs>
          <Rect width={width} height={height} fill="url(#consultationGlow)" />
        </Svg>
        <Row aria-hidden gap={16} style={styles.content}>
          <View style={[look.middle, styles.plus]}>
            <Icon name="plus" size={28} color={Colors.background} />
          </View>
          <View style={look.fill}>
            <Text style={[look.title, styles.light]}>New Consultation</Text>
            <Text style={[look.body, styles.light]}>
              {
                "You got people! Your Design Consultant will ask you about your space, and you describe what you're looking to accomplish with it."
              }
            </Text>
          </View>
        </Row>
      </AnimatedPressable>
    </View>
  );
}

/**
 * `overflow: "hidden"` clips the square-cornered glow to the rounded button.
 */
const styles = createStyles(({ spacing, colors, borderRadius }) => ({
  hero: view({ gap: spacing.lg, paddingHorizontal: spacing.lg }),
  button: view({
    borderRadius: borderRadius.xxl,
    overflow: "hidden",
    backgroundColor: colors.buttonBackground,
  }),
  content: view({ padding: spacing.xl }),
  plus: view({
    width: 48,
    height: 48,
    borderRadius: borderRadius.lg,
    backgroundColor: "rgba(255, 255, 255, 0.18)",
  }),
  light: text({ color: colors.background }),
}));
