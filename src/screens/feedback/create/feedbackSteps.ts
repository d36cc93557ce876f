// The steps of the create-post flow and the moves between them.
import type { NativeStackNavigationProp } from "@react-navigation/native-stack";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";

/** "Description" is the screenshot step: the description itself is written on the first. */
export const FEEDBACK_CREATION_FLOW = ["BasicInfo", "Description", "ReviewSubmit"] as const;

export type FeedbackStep = (typeof FEEDBACK_CREATION_FLOW)[number];

export type FlowRoutes = Record<`CreateRequest${FeedbackStep}`, undefined> & {
  FeedbackAssetScreen: { onAssetSelected?: (url: string) => void } | undefined;
};

export type StepProps = { navigation: NativeStackNavigationProp<FlowRoutes> };

export const getTotalFeedbackSteps = () => FEEDBACK_CREATION_FLOW.length;
/** From 1; 0 for what is no step. */
export const getFeedbackStepNumber = (step: string) =>
  FEEDBACK_CREATION_FLOW.indexOf(step as FeedbackStep) + 1;
export const isFirstFeedbackStep = (step: string) => getFeedbackStepNumber(step) === 1;
export const isLastFeedbackStep = (step: string) => getFeedbackStepNumber(step) === getTotalFeedbackSteps();

/** Back to the step when it is on the stack already. */
export const goToFeedbackStep = (navigation: StepProps["navigation"], step: FeedbackStep) =>
  navigation.navigate(`CreateRequest${step}`, undefined, { pop: true });

export function goToNextFeedbackStep(navigation: StepProps["navigation"], currentStep: FeedbackStep) {
  const nextIndex = FEEDBACK_CREATION_FLOW.indexOf(currentStep) + 1;
  const next = FEEDBACK_CREATION_FLOW[nextIndex];
  if (next) return goToFeedbackStep(navigation, next);
  crashReporting.captureException(new Error(`No next step after "${currentStep}". End of flow reached.`), {
    level: "warning",
    tags: { component: "feedbackNavigation", function: "goToNextFeedbackStep" },
    extra: { currentStep, nextIndex, flowLength: FEEDBACK_CREATION_FLOW.length },
  });
}

/** From the first step it leaves the flow. */
export function goToPreviousFeedbackStep(navigation: StepProps["navigation"], currentStep: FeedbackStep) {
  const previous = FEEDBACK_CREATION_FLOW[FEEDBACK_CREATION_FLOW.indexOf(currentStep) - 1];
  if (previous) goToFeedbackStep(navigation, previous);
  else navigation.goBack();
}

export const stageStatusOf = (routeName: string) => ({
  currIndex: getFeedbackStepNumber(routeName.replace("CreateRequest", "")) - 1,
  totalStages: getTotalFeedbackSteps(),
});
