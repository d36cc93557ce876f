/*
 * Shows one question and passes its presses on as changes to the list of all answers, which the
 * caller owns. A press travels from `StepFragment` through `withAnswer` into `setAnswers`, and the
 * new list comes back as `answers`. Which question is shown, and what Back and Next do, is the
 * caller's to decide.
 */
import type { Dispatch, SetStateAction } from "react";
import { ScrollView } from "react-native";
import { Button } from "@/components/buttons/Button";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import type { Survey } from "@/core/api/sessionTypes";
import type { SurveyAnswer } from "@/core/api/surveyApi";
import { createStyles, view } from "@/theme/createStyles";
import { StepFragment } from "./StepFragment";
import { withAnswer } from "./withAnswer";

type SurveyQuestionProps = {
  /**
   * While undefined, the scroll area is empty but Back and Next stay.
   */
  survey: Survey | undefined;
  /** To all questions of the survey. */
  answers: SurveyAnswer[];
  /**
   * Takes an updater, so two quick presses build on each other instead of both starting from the
   * list last drawn.
   */
  setAnswers: Dispatch<SetStateAction<SurveyAnswer[]>>;
  nextLabel?: string;
  onBack: () => void;
  onNext: () => void;
};

/** The lower part of a survey's `Screen`: one question above Back and Next, which rise with the keyboard. */
export function SurveyQuestion({
  survey,
  answers,
  setAnswers,
  nextLabel = "Next",
  onBack,
  onNext,
}: SurveyQuestionProps) {
  // The key gives each question a fresh scroll view, which starts at the top and keeps nothing of
  // the previous field. With "handled", a tap on an option counts at once while the keyboard is
  // up, instead of only closing it.
  return (
    <>
      <ScrollView key={survey?.id} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.margins}>
        {survey && (
          <StepFragment
            survey={survey}
            surveyAnswer={answers.find(({ surveyId }) => surveyId === survey.id)}
            onOptionPress={(optionId, typed) =>
              setAnswers((old) => withAnswer(old, survey.id, optionId, typed))
            }
          />
        )}
      </ScrollView>
      <Row gap={12} style={styles.margins}>
        <Button label="Back" variant="outline" size="lg" onPress={onBack} style={styles.button} />
        <Button label={nextLabel} variant="dark" size="lg" onPress={onNext} style={styles.button} />
      </Row>
      <KeyboardSpacer />
    </>
  );
}

const styles = createStyles(({ spacing, borderRadius }) => ({
  margins: view({ padding: spacing.xl }),
  button: view({ flex: 1, borderRadius: borderRadius.full }),
}));
