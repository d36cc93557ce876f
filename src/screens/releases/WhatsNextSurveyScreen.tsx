import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { ScrollView } from "react-native";
import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { KeyboardSpacer } from "@/components/keyboard/KeyboardSpacer";
import { Row } from "@/components/layout/Row";
import { Screen } from "@/components/layout/Screen";
import { StepFragment } from "@/components/survey/StepFragment";
import { StepsIndicator } from "@/components/survey/StepsIndicator";
import { withAnswer } from "@/components/survey/withAnswer";
import { submitSurvey, type SurveyAnswer } from "@/core/api/surveyApi";
import { useAppSelector } from "@/store/hooks";
import { selectWhatsNextSurveys } from "@/store/session/sessionSelectors";
import { createStyles, view } from "@/theme/createStyles";

export function WhatsNextSurveyScreen() {
  const navigation = useNavigation();
  const surveys = useAppSelector(selectWhatsNextSurveys);
  const [step, setStep] = useState(1);
  const [answers, setAnswers] = useState<SurveyAnswer[]>([]);
  const survey = surveys[step - 1];
  const isLast = step === surveys.length;

  const close = () => navigation.isFocused() && navigation.goBack();
  const back = () => (step === 1 ? close() : setStep(step - 1));
  const next = () => {
    if (step < surveys.length) setStep(step + 1);
    // The first of two presses takes the focus away.
    if (!isLast || !navigation.isFocused()) return;
    submitSurvey(answers, "roadmap");
    close();
  };

  return (
    <Screen style={styles.page}>
      <IconButton icon="close" label="Close" iconSize={24} onPress={close} style={styles.close} />
      <StepsIndicator stepsNumber={surveys.length} currentStep={step} />
      <ScrollView key={step} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.margins}>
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
        <Button label="Back" variant="outline" size="lg" onPress={back} style={styles.button} />
        <Button
          label={isLast ? "Submit" : "Next"}
          variant="dark"
          size="lg"
          onPress={next}
          style={styles.button}
        />
      </Row>
      <KeyboardSpacer />
    </Screen>
  );
}

const styles = createStyles(({ spacing, borderRadius }) => ({
  page: view({ backgroundColor: "#F6F3F7" }),
  close: view({ alignSelf: "flex-end", margin: spacing.sm }),
  margins: view({ padding: spacing.xl }),
  button: view({ flex: 1, borderRadius: borderRadius.full }),
}));
