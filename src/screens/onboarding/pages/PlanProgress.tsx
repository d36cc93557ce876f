/*
 * Draws the waiting page of the plan: a large figure, a bar and a list whose steps are ticked one
 * after another. It holds no timers and no progress of its own, since both numbers come from the
 * parent, and each change of them sets off the animations. The page is given no handler for going
 * on, so the user can only wait. The tinted box is exported because the parent uses it on the page
 * that follows.
 */
import { LinearGradient } from "expo-linear-gradient";
import { View } from "react-native";
import Animated, { useAnimatedStyle, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Icon } from "@/components/icons/Icon";
import { Row } from "@/components/layout/Row";
import { AnimatedPresence } from "@/components/motion/AnimatedPresence";
import { Text } from "@/components/text/Text";
import { createStyles, text, view } from "@/theme/createStyles";
import { Colors } from "@/theme/tokenColors";
import { OnboardingPage, pageTexts, PageTitle } from "../controls/OnboardingPage";
import { useLocalizedOnboardingConfig } from "../onboardingConfig";

/** `reached` counts the steps of the plan that are ticked. */
export function PlanProgress({ percentage, reached }: { percentage: number; reached: number }) {
  // The row at an index is ticked once reached is greater than it: with 2 reached, rows 0 and 1
  // have their ticks. A tick waits 100 ms per row above it, so the fifth starts 400 ms after its
  // step is reached and is complete at 550 ms, before the parent's next change.
  const { title, loadingText, planHeader, planSteps } = useLocalizedOnboardingConfig().screens.PlanStatus;
  const { top } = useSafeAreaInsets();
  // The bar glides from its present width to the new one, as from 19% to 38%, while the printed
  // figure jumps. The "as const" keeps the type a number followed by a percent sign, which a width
  // needs and a plain string would not meet.
  const filled = useAnimatedStyle(() => ({ width: withTiming(`${percentage}%` as const) }));
  return (
    <View style={{ flex: 1, marginTop: top }}>
      <OnboardingPage centred>
        <Text style={styles.percentage}>{`${percentage}%`}</Text>
        <PageTitle centred>{title}</PageTitle>
        <View role="progressbar" aria-label={loadingText} aria-valuenow={percentage} style={styles.track}>
          <Animated.View style={[styles.fill, filled]}>
            <LinearGradient
              colors={[Colors.secondaryLight, Colors.secondary]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={{ flex: 1 }}
            />
          </Animated.View>
        </View>
        <Text style={[pageTexts.note, pageTexts.centred]}>{loadingText}</Text>
        <View style={tinted.box}>
          <Text style={tinted.header}>{planHeader}</Text>
          {planSteps.map((step, index) => (
            <Row key={step} gap={10}>
              <View style={styles.bullet} />
              <Text style={styles.step}>{step}</Text>
              <View style={styles.mark}>
                <AnimatedPresence
                  visible={reached > index}
                  initial={{ opacity: 0, translateX: -8 }}
                  animate={{ transition: { duration: 150, delay: index * 100 } }}
                >
                  <Icon name="checkmark-circle" size={22} color={Colors.secondary} />
                </AnimatedPresence>
              </View>
            </Row>
          ))}
        </View>
      </OnboardingPage>
    </View>
  );
}

/**
 * Shared with PlanStatusScreen, which overrides the gap and the alignment for its own box. Any
 * other change here shows on both pages.
 */
export const tinted = createStyles(({ spacing, borderRadius, fontFamily, textVariants }) => ({
  box: view({
    gap: 10,
    marginTop: spacing.sm,
    padding: spacing.xl,
    borderRadius: borderRadius.xxl,
    backgroundColor: "#F4F4FF",
  }),
  header: text({ ...textVariants.base, fontFamily: fontFamily.semibold }),
}));

/**
 * The mark has the size of its icon, 22 by 22, and is there before the tick, so a row does not
 * shift when the tick comes in. The fill hides its overflow to cut the gradient to the rounded
 * ends.
 */
const styles = createStyles(
  ({ spacing, colors, borderRadius, fontFamily, displayVariants, textVariants }) => ({
    percentage: text({
      ...displayVariants.xxxl,
      letterSpacing: -2,
      fontFamily: fontFamily.semibold,
      textAlign: "center",
    }),
    track: view({
      height: 8,
      marginTop: spacing.sm,
      borderRadius: borderRadius.full,
      backgroundColor: colors.gray[200],
    }),
    fill: view({ height: 8, borderRadius: borderRadius.full, overflow: "hidden" }),
    bullet: view({ width: 5, height: 5, borderRadius: borderRadius.full, backgroundColor: colors.gray[500] }),
    step: text({ ...textVariants.sm, flex: 1, color: colors.gray[700] }),
    mark: view({ width: 22, height: 22 }),
  }),
);
