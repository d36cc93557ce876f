/*
 * Leads through an opening page and then one question per step, gathering the answers until the
 * last one is done. Finishing sends them, marks the onboarding as complete and seen, and goes on
 * to the videos or out of the onboarding. Without any questions the screen gives way to the videos
 * at once, and nothing is sent or marked.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { Button } from "@/components/buttons/Button";
import { Screen } from "@/components/layout/Screen";
import { StepsIndicator } from "@/components/survey/StepsIndicator";
import { SurveyQuestion } from "@/components/survey/SurveyQuestion";
import { Text } from "@/components/text/Text";
import { submitSurvey, type SurveyAnswer } from "@/core/api/surveyApi";
import { trackEvent } from "@/core/services/analytics/trackEvent";
import { useAppDispatch, useAppSelector } from "@/store/hooks";
import { selectOnboardingConfig } from "@/store/session/remoteConfigSelectors";
import { selectSurveys } from "@/store/session/sessionSelectors";
import { setIsOnboardingComplete } from "@/store/session/sessionSlice";
import { createStyles, text, view } from "@/theme/createStyles";
import { leaveOnboarding, markOnboardingSeen } from "../../leaveOnboarding";
import type { IntroScreenProps } from "./introRoutes";

export function SurveyScreen({ navigation }: IntroScreenProps<"MobileSurveyScreen">) {
  const dispatch = useAppDispatch();
  const surveys = useAppSelector(selectSurveys);
  const enableVideos = useAppSelector(selectOnboardingConfig)?.enableVideos;
  // The opening page is step 0.
  const [currentStep, setCurrentStep] = useState(0);
  // Kept here and not in the question, so the answers survive moving back and forth between steps.
  const [answers, setAnswers] = useState<SurveyAnswer[]>([]);
  const isEmpty = surveys.length === 0;

  // Navigation is a side effect, so it waits for the effect instead of running during render;
  // until then the screen renders null.
  useEffect(() => {
    if (isEmpty) navigation.replace("MobileOnboardingScreen");
  }, [isEmpty, navigation]);

  // Serves the opening page and the questions alike. With 3 surveys the steps run from 0 to 3, and
  // step n shows `surveys[n - 1]`: presses at 0, 1 and 2 move on, and the one at 3 submits.
  function next() {
    if (currentStep < surveys.length) return setCurrentStep(currentStep + 1);
    // The first of two presses takes the focus away.
    if (!navigation.isFocused()) return;
    // Not awaited, so a slow connection doesn't hold the user on the last question.
    submitSurvey(answers);
    dispatch(setIsOnboardingComplete(true));
    markOnboardingSeen();
    trackEvent("onboarding_survey_completed");
    // A replace, so that going back from the videos can't reopen a survey already sent.
    if (enableVideos) navigation.replace("MobileOnboardingScreen");
    else leaveOnboarding();
  }

  if (isEmpty) return null;
  return (
    <Screen style={styles.screen}>
      <StepsIndicator stepsNumber={surveys.length} currentStep={currentStep} />
      {currentStep === 0 ? (
        <View style={styles.opening}>
          <Text role="heading" aria-level={1} style={styles.heading}>
            Take a short quiz so we can customize the experience for you!
          </Text>
          <Button label="Let's go!" variant="dark" size="lg" onPress={next} style={styles.button} />
        </View>
      ) : (
        <SurveyQuestion
          survey={surveys[currentStep - 1]}
          answers={answers}
          setAnswers={setAnswers}
          onBack={() => setCurrentStep(currentStep - 1)}
          onNext={next}
        />
      )}
    </Screen>
  );
}

const styles = createStyles(({ spacing, borderRadius, fontFamily }) => ({
  screen: view({ gap: spacing.sm, paddingTop: spacing.lg, backgroundColor: "#F6F3F7" }),
  opening: view({ flex: 1, justifyContent: "space-between", padding: spacing.xl }),
  heading: text({ fontSize: 35, lineHeight: 42, fontFamily: fontFamily.semibold }),
  button: view({ borderRadius: borderRadius.full }),
}));
