import { service } from "./clients";

export type SurveyAnswer = {
  surveyId: string;
  /** In the order in which they were chosen. */
  selectedOptionIds: string[];
  /** What was typed for the option "other". */
  customValue?: string;
};

/** The onboarding survey has no type. Nobody waits for the outcome. */
export const submitSurvey = (answers: SurveyAnswer[], type?: "roadmap") =>
  void service.post("survey/submit", { answers, type }).catch(() => undefined);
