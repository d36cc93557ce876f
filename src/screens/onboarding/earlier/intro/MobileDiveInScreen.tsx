/*
 * Opens the intro with a background, one button and the legal note. The button records that this
 * screen has been presented, then picks the way on from two remote settings: to the survey, to the
 * videos, or out of the onboarding. Viewing the screen and pressing the button are both tracked.
 */
import { View } from "react-native";
import { illustrationAssets } from "@/assets/illustrations";
import { Button } from "@/components/buttons/Button";
import { Screen } from "@/components/layout/Screen";
import { IntroBackground } from "@/components/pictures/IntroBackground";
import { Picture } from "@/components/pictures/Picture";
import { LegalNote } from "@/components/text/LegalNote";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectAppMetadata, selectOnboardingConfig } from "@/store/session/remoteConfigSelectors";
import { setInitialScreenPresented } from "@/store/session/sessionSlice";
import { createStyles, image, view } from "@/theme/createStyles";
import { leaveOnboarding, markOnboardingSeen } from "../../leaveOnboarding";
import type { IntroScreenProps } from "./introRoutes";

export function MobileDiveInScreen({ navigation }: IntroScreenProps<"MobileDiveInScreen">) {
  const dispatch = useAppDispatch();
  const { enableSurvey, enableVideos } = useAppSelector(selectOnboardingConfig) ?? {};
  // Overrules both flags below: when it is set, the button leaves the onboarding even with the
  // survey or the videos enabled.
  const isRestDisabled = useAppSelector(selectAppMetadata)?.disable_videos_onboarding;
  useOnMount(() => trackEvent("initial_screen_viewed"));

  // With both flags on, the survey comes first and `SurveyScreen` goes on to the videos itself.
  // With only `enableVideos` on, the videos open directly.
  function diveIn() {
    dispatch(setInitialScreenPresented(true));
    if ((enableSurvey || enableVideos) && !isRestDisabled) {
      // Replaces this screen, so going back from the survey or the videos doesn't return here.
      navigation.replace(enableSurvey ? "MobileSurveyScreen" : "MobileOnboardingScreen");
    } else {
      // Here no later screen will mark the onboarding as seen, so it has to happen before leaving.
      // On the other way `finishVideos` or the survey does it.
      markOnboardingSeen();
      leaveOnboarding();
    }
    trackEvent("initial_screen_action_clicked");
  }

  return (
    <View style={styles.screen}>
      <IntroBackground isBlurred={false} />
      <Screen style={styles.foot}>
        <Button label="Dive right in!" onPress={diveIn} style={styles.button} />
        <Picture source={illustrationAssets.Laurel} contentFit="contain" style={styles.laurel} />
        <LegalNote />
      </Screen>
    </View>
  );
}

const styles = createStyles(({ spacing, colors }) => ({
  screen: view({ flex: 1, backgroundColor: "#000000" }),
  foot: view({
    alignItems: "center",
    justifyContent: "flex-end",
    gap: spacing.sm,
    paddingBottom: spacing.lg,
  }),
  button: view({ width: "80%", height: 50, borderRadius: 25, backgroundColor: colors.primary }),
  laurel: image({ width: "90%", aspectRatio: 2.4 }),
}));
