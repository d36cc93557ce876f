/*
 * Shows the first words of the onboarding under a logo that fades and grows in, and decides where
 * the user goes from there. Continue normally leads to the next screen of the flow. If a blog link
 * is waiting, it closes the onboarding instead and resets the app to the screen that loads the
 * post. A skip button appears only for the flow type "skip" and takes the common way out.
 */
import { useWindowDimensions, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Press } from "@/components/buttons/Press";
import { AppMark } from "@/components/icons/AppLogo";
import { Text } from "@/components/text/Text";
import { setIsOnboardingCompleteStorage } from "@/core/device/flags";
import { resetTo } from "@/core/navigation";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectOnboardingFlowType } from "@/store/session/remoteConfigSelectors";
import { selectIsBlogDeepLinkActive } from "@/store/session/sessionSelectors";
import { setIsOnboardingComplete } from "@/store/session/sessionSlice";
import { HIT_SLOPS } from "@/theme/constants";
import { createStyles, text, view } from "@/theme/createStyles";
import { Halo } from "../controls/Halo";
import { OnboardingPage, pageTexts } from "../controls/OnboardingPage";
import { translate } from "../copy/translate";
import { goToNextScreen, type OnboardingScreenProps } from "../flow";
import { leaveOnboarding, markOnboardingSeen } from "../leaveOnboarding";
import { useLocalizedOnboardingConfig } from "../onboardingConfig";

/**
 * Shared by the fade and the growth, so that both end together.
 */
const ENTRANCE_MS = 1000;

export function IntroScreen({ navigation }: OnboardingScreenProps) {
  const dispatch = useAppDispatch();
  const { flow } = useLocalizedOnboardingConfig();
  const flowType = useAppSelector(selectOnboardingFlowType);
  const isBlogLinkWaiting = useAppSelector(selectIsBlogDeepLinkActive);
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // On a narrow phone the description's two lines would become four.
  const lineBreak = width < 400 ? " " : "\n";

  // While a mandatory update is active leaveOnboarding returns at once, so the press is tracked
  // but the page stays.
  function skip() {
    trackEvent("onboarding_intro_skip_clicked", { flowType });
    leaveOnboarding();
  }

  function goOn() {
    trackEvent("onboarding_intro_continue_clicked");
    // Without a waiting link nothing is marked as complete here, since the onboarding is only
    // beginning.
    if (!isBlogLinkWaiting) return goToNextScreen(navigation, "Intro", flow);
    // The session is marked before the reset, and neither write to the storage is awaited, so slow
    // storage does not delay the post. If the completion flag cannot be written, the error is
    // dropped and the user still gets to the post.
    dispatch(setIsOnboardingComplete(true));
    markOnboardingSeen();
    setIsOnboardingCompleteStorage().catch(() => undefined);
    resetTo({ name: "BlogDeepLinkLoadingScreen" });
  }

  return (
    <View style={{ flex: 1, marginTop: top }}>
      <OnboardingPage centred onContinue={goOn}>
        <Logo />
        <Text role="heading" aria-level={1} style={styles.title}>
          {`${translate("intro.title1")}\n`}
          <Text style={styles.accent}>{translate("intro.title2")}</Text>
        </Text>
        <Text style={pageTexts.lead}>{translate("intro.desc1") + lineBreak + translate("intro.desc2")}</Text>
      </OnboardingPage>
      {flowType === "skip" && (
        <Press hitSlop={HIT_SLOPS.medium} onPress={skip} style={styles.skip}>
          <Text style={styles.skipLabel}>{translate("skip")}</Text>
        </Press>
      )}
    </View>
  );
}

function Logo() {
  // A window 800 high gives 288, and from about 834 on the cap of 300 holds. The mark inside takes
  // 0.4 of that, about 115 for 288.
  const size = Math.min(300, useWindowDimensions().height * 0.36);
  const opacity = useSharedValue(0);
  const scale = useSharedValue(0.8);
  useOnMount(() => {
    opacity.set(withTiming(1, { duration: ENTRANCE_MS, easing: Easing.out(Easing.quad) }));
    // The back easing carries the scale slightly past 1 before it settles, which the opacity's
    // easing does not do.
    scale.set(withTiming(1, { duration: ENTRANCE_MS, easing: Easing.out(Easing.back(1.2)) }));
  });
  // Reads the shared values, so the style follows the animation without rendering the component
  // again.
  const entrance = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View role="img" aria-label="Plinthora" style={[styles.logo, entrance]}>
      <Halo size={size}>
        <AppMark size={size * 0.4} />
      </Halo>
    </Animated.View>
  );
}

/**
 * The skip button is placed absolutely, so it takes no room from the centred page. Its top counts
 * from the outer view, which already starts below the safe area.
 */
const styles = createStyles(({ spacing, colors, fontFamily, textVariants }) => ({
  logo: view({ alignSelf: "center", marginBottom: spacing.sm }),
  title: text({
    fontSize: 28,
    lineHeight: 36,
    letterSpacing: -0.8,
    fontFamily: fontFamily.semibold,
    textAlign: "center",
  }),
  accent: text({ color: colors.secondary }),
  skip: view({ position: "absolute", top: spacing.sm, right: 0, padding: spacing.xs }),
  skipLabel: text({ ...textVariants.base, fontFamily: fontFamily.medium, color: colors.textSecondary }),
}));
