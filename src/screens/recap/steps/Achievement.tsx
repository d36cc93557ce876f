/*
 * Draws the congratulation slide as one centred column on a pale gradient. Its four parts drop in
 * from above one after another: the crown, the heading, the message and the badge start at 200,
 * 400, 600 and 800 ms. Each takes 800 ms, so they overlap and the last one settles at 1600 ms.
 */
import { LinearGradient } from "expo-linear-gradient";
import { View } from "react-native";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Crown } from "./drawings";
import { FadeIn } from "./FadeIn";

/**
 * Stands in for a message that is missing and also for an empty one, since the choice is made with
 * || and not with ??.
 */
const defaultMessage =
  "You're among our most creative designers this year! Your vision helped transform spaces beautifully.";

export const Achievement = ({ message }: { message?: string }) => (
  <LinearGradient colors={["#FFFFFF", "#F7F5FF", "#EDE9FE", "#F7F5FF", "#FFFFFF"]} style={styles.slide}>
    <FadeIn from="above" duration={800} delay={200}>
      <View style={styles.glow}>
        <Crown />
      </View>
    </FadeIn>
    <FadeIn from="above" duration={800} delay={400}>
      <Text role="heading" style={styles.title}>
        Congratulations!
      </Text>
    </FadeIn>
    <FadeIn from="above" duration={800} delay={600}>
      <Text style={styles.message}>{message || defaultMessage}</Text>
    </FadeIn>
    <FadeIn from="above" duration={800} delay={800} style={styles.badge}>
      <Text style={styles.badgeText}>2025 Creator</Text>
    </FadeIn>
  </LinearGradient>
);

/**
 * The glow is a circle by arithmetic: the 80 wide crown plus 30 of padding on both sides makes
 * 140, and the radius is half of that. Resizing the crown or the padding calls for a new radius.
 */
const styles = createStyles(({ colors, spacing, fontFamily, textVariants }) => ({
  slide: view({
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: spacing.xl,
    padding: spacing.xl2,
  }),
  glow: view({
    padding: 30,
    borderRadius: 70,
    backgroundColor: "#E4E1FF",
    boxShadow: "0px 0px 48px 12px #DAD6FF",
  }),
  title: text({ ...textVariants.xxxl, marginTop: spacing.base, fontFamily: fontFamily.bold }),
  message: text({ ...textVariants.lg, textAlign: "center", color: colors.gray[600] }),
  badge: view({
    paddingHorizontal: spacing.xl,
    paddingVertical: 10,
    borderRadius: 22,
    backgroundColor: colors.secondary,
  }),
  badgeText: text({ ...textVariants.base, fontFamily: fontFamily.semibold, color: "white" }),
}));
