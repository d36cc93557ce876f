/*
 * Greets the user with a title, a description and a button that leads into the intro navigator.
 * The words come from the session's assets, with built-in ones to fall back on. Opening the screen
 * clears the workspace collection, and the button decides between the survey and the videos by a
 * flag kept for the device.
 */
import { ScrollView } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Screen } from "@/components/layout/Screen";
import { Text } from "@/components/text/Text";
import { shouldAskForOneTimeSurvey } from "@/core/device/flags";
import { navigate } from "@/core/navigation";
import { routes } from "@/core/routes";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useOnMount } from "@/core/useOnMount";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectOnboardingAssets } from "@/store/session/sessionSelectors";
import { setWorkspaceCollection } from "@/store/workspace/workspaceActions";
import { createStyles, text, view } from "@/theme/createStyles";

/**
 * Stands in for a title that is missing and also for one that is an empty string, since the choice
 * is made with `||`; the description works the same way.
 */
const defaultTitle = "Your Journey to Incredible Spaces Starts Here";
const defaultDescription = [
  "Our tools offer a variety of elegant styles to choose from,",
  "allowing you to give your home a fresh and personalized touch in",
  "just moments. Say goodbye to traditional renovation methods and",
  "hello to effortless and stunning transformations.",
].join(" ");

/** With the parameter `test` it leads to the survey even on a device that has seen it. */
export function MobileIntroScreen({ route }: { route?: { params?: { test?: boolean } } }) {
  const dispatch = useAppDispatch();
  const assets = useAppSelector(selectOnboardingAssets);
  // `void` drops the result of the dispatch, so that it isn't returned to `useOnMount`, where a
  // returned function serves as cleanup.
  useOnMount(() => void dispatch(setWorkspaceCollection(undefined)));

  async function getStarted() {
    trackEvent("intro_get_started_clicked");
    // With `test` set the device flag isn't even asked. If reading the flag fails, the answer is
    // taken as no, so the user still gets on to the videos instead of being stuck on this button.
    const asksSurvey = route?.params?.test || (await shouldAskForOneTimeSurvey().catch(() => false));
    // Naming the screen overrides the navigator's own initial route, so `enableIntro` and
    // `enableSurvey` have no say here.
    navigate(routes.mobileIntroNavigator, {
      screen: asksSurvey ? "MobileSurveyScreen" : "MobileOnboardingScreen",
    });
  }

  return (
    <Screen style={styles.screen}>
      <ScrollView contentContainerStyle={styles.words}>
        <Text role="heading" aria-level={1} style={styles.title}>
          {assets?.mainTitle || defaultTitle}
        </Text>
        <Text style={styles.description}>{assets?.mainDescription || defaultDescription}</Text>
      </ScrollView>
      <Button label="Get Started" variant="dark" size="lg" onPress={getStarted} style={styles.button} />
    </Screen>
  );
}

const styles = createStyles(({ spacing, colors, borderRadius, fontFamily }) => ({
  screen: view({ padding: spacing.xl, backgroundColor: colors.background }),
  words: view({ flexGrow: 1, justifyContent: "center", gap: spacing.lg }),
  title: text({ fontSize: 22, lineHeight: 30, fontFamily: fontFamily.bold, color: colors.gray[800] }),
  description: text({ fontSize: 17, lineHeight: 26, fontFamily: fontFamily.medium, color: colors.gray[500] }),
  button: view({ borderRadius: borderRadius.full }),
}));
