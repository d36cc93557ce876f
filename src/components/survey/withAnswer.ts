import type { SurveyAnswer } from "@/core/api/surveyApi";

/**
 * The answers after a press on an option, which toggles it, or after an edit of its text. The answer changed last
 * comes last.
 */
export function withAnswer(
  answers: SurveyAnswer[],
  surveyId: string,
  optionId: string,
  customValue?: string,
) {
  const old = answers.find((answer) => answer.surveyId === surveyId);
  const others = answers.filter((answer) => answer !== old);
  if (!old) return [...others, { surveyId, selectedOptionIds: [optionId], customValue }];
  if (customValue !== undefined) return [...others, { ...old, customValue }];
  const chosen = old.selectedOptionIds;
  const selectedOptionIds = chosen.includes(optionId)
    ? chosen.filter((id) => id !== optionId)
    : [...chosen, optionId];
  return [...others, { ...old, selectedOptionIds }];
}
