/*
 * Leads through the surveys in the store one at a time, collecting the answers in one array that
 * is submitted as a whole after the last. The step counts from 1, as the indicator shows it, so
 * the survey at hand is at step - 1.
 */
import { useState } from "react";
import { IconButton } from "@/components/buttons/IconButton";
import { Screen } from "@/components/layout/Screen";
import { StepsIndicator } from "@/components/survey/StepsIndicator";
import { SurveyQuestion } from "@/components/survey/SurveyQuestion";
import { submitSurvey, type SurveyAnswer } from "@/core/api/surveyApi";
import { useOwnScreen } from "@/core/navigation";
import { useAppSelector } from "@/store/hooks";
import { selectWhatsNextSurveys } from "@/store/session/sessionSelectors";
import { createStyles, view } from "@/theme/createStyles";

export function WhatsNextSurveyScreen() {
  const { isInFront, close } = useOwnScreen();
  const surveys = useAppSelector(selectWhatsNextSurveys);
  const [step, setStep] = useState(1);
  const [answers, setAnswers] = useState<SurveyAnswer[]>([]);
  const survey = surveys[step - 1];
  const isLast = step === surveys.length;

  // On the first step, going back closes the screen. Later steps keep the answers given so far,
  // since they live here and not in the question.
  const back = () => (step === 1 ? close() : setStep(step - 1));
  // With three surveys, presses on steps 1 and 2 only move on, and the one on step 3 submits. The
  // submission isn't awaited, so the screen closes at once.
  const next = () => {
    if (step < surveys.length) setStep(step + 1);
    // The first of two presses takes the focus away.
    if (!isLast || !isInFront()) return;
    submitSurvey(answers, "roadmap");
    close();
  };

  return (
    <Screen style={styles.page}>
      <IconButton icon="close" label="Close" iconSize={24} onPress={close} style={styles.close} />
      <StepsIndicator stepsNumber={surveys.length} currentStep={step} />
      <SurveyQuestion
        survey={survey}
        answers={answers}
        setAnswers={setAnswers}
        nextLabel={isLast ? "Submit" : "Next"}
        onBack={back}
        onNext={next}
      />
    </Screen>
  );
}

const styles = createStyles(({ spacing }) => ({
  page: view({ backgroundColor: "#F6F3F7" }),
  close: view({ alignSelf: "flex-end", margin: spacing.sm }),
}));
